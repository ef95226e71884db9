import type { Page } from '@playwright/test';
import { expect, openScreen, PHONE, signIn, test } from './support.ts';

// Documents are much to draw for a busy machine.
test.slow();

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const pageWith = (page: Page, text: string) => page.locator('.textLayer').getByText(text);

test('a reader finds the way through 300 pages, keeps a note, and comes back', async ({ page }) => {
  await signIn(page, 'learner');
  await openScreen(page, 'v2/activities/readmore/FILESHARING/7004/-1');
  await page.getByRole('button', { name: 'Open' }).click();
  await press(page, 'Sandals of suede');
  await expect(page.getByText('Page 131 of 300')).toBeVisible();
  await expect(pageWith(page, 'Number 131 in our range')).toBeInViewport();

  await page.getByPlaceholder('Search').fill('slippers of wool, ');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Page 272 of 300')).toBeVisible();
  await page.getByRole('search').getByRole('button', { name: 'Next' }).click();
  await expect(page.getByText('Page 273 of 300')).toBeVisible();
  await page.keyboard.press('ArrowRight');
  await expect(page.getByText('Page 274 of 300')).toBeVisible();
  await page.getByRole('checkbox', { name: 'Contents' }).click();
  await page.getByRole('checkbox', { name: 'Pages' }).click();
  // Neither the pages nor their pictures may fill the memory.
  const picture = 'img[src^="data:"]';
  await expect(page.getByRole('button', { name: 'Page 274' }).locator(picture)).toBeVisible();
  expect(await page.locator(`canvas, ${picture}`).count()).toBeLessThan(30);

  await press(page, 'Page 1');
  await press(page, 'PDF');
  await page.getByRole('menuitem', { name: 'Note', exact: true }).click();
  await page.getByRole('textbox', { name: 'Note' }).fill('Size 40+ & more');
  await press(page, 'Save');
  await page.getByRole('checkbox', { name: 'Pages' }).click();
  await page.getByRole('checkbox', { name: 'Notes' }).click();
  await expect(page.getByRole('button', { name: '1 - Size 40+ & more' })).toBeVisible();

  const record = page.waitForRequest(/core\/message\/send/);
  await page.keyboard.press('Escape');
  expect((await record).postData()).toContain('boolean_readtoend_false');
  await expect(page.getByRole('heading', { name: 'Shoe by shoe' })).toBeVisible();
});

test('an older browser shows documents, and another one at another address', async ({ page }) => {
  const age = 'delete Promise.withResolvers; delete AbortSignal.any;';
  await page.addInitScript(age);
  await page.route('**/worker-*.js', async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: age + (await response.text()) });
  });
  await signIn(page, 'learner');
  await openScreen(page, 'viewdesktoppdfbyfileid/7004/filesharing');
  await expect(page.getByText('Page 1 of 300')).toBeVisible();
  await expect(page.locator('.textLayer span').first()).toBeAttached();
  await page.evaluate(() => (location.hash = '#/viewdesktoppdfbyfileid/7005/filesharing'));
  await expect(page.getByText('Page 1 of 300')).toBeHidden();
  await expect(page.getByText(/Page 1 of \d+/)).toBeVisible();
});

test.describe('on a phone', () => {
  test.use(PHONE);

  test('a learner reads and searches a diploma, and comes back to the course', async ({ page }) => {
    await signIn(page, 'classic');
    await openScreen(page, 'mycourses/elearning/1001');
    await press(page, 'Show diploma');
    await expect(pageWith(page, 'Welcome to Harlen')).toBeVisible();
    await press(page, 'Search');
    await expect(page.getByRole('textbox', { name: 'Search' })).toBeFocused();
    await page.keyboard.type('socks');
    await page.keyboard.press('Enter');
    await expect(page.getByText("Nothing found for: 'socks'")).toBeVisible();
    await press(page, 'Back');
    await press(page, 'Close');
    await expect(page.getByRole('heading', { name: 'Welcome to Harlen' })).toBeVisible();
    await expect(page.getByRole('navigation').first()).toBeVisible();
  });
});
