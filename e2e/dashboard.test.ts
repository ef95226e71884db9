/*
 * Walks through the dashboards as people meet them: from tiles, news and the calendar to other
 * pages and back. The first two tests use the usual page, and the two for phones open one of their
 * own with the settings of the device. These two also measure the layout in the browser: one
 * records the heights of the cards over time, the other looks for words that are cut off.
 */
import { devices } from '@playwright/test';
import { expect, openScreen, signIn, test } from './support.ts';

test('front end 1 starts on the dashboard, from which others lead back', async ({ page }) => {
  await signIn(page, 'classic');
  await openScreen(page, '');
  await expect(page).toHaveURL(/#\/front$/);
  const latestCourses = page.getByRole('heading', { name: 'Latest courses' });
  await expect(latestCourses).toBeVisible();

  await page.getByRole('tab', { name: 'From elsewhere' }).click();
  await expect(page.getByRole('button', { name: 'What cork can do' })).toBeVisible();
  await page.getByRole('tab', { name: 'News' }).click();
  await page.getByRole('link', { name: 'The winter boots are here' }).click();
  await expect(page.getByText('Try a pair on before you sell one')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(latestCourses).toBeVisible();

  // Some session is in every month: a press on its day lists it, and leads to the class that was booked.
  const calendar = page.locator('vl-calendar-month');
  // Picks the first day that has both a button and a visible mark, so the test depends on no date.
  await calendar
    .locator('td:has(button)', { has: page.locator('.mark:visible') })
    .first()
    .click();
  await calendar.locator('.events').getByRole('button').first().click();
  await expect(page).toHaveURL(/\/readmore\/ZORUZAZOZIRUDAV_COURSE_CLASS\/\d+\/\d+$/);
  await expect(page.getByRole('heading', { name: /Run a shop|First aid/ }).first()).toBeVisible();

  // A tile of the store front leads to another, with two widgets of one kind side by side.
  await page.goto('/ng/#/front');
  await page.getByRole('button', { name: 'Reading corner' }).click();
  await expect(page.locator('vl-widget-news')).toHaveCount(2);
  await expect(latestCourses).toBeHidden();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(latestCourses).toBeVisible();
});

test('the office leads to a subject, and a door of the calendar to what it hides', async ({
  page,
}) => {
  await signIn(page, 'rellstad');
  await openScreen(page, 'front');
  await page.getByRole('button', { name: 'What do you want to learn today?' }).click();
  await page.getByRole('link', { name: 'Good start' }).click();
  await expect(page).toHaveURL(/mycourses\/tag\/11$/);

  await page.goBack();
  // Without exact, any button with a 9 in its name would match, such as a 19.
  await page.getByRole('button', { name: '9', exact: true }).click();
  await expect(page).toHaveURL(/mycourses\/educationplan\/2001/);
});

const PHONE = devices['Pixel 7'];

test('the dashboard of a phone stands still for somebody who comes back to it', async ({
  browser,
}) => {
  const page = await browser.newPage(PHONE);
  // A card that is empty or still has a spinner counts as unfinished. The button is awaited first,
  // because before any card exists the count would be zero as well.
  const isThere = async () => {
    await expect(page.getByRole('button', { name: 'unread posts' })).toBeVisible();
    const unfinished = page.locator('vl-dashboard-card:is(:empty, :has(vl-spinner))');
    await expect(unfinished).toHaveCount(0);
  };
  await signIn(page, 'classic');
  await openScreen(page, 'front');
  await isThere();
  await page.getByRole('link', { name: 'The winter boots are here' }).click();
  await expect(page.getByText('Try a pair on before you sell one')).toBeVisible();

  // Notes the heights of all cards in every frame, as one string such as '120 88'. The handle
  // points to the living set in the page, which goes on filling after this call. It lasts as long
  // as going back does not load the document anew.
  const heights = await page.evaluateHandle(() => {
    const seen = new Set<string>();
    const look = () => {
      const cards = [...document.querySelectorAll<HTMLElement>('vl-dashboard-card')];
      // Frames without cards are left out, or the time on the other page would count as a layout
      // of its own.
      if (cards.length) seen.add(cards.map(({ offsetHeight }) => offsetHeight).join(' '));
      requestAnimationFrame(look);
    };
    look();
    return seen;
  });
  await page.goBack();
  await isThere();
  // One entry means that no card changed its height from the first frame on. A card growing from
  // 88 to 96 would add '120 96' to '120 88'.
  expect(await heights.evaluate((seen) => [...seen])).toHaveLength(1);
});

test('the smallest phone shows all that the tiles of the store front count', async ({
  browser,
}) => {
  // The viewport has to come after the spread, or that of the device would win.
  const page = await browser.newPage({ ...PHONE, viewport: { width: 320, height: 568 } });
  await signIn(page, 'classic');
  await openScreen(page, 'front');
  await expect(page.getByRole('button', { name: 'unread posts' })).toBeVisible();
  // Finds the tiles with a part that begins above its own box: with the box at 200 and a part at
  // 188, the text of that tile is listed.
  const cutOff = await page.locator('vl-store-front-tile .words').evaluateAll((all) =>
    all
      .filter((words) => {
        const top = words.getBoundingClientRect().top;
        return [...words.children].some((part) => part.getBoundingClientRect().top < top);
      })
      .map(({ textContent }) => textContent),
  );
  // Comparing with an empty list, and not counting, lets a failure show the texts concerned.
  expect(cutOff).toEqual([]);
});
