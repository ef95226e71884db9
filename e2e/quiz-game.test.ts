/*
 * Plays one question of the quiz game inside a course, with a wrong answer, and goes on with the
 * course. The second test loses the first answer on its way, and checks the order in which the
 * server is asked.
 */
import { expect, openScreen, signIn, test } from './support.ts';

test(
  'a learner answers a question, reads the ranking and goes on with the course',
  { tag: '@empty' },
  async ({ page }) => {
    // What the game moves takes its time, and a busy machine takes more.
    test.slow();
    await signIn(page, 'classic');
    await openScreen(page, 'sequencer/component/1020/0/x');
    await page.getByRole('button', { name: 'Play' }).click();
    await page.getByRole('button', { name: '104' }).click();
    await page.locator('vl-gamification-answer-button-phone').getByRole('button').click();
    await expect(page.getByText('Not quite.')).toBeVisible();

    // Back to the start, in the middle of the level
    await page.locator('vl-gamification-question-phone').getByRole('button').click();
    await page.getByRole('button', { name: 'Ranking' }).click();
    await expect(page.getByRole('row', { name: 'Owen Farraday' })).toBeVisible();

    await page.getByRole('button', { name: 'Next', exact: true }).click();
    await expect(page.getByRole('heading', { name: 'Shop quiz' })).toBeVisible();
  },
);

test('an answer that got lost is sent before the learner goes on', async ({ page }) => {
  test.slow();
  const sent: string[] = [];
  // Only the answers and the end of the visit are caught; other requests go through as usual.
  await page.route(/\/gamification\/answer\/|\/terminate$/, (route) => {
    sent.push(new URL(route.request().url()).pathname.split('/').at(-1)!);
    // The list has grown just before, so its length is 1 for the first request only: that one is
    // dropped, later ones continue.
    return sent.length === 1 ? route.abort() : route.continue();
  });
  await signIn(page, 'classic');
  await openScreen(page, 'sequencer/component/1020/0/x');
  await page.getByRole('button', { name: 'Play' }).click();
  await page.getByRole('button', { name: '104' }).click();
  await page.locator('vl-gamification-answer-button-phone').getByRole('button').click();
  await expect(page.getByText('Not quite.')).toBeVisible();
  await page.locator('vl-playback-controller').getByRole('button', { name: 'Next' }).click();
  await expect(page.getByRole('heading', { name: 'Shop quiz' })).toBeVisible();
  // The lost answer is the first entry and its repetition the second; `terminate` must come last,
  // or the visit would end without the answer.
  expect(sent).toEqual(['boolean', 'boolean', 'terminate']);
});
