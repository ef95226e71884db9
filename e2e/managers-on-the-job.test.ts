/*
 * Registers somebody for a course on the job from the team page: find the person, choose the
 * course in a dialog, attach a file, add. The upload has a dialog of its own on top of the first,
 * and the page is made phone-sized just for that part. At the end, the entry and its file are
 * looked up in the widget.
 */
import { expect, openScreen, signIn, test } from './support.ts';

test('a manager registers somebody for a course on the job, with a file', async ({ page }) => {
  await signIn(page, 'manager');
  await openScreen(page, 'front/team');
  const widget = page.locator('vl-widget-onthejob');
  await widget.getByRole('tab', { name: 'People' }).click();
  await widget.getByLabel('Firstname').fill('Ben');
  await widget.getByLabel('Firstname').press('Enter');
  await widget.getByRole('button', { name: 'ben.thackeray' }).click();
  await widget.getByRole('button', { name: 'Register for a course' }).click();

  const dialog = page.getByRole('dialog', { name: 'Register for a course' });
  await dialog.getByLabel('Course title').fill('the round');
  await dialog.getByLabel('Course title').press('Enter');
  await dialog.getByText('The round: open and close the shop').click();
  await dialog.getByRole('button', { name: 'Choose' }).click();
  await dialog.getByLabel('Status').selectOption('Passed');

  // On a phone, the dialog has to scroll to show the file.
  const desktop = page.viewportSize()!;
  await page.setViewportSize({ width: 390, height: 844 });
  await dialog.getByRole('button', { name: 'Upload' }).click();
  const upload = page.getByRole('dialog', { name: 'Upload' });
  // Left without `await`, as the event follows from the click below; waiting here would stop the
  // test before that click.
  const chooser = page.waitForEvent('filechooser');
  await upload.getByRole('button', { name: 'Choose a file' }).click();
  const photo = { name: 'back door.txt', mimeType: 'text/plain', buffer: Buffer.from('Locked') };
  await (await chooser).setFiles(photo);
  await upload.getByRole('button', { name: 'Upload' }).click();
  await expect(dialog.getByText('back door.txt')).toBeInViewport({ ratio: 1 });
  await page.setViewportSize(desktop);

  // However impatient the manager is, it's one registration.
  await dialog.getByLabel('Date', { exact: true }).fill('3/3/2026');
  await dialog.getByRole('button', { name: 'Add', exact: true }).dblclick();
  await expect(dialog).toBeHidden();
  // A locator that matches two elements refuses to click, so a second entry with this title would
  // fail here.
  await widget.getByText('The round: open and close the shop').click();
  await expect(widget.getByText('back door.txt')).toBeVisible();
});
