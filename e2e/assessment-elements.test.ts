import type { Page } from '@playwright/test';
import { expect, previewItem, test } from './support.ts';

/** The buttons of the page itself. The bar of the course has some of the same name. */
const press = (page: Page, name: string) =>
  page.locator('#coursecontents').getByRole('button', { name, exact: true }).click();

test('an answer is never lost, whatever it is made of', async ({ page }) => {
  test.slow();
  await previewItem(page, 3304);
  await page.getByLabel('Keep the card').check({ timeout: 60_000 });
  await press(page, 'Next');
  await page.getByLabel('In the evening').check();
  await press(page, 'Next');
  const text = page.getByRole('textbox', { name: 'Write your answer' });
  await text.fill('12');

  // The first try fails: the learner is told, stays, and tries again.
  let isLost = false;
  await page.route('**/question/answer/text', (route) => {
    if (isLost) return route.continue();
    isLost = true;
    return route.abort();
  });
  await press(page, 'Next');
  await page.getByRole('dialog').getByRole('button').click();
  await expect(text).toHaveValue('12');
  await press(page, 'Next');

  await page.getByText('Other ways to answer').click({ timeout: 30_000 });
  await page.getByRole('button', { name: 'Draw', exact: true }).click();
  const sheet = page.locator('canvas');
  await sheet.click({ position: { x: 100, y: 100 } });
  await sheet.dragTo(sheet, {
    sourcePosition: { x: 200, y: 100 },
    targetPosition: { x: 300, y: 200 },
  });
  await page.getByRole('button', { name: 'Save', exact: true }).click();
  const drawing = page.getByRole('img', { name: 'Your answer' });
  const picture = await drawing.getAttribute('src');

  await press(page, 'Your answers');
  const overview = page.locator('vl-assessment-status');
  await expect(overview).toContainText('location_on');
  await overview.getByRole('button', { name: 'A card that is refused' }).click();
  await expect(page.getByLabel('Keep the card')).toBeChecked();
  await press(page, 'Your answers');
  await overview.getByRole('button', { name: 'A difficult customer' }).click();
  await expect(drawing).toHaveAttribute('src', picture!);
});

test('layers of a page stand for the choices of a question', async ({ page }) => {
  await previewItem(page, 3302);
  await page.getByLabel('36').check({ timeout: 60_000 });
  // What has been answered so far gets lost at first.
  await page.route('**/question/result/answers/**', (route) => route.abort(), { times: 1 });
  await press(page, 'Check answer');
  await page.getByRole('dialog').getByRole('button').click();
  await page.getByRole('button', { name: 'Try again' }).click();

  const card = (name: string) => page.getByRole('checkbox', { name });
  await card('The date').click();
  await card('The weather').click();
  await card('The price').press('Enter');
  await card('The tax').press('Space');
  await card('The weather').click();
  await expect(card('The weather')).not.toBeChecked();
  await press(page, 'Check answer');
  await expect(page.getByRole('dialog')).toContainText('Well done!');
});

test('an exercise on the page itself can be tried again when it could not be read', async ({
  page,
}) => {
  test.slow();
  await previewItem(page, 3304);
  await expect(page.getByLabel('Keep the card')).toBeVisible({ timeout: 60_000 });
  await page.route('**/assessment/dragndrop/*', (route) => route.abort(), { times: 1 });
  await press(page, 'Your answers');
  await page.getByRole('button', { name: 'In its place' }).click();
  await page.getByRole('button', { name: 'Try again' }).click();

  const note = page.locator('#layer_411');
  await expect(note).toHaveCSS('cursor', 'pointer');
  await note.dragTo(page.locator('#layer_401'));
  // In the middle of its target
  await expect(note).toHaveCSS('top', '338px');
});
