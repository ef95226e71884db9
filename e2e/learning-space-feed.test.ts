import { expect, openScreen, PHONE, signIn, test } from './support.ts';

const SPACE = 'v2/learningspace/8001/-1';

test('a learner mentions somebody on a phone, and whoever leads the space answers all of them', async ({
  browser,
  page: desk,
  baseURL,
}) => {
  // It starts the app twice.
  test.slow();
  const phone = await browser.newContext({ ...PHONE, baseURL });
  const page = await phone.newPage();
  await signIn(page, 'learner');
  // As a notification does
  await openScreen(page, 'mycourses/learningspace/8001/-1?active-tab=activityfeed');
  const welcome = (screen: typeof page) =>
    screen.locator('vl-learningspacev2-feed-event').filter({ hasText: 'Half of you know' });
  await welcome(page).getByRole('button', { name: 'Comment' }).click();
  const field = page.getByRole('textbox', { name: 'Comment' });
  await field.click();
  await page.keyboard.type('Ask @be');
  await page.getByRole('option', { name: 'Ben Thackeray' }).click();
  await page.keyboard.type('first');
  await welcome(page).locator('vl-action-button').click();
  await expect(field).toHaveText('');
  // The next key goes on from here, though nothing could be pressed while the text was on its way.
  await expect(welcome(page).locator('vl-action-button button')).toBeFocused();

  await signIn(desk, 'facilitator');
  await openScreen(desk, SPACE);
  await welcome(desk).getByRole('button', { name: 'Comment (2)' }).click();
  await expect(welcome(desk)).toContainText(/Ask Ben Thackeray\sfirst/);
  await desk.getByRole('button', { name: 'Write to the group' }).click();
  await desk.getByRole('textbox', { name: 'Write to the group' }).fill('Ben knows it all.');
  await desk.locator('vl-learningspacev2-feed > .message vl-action-button').click();
  await expect(desk.getByText('You wrote: Ben knows it all.')).toBeVisible();
  await expect(desk.getByRole('button', { name: 'Write to the group' })).toBeFocused();

  // The feed is loaded anew each time it's opened.
  await page.getByRole('tab', { name: 'Members' }).click();
  await page.getByRole('tab', { name: 'Activity feed' }).click();
  await expect(page.getByText('Noor Haddad wrote: Ben knows it all.')).toBeVisible();
  await phone.close();
});

test('what an event far down the feed is about comes into view', async ({ page }) => {
  await signIn(page, 'learner');
  await openScreen(page, SPACE);
  const event = page.getByRole('button', { name: 'began the discussion Which step' });
  await event.scrollIntoViewIfNeeded();
  await event.click();
  await expect(page.getByRole('heading', { name: 'Which step' })).toBeInViewport();

  await page.getByRole('button', { name: 'More' }).click();
  const upload = page.getByRole('button', { name: 'shared the file The day' });
  const file = page.locator('vl-learningspacev2-files').getByRole('button', { name: 'The day' });
  await upload.click();
  await expect(file).toBeInViewport();
  // It's marked already, but the user has gone down again.
  await upload.click();
  await expect(file).toBeInViewport();

  await page.setViewportSize({ width: 320, height: 568 });
  await page.getByRole('tab', { name: 'Activity feed' }).press('Enter');
  await event.click();
  await expect(page.getByRole('tab', { name: 'Community' })).toBeInViewport({ ratio: 1 });
});
