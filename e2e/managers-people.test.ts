/*
 * Looks at progress from two sides: from a group of shops down to one person's learning path, and
 * from a course to the people who have it. Each step opens the list or dialog in which the next
 * one searches.
 */
import { expect, openScreen, signIn, test } from './support.ts';

test('a manager sees how far a shop is, and what one of its people has to do', async ({ page }) => {
  await signIn(page, 'manager');
  await openScreen(page, 'front/team');
  const widget = page.locator('vl-widget-statistics');
  await widget.getByRole('button', { name: 'Show groups: Shops' }).click();
  await widget.getByRole('button', { name: 'Show all people: Bristol, Harbourside' }).click();
  await expect(widget.getByText('In progress: 100.0%')).toBeVisible();
  await widget.getByRole('button', { name: 'Show all people' }).click();
  await widget.getByRole('button', { name: 'Maya Whitcombe' }).click();
  const details = page.getByRole('dialog', { name: 'Maya Whitcombe' });
  await details.getByText('Your first weeks').click();
  await expect(details.getByText('Arrive')).toBeVisible();
});

test('a manager finds who is behind in a course, on a phone too', async ({ page }) => {
  await signIn(page, 'manager');
  await openScreen(page, 'manageroverview');
  await page.getByRole('textbox', { name: 'Title' }).fill('fire');
  await page.getByRole('textbox', { name: 'Title' }).press('Enter');
  await page.getByText('Fire safety').click();
  await page.getByRole('button', { name: 'Who has it?' }).click();
  const behind = page.getByRole('dialog').getByRole('row', { name: 'Maya Whitcombe' });
  // Narrowed only after the dialog has been asked for, so its layout has to adapt.
  await page.setViewportSize({ width: 390, height: 844 });
  // This check doesn't scroll, so the state must stand wholly on the screen as it is.
  await expect(behind.getByText('In progress')).toBeInViewport({ ratio: 1 });
});
