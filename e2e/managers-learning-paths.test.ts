/*
 * Follows one result from the review queue to its approval. Two widgets of the team page share the
 * work: one lists people under a learning path, the other what awaits review, and the approval in
 * the second has to show in both.
 */
import { expect, openScreen, signIn, test } from './support.ts';

test('a manager finds a result to review, approves it, and comes back to a shorter list', async ({
  page,
}) => {
  await signIn(page, 'manager');
  await openScreen(page, 'front/team');
  const plans = page.locator('vl-widget-learningpath-management');
  await plans.getByRole('button', { name: 'Your first weeks' }).click();
  // Looked up anew at each expectation, so this locator reads the row before the approval and
  // again after it.
  const maya = plans.getByRole('row', { name: 'Maya Whitcombe' });
  await expect(maya).toContainText('Running shoes: the test');

  const awaiting = page.locator('vl-widget-learningpath-management-v2');
  await awaiting.getByRole('button', { name: 'Results to review' }).click();
  await awaiting.getByRole('button', { name: 'Maya Whitcombe' }).click();
  await expect(page.getByAltText('A light shoe on a track')).toBeVisible();
  await page.getByRole('button', { name: 'Approve' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Approve' }).click();
  await expect(page).toHaveURL(/#\/front\/team$/);

  await expect(awaiting.getByText("there's nothing here yet")).toBeVisible();
  await expect(maya).toContainText('Fire safety');
  await awaiting.getByRole('button', { name: 'Back' }).click();
  await expect(awaiting.getByRole('button', { name: '0 Results to review' })).toBeVisible();
});
