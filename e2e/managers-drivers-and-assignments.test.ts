/*
 * Walks a manager through the driver list and then the team page, where a link in the assignment
 * widget ends in a notice instead of a screen. The same notice is then reached through a redirect
 * address.
 */
import { expect, openScreen, signIn, test } from './support.ts';

test('a manager finds the drivers, and who has yet to hand something in', async ({ page }) => {
  await signIn(page, 'manager');
  await openScreen(page, 'mydrivers');
  await expect(page.getByRole('row', { name: 'Morag Sinclair' })).toContainText('+44');

  await page.goto('/ng/#/front/team');
  const assignments = page.locator('vl-assignment-grade-widget');
  await expect(
    assignments.getByRole('row', { name: 'A window for the winter boots' }),
  ).toBeVisible();
  await assignments.getByRole('tab', { name: 'By person' }).click();
  await assignments.getByRole('link', { name: 'Chloe Everard' }).click();
  const notice = page.getByText("This can't be opened here.");
  await expect(notice).toBeVisible();

  // Whoever comes from outside reads it on the front page.
  await openScreen(page, 'activityredirect/QUICKGUIDE/3/4');
  // The pattern ends at `front`, so the address front/team from before can't satisfy it.
  await expect(page).toHaveURL(/front$/);
  await expect(notice).toBeVisible();
});
