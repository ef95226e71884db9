/*
 * Opens single items in the preview and checks how they react to the mouse, to keys, to touch and
 * to passing time. The tests don't build on one another: each loads its item anew through
 * previewItem. Within a test the order matters, as most checks compare what is shown now with what
 * the last step left behind.
 */
import { expect, PHONE, previewItem, test } from './support.ts';

test('a picture explains its parts, and a click shows and hides an answer', async ({ page }) => {
  await previewItem(page, 3103);
  const [screen, printer] = [page.getByText('The screen'), page.getByText('The printer')];
  const answer = page.getByText('notes and coins');
  await page.locator('#vl-element_110').hover();
  await expect(screen).toBeVisible();
  await page.locator('#vl-element_114').click();
  await expect(printer).toBeVisible();
  await expect(screen).toBeHidden();

  // By keys, too
  await page.locator('#vl-element_114').press('Shift+Tab');
  // The first press focused element 114 and stepped back from it; this second step reaches the
  // part that explains the screen.
  await page.keyboard.press('Shift+Tab');
  await expect(screen).toBeVisible();
  // press() focuses the element before it sends the key, so the screen's text loses the focus here
  // while Enter switches off the printer's.
  await page.locator('#vl-element_114').press('Enter');
  await expect(screen).toBeHidden();
  await expect(printer).toBeHidden();
  // Focus is still on element 114, so this switches the printer's text on again. It then has to
  // outlast the clicks elsewhere, as the last line checks.
  await page.keyboard.press('Enter');

  await page.getByText('What is in the drawer?').click();
  await expect(answer).toBeVisible();
  await page.getByText('✕').click();
  await expect(answer).toBeHidden();
  await expect(printer).toBeVisible();
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('what a touch explains stays until the next one', async ({ page }) => {
    await previewItem(page, 3103);
    await page.locator('#vl-element_110').tap();
    await expect(page.getByText('The screen')).toHaveCSS('opacity', '1');
    // It would be gone by now.
    await page.waitForTimeout(1000);
    await expect(page.getByText('The screen')).toBeVisible();
    await page.locator('#vl-element_112').tap();
    await expect(page.getByText('The scanner')).toBeVisible();
    await expect(page.getByText('The screen')).toBeHidden();
  });
});

test('a film plays with its page, and the page waits while the film is paused', async ({
  page,
}) => {
  // Has to come before the page is loaded, or the page's timers would run on the real clock and
  // fastForward could not move them.
  await page.clock.install();
  await previewItem(page, 3102);
  const film = page.locator('video');
  const time = () => film.evaluate((video: HTMLVideoElement) => video.currentTime);
  const thanks = page.getByAltText('Have a nice day!');
  await expect.poll(time).toBeGreaterThan(0.5);
  await film.click();
  const stopped = await time();
  // It would be thanked for by now.
  await page.clock.fastForward(9000);
  // With 0 digits the two times may differ by less than half a second, which leaves room for the
  // moment between the click and the reading.
  expect(await time()).toBeCloseTo(stopped, 0);
  await expect(thanks).toBeHidden();

  await page.getByRole('button', { name: 'play' }).first().click();
  // The film runs in real time up to its end, hence the longer wait.
  await expect(thanks).toBeVisible({ timeout: 15_000 });

  // At the end, all of it can be played again.
  await page.clock.fastForward(6000);
  await page.getByRole('button', { name: 'play' }).first().click();
  await expect(thanks).toBeHidden();
  await page.getByText('On to the next page').click();
  await expect(page.locator('#coursecontents').getByText('What is where')).toBeVisible();
});
