import { devices } from '@playwright/test';
import { expect, openScreen, signIn, test } from './support.ts';

test.use({ ...devices['Pixel 7'], viewport: { width: 320, height: 568 } });

test('asks the questions of the quiz game on a small phone, and lets the player leave', async ({
  page,
}) => {
  // What the game moves takes its time, and a busy machine takes more.
  test.slow();
  await signIn(page, 'manager');
  await openScreen(page, 'sequencer/component/preview/1020/10201/1');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const answers = page.locator('vl-gamification-multiple-choice-phone button');
  const confirm = page.locator('vl-gamification-answer-button-phone button');

  await button('Play').click();
  await expect(answers.last()).toBeVisible();
  await answers.last().click();
  await expect(answers.last()).toHaveAttribute('aria-pressed', 'true');
  await expect(confirm).toBeInViewport({ ratio: 1 });
  for (const answer of await answers.all()) await expect(answer).toBeInViewport({ ratio: 1 });
  await confirm.click();
  // Its star is filled, and only what was chosen stays.
  await expect(page.locator('#reward0 img').filter({ visible: true })).not.toHaveCount(0);
  await expect(answers.filter({ visible: true })).toHaveCount(1);

  await page.locator('vl-gamification-next-element-button-phone button').click();
  await expect(confirm).toBeHidden();
  await expect(answers.filter({ visible: true }).nth(1)).toBeVisible();
  // The keyboard has come along: the way out is the next thing that it reaches.
  await page.keyboard.press('Tab');
  await expect(page.locator('#vl-gamification-question-exitbutton-phone')).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(button('Play')).toBeVisible();
  await expect(answers).toHaveCount(0);
});
