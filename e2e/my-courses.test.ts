/*
 * Covers the course list: its filters and search, their panel on a phone, and the place in a long
 * list on the way back. The first test changes the progress at the server behind the page's back
 * and then opens the screen again to see it. The last one replaces the answer with sixty entries,
 * and so sets up its route before the sign-in.
 */
import type { Activity } from '../src/app/activities/data/activity.ts';
import { expect, openScreen, PHONE, signIn, test } from './support.ts';

const TILL = 'The till, step by step';

test('a course is found by its group and state, and is found passed once that is so', async ({
  page,
}) => {
  await signIn(page, 'classic');
  await openScreen(page, 'mycourses');
  const titles = page.getByRole('heading', { level: 3 });
  const till = page.locator('activities-activity-list-item', { hasText: TILL });
  // The button's name carries the current choice, such as "Status: In progress", so the menu is
  // given as a pattern for its start and the entry as an exact name.
  const choose = async (menu: RegExp, entry: string) => {
    await page.getByRole('button', { name: menu }).click();
    await page.getByRole('menuitemradio', { name: entry, exact: true }).click();
  };
  await page.getByRole('button', { name: 'Sell & serve' }).click();
  await choose(/^status/i, 'In progress');
  await expect(titles).toHaveText([TILL]);

  const answer = await page.request.get('/webservices/activities/user/listall');
  const { instanceid } = ((await answer.json()) as Activity[]).find(({ title }) => title === TILL)!;
  await page.request.post(`/demonstration/advance/${instanceid}/100`);

  // The choice outlasts the visit, and the course no longer fits it.
  await openScreen(page, 'mycourses');
  // Checked before the count, since a page that hasn't drawn its list yet has no headings either.
  await expect(page.getByRole('button', { name: /^status: in progress/i })).toBeVisible();
  await expect(titles).toHaveCount(0);
  await choose(/^status/i, 'All');
  await expect(till).toContainText('Passed');

  await page.getByRole('link', { name: 'To my portfolio' }).click();
  // The word isn't in the title, so the search has to look at more than that.
  await page.getByRole('searchbox').fill('VOUCHERS');
  await expect(titles.first()).toHaveText(TILL);
  await titles.first().getByRole('button').click();
  await expect(page).toHaveURL(/mycourses\/elearning/);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page).toHaveURL(/mycourses\/portfolio/);
});

test.describe(() => {
  test.use(PHONE);

  test('a phone filters its courses in a panel', async ({ page }) => {
    await signIn(page, 'classic');
    await openScreen(page, 'mycourses');
    await page.getByRole('button', { name: 'Filter' }).click();
    await page.getByRole('button', { name: 'Education plan' }).click();
    await page.getByRole('button', { name: 'Show results' }).click();
    await expect(page.getByRole('heading', { level: 1 })).toHaveText('Education plan');
    await expect(page.getByRole('heading', { level: 3 }).first()).toHaveText('Your first weeks');
    await expect(page.getByText('Welcome to Harlen')).toBeHidden();
  });
});

test('a long list is drawn whole, and "Back" leads to where one was in it', async ({ page }) => {
  await page.route('**/activities/user/listall*', async (route) => {
    const response = await route.fetch();
    const till = ((await response.json()) as Activity[]).find(({ title }) => title === TILL)!;
    // Entry 35 keeps the real title and class, so it can be found and opened; the others become
    // "Course 0" to "Course 59", with class numbers from 9000. Entries 0 to 29 are tagged First
    // and the rest Second, which puts the real one sixth among the latter.
    const json = Array.from({ length: 60 }, (_, index) => ({
      ...till,
      ...(index !== 35 && { title: `Course ${index}`, classid: 9000 + index }),
      tags: [index < 30 ? { id: 1, title: 'First' } : { id: 2, title: 'Second' }],
    }));
    await route.fulfill({ response, json });
  });
  await signIn(page, 'classic');
  await openScreen(page, 'mycourses');
  const titles = page.getByRole('heading', { level: 3 });
  await expect(titles).toHaveCount(60);
  const till = titles.filter({ hasText: TILL });
  await till.scrollIntoViewIfNeeded();
  // The box is measured from the edge of the window, so equal boxes mean the same scroll position.
  const place = await till.boundingBox();
  await till.getByRole('button').click();
  await expect(page).toHaveURL(/mycourses\/elearning/);
  await page.goBack();
  await expect(titles).toHaveCount(60);
  await expect.poll(() => till.boundingBox()).toEqual(place);
});
