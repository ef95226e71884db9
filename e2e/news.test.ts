/*
 * Follows a reader from the news areas to an article and back, on both screen sizes, and then
 * opens one article on a narrow window. The number on an area and the list of favourites show what
 * the visit to the article has changed.
 */
import { expect, onPhoneAndDesktop, openScreen, PHONE, signIn, test } from './support.ts';

onPhoneAndDesktop((screen) => {
  test(`on a ${screen}, a reader finds news by their area, and keeps one as a favourite`, async ({
    page,
  }) => {
    await signIn(page, 'learner');
    await openScreen(page, 'v2/news');

    const favourites = page.getByRole('button', { name: 'Favourites' });
    const area = page.getByRole('link', { name: 'Safety & health' });
    await expect(area).toContainText('2');
    await expect(favourites).toBeHidden();
    await area.click();
    const heading = page.getByRole('heading', { name: 'Safety & health' });
    // The same news stand on the page before.
    await expect(heading).toBeVisible();
    await page.getByRole('link', { name: 'Fire drill on Thursday' }).click();
    await expect(page.getByText('Everybody meets at the assembly point.')).toBeVisible();
    await page.getByRole('button', { name: 'Favourite' }).click();

    await page.getByRole('button', { name: 'Back' }).click();
    await expect(heading).toBeVisible();
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(area).toContainText('1');
    await favourites.click();
    // Counts the links of the whole page, so no other news may remain beside the favourite.
    await expect(page.getByRole('link')).toHaveCount(1);
    await expect(page.getByRole('link')).toHaveText(/Fire drill on Thursday/);
  });
});

test('on a narrow window, all of a text can be seen, and its links keep the app', async ({
  page,
}) => {
  await page.setViewportSize(PHONE.viewport);
  await signIn(page, 'learner');
  await openScreen(page, 'v2/news/8009/9009');

  for (const wide of [page.getByAltText('Three colleagues'), page.locator('video')]) {
    // Scrolling brings an element into view but can't shrink it, so one that is wider than the
    // window still fails below. The 0.99 leaves room for fractions of a pixel.
    await wide.scrollIntoViewIfNeeded();
    await expect(wide).toBeInViewport({ ratio: 0.99 });
  }
  // The wheel turns what lies under the mouse, so the pointer goes onto the table first.
  await page.getByRole('cell', { name: 'Monday' }).hover();
  await page.mouse.wheel(500, 0);
  await expect(page.getByRole('cell', { name: 'Saturday' })).toBeInViewport({ ratio: 0.99 });

  const beside = page.waitForEvent('popup');
  await page.getByRole('link', { name: 'our bank' }).click();
  await beside;
  await page.getByRole('link', { name: 'the course about the till' }).click();
  await expect(page.getByRole('heading', { name: 'The till, step by step' })).toBeVisible();
});
