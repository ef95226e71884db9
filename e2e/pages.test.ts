/*
 * Previews a page whose first request is refused and whose media never arrive, so the layers have
 * to play without them. The stage must keep its shape and fit into three window sizes, and the
 * last text has to take the place of the cards.
 */
import { expect, signIn, test } from './support.ts';

test('plays a page with its layers in every window, and asks again for one that did not come', async ({
  page,
}) => {
  await signIn(page, 'manager');
  let refusals = 0;
  await page.route('**/authoring/item/*', (route) =>
    refusals++ === 0 ? route.fulfill({ status: 503 }) : route.continue(),
  );
  // The picture behind it may take for ever.
  await page.route('**/vfs/sequencer/*/media/*', () => undefined);
  await page.goto('ng/#/sequencer/component/preview/1003/3101/1');
  await page.getByRole('button', { name: 'Try again' }).click();

  const stage = page.locator('#coursecontents');
  await expect(stage.getByText('Welcome to the till')).toBeVisible();
  for (const size of [
    { width: 1280, height: 800 },
    { width: 700, height: 900 },
    { width: 1600, height: 500 },
  ]) {
    await page.setViewportSize(size);
    // Repeated until it holds, as the stage may still be taking its new size.
    await expect(async () => {
      const { x, y, width, height } = (await stage.boundingBox())!;
      // 1024 / 580 is about 1.77, and one decimal allows a difference below 0.05: a stage 500 high
      // is some 883 wide.
      expect(width / height).toBeCloseTo(1024 / 580, 1);
      expect([x >= 0, x + width <= size.width, y + height <= size.height]).not.toContain(false);
    }).toPass();
  }
  // It comes when the cards have left.
  await expect(stage.getByText('That is all there is to it.')).toBeVisible();
  await expect(stage.getByText('1. Greet')).toBeHidden();
});
