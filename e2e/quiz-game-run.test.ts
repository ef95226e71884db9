import { expect, openScreen, signIn, test } from './support.ts';

test('loses a run of the quiz game by time, and finds the player in the ranking', async ({
  page,
}) => {
  // A question takes fifteen seconds, whatever the machine.
  test.slow();
  await signIn(page, 'manager');
  // A level with a single life
  await openScreen(page, 'sequencer/component/preview/1020/10202/1');
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

  await press('Play');
  await expect(page.getByText('The customer has left.')).toBeVisible({ timeout: 60_000 });
  await page.locator('vl-gamification-next-element-button-phone button').click();
  await expect(page.getByRole('heading', { name: 'Once more!' })).toBeVisible();
  await press('Ranking');

  const row = page.getByRole('row', { name: 'Priya Raman' });
  await expect(row).toBeInViewport();
  await expect(row).toContainText('Calm on a Saturday');
  // Nothing was won in the lost run.
  await expect(row.getByRole('cell').last()).toHaveText('5');
  await press('Back');
  await expect(page.getByRole('button', { name: 'Play', exact: true })).toBeVisible();
});
