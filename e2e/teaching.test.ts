/*
 * Follows a manager who gives a student a course and an appointment, and then finds the course
 * among the student's tasks. The buttons are looked up within the student's region, as other
 * students may have the same ones.
 */
import { expect, openScreen, signIn, test } from './support.ts';

test('a teacher gives a student a course and an appointment', async ({ page }) => {
  await signIn(page, 'manager');
  await openScreen(page, 'front/team');
  const student = page.getByRole('region', { name: 'Ben Thackeray' });
  const dialog = page.getByRole('dialog');

  await student.getByRole('button', { name: 'Give a course' }).click();
  await dialog.getByRole('checkbox', { name: 'Lead your first team' }).check();
  await dialog.getByRole('button', { name: 'Send' }).click();
  // One locator serves all the dialogs, so each must be gone before the next opens, or the next
  // step could act on the old one.
  await expect(dialog).toHaveCount(0);

  await student.getByRole('button', { name: 'Meet' }).click();
  const subject = dialog.getByRole('textbox', { name: 'What is it about?' });
  await expect(subject).toBeFocused();
  await subject.fill('The winter window');
  await dialog.getByRole('textbox', { name: 'Where?' }).fill('In the shop');
  await dialog.getByRole('button', { name: 'Send' }).click();
  await expect(dialog).toHaveCount(0);

  await student.getByRole('button', { name: 'Tasks' }).click();
  await expect(dialog.getByText('Lead your first team')).toBeVisible();
});
