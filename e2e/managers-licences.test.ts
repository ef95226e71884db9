/*
 * Takes one licence full circle: bought for a course, given to a user and taken back. The figure 1
 * in the purchase's row tells the state, as a button while the licence can be given and as a link
 * once somebody has it.
 */
import { expect, openScreen, signIn, test } from './support.ts';

test('a manager buys a licence, gives it to somebody and takes it back', async ({ page }) => {
  await signIn(page, 'manager');
  await openScreen(page, 'contact');
  await page.getByRole('link', { name: 'For managers' }).click();
  const widget = page.locator('vl-widget-licensemanager');
  await widget.getByRole('button', { name: 'Buy licences' }).click();
  await page.getByRole('combobox', { name: 'Course' }).selectOption('Spreadsheets in an afternoon');
  // Whoever stays, when asked on the way back, still has what was chosen.
  await page.goBack();
  await page.getByRole('button', { name: 'Stay here' }).click();
  // Names match by substring, so without `exact` this could also mean "Buy licences".
  await page.getByRole('button', { name: 'Buy', exact: true }).click();

  // A locator, not a found row: it is resolved again after the list of users was opened and left.
  // `last()` takes the lowest row for the course.
  const purchase = widget.getByRole('row', { name: 'Spreadsheets in an afternoon' }).last();
  await purchase.getByRole('button', { name: '1', exact: true }).click();
  await page.getByRole('textbox', { name: 'User name' }).fill('ben.thackeray');
  await page.getByRole('button', { name: 'Give', exact: true }).click();
  await purchase.getByRole('link', { name: '1', exact: true }).click();

  await page.getByRole('button', { name: 'Remove license: ben.thackeray' }).click();
  await page.getByRole('button', { name: 'Take back' }).click();
  await expect(page.getByRole('cell', { name: 'ben.thackeray', exact: true })).toBeHidden();
  // The question, which fades, has a button "Take back".
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(purchase.getByRole('button', { name: '1', exact: true })).toBeVisible();
});
