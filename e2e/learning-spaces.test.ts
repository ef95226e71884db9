import { expect, openScreen, signIn, test } from './support.ts';

test('whoever leads a space keeps it apart from the next one, however slow the server is', async ({
  page,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await signIn(page, 'facilitator');
  await page.goto('/ng/#/v2/learningspaces');
  await page.getByRole('button', { name: 'The new season' }).click();
  const tab = (name: string) => page.getByRole('tab', { name });
  await expect(tab('Structure')).toBeVisible();
  await tab('Members').click();
  await page.setViewportSize({ width: 1280, height: 800 });
  await expect(page.locator('vl-learningspace-facilitator-overview')).toBeAttached();

  let answer = (): void => undefined;
  const slow = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/learningspace/userspace/8002', async (route) => {
    await slow;
    await route.continue().catch(() => undefined);
  });
  const open = (id: number) =>
    page.evaluate((to) => (location.hash = to), `/v2/learningspace/${id}/-1`);
  await open(8002);
  await expect(page.locator('vl-tab-selector')).toBeHidden();
  await open(8001);
  await expect(tab('Description')).toBeVisible();
  answer();
  await expect(tab('Structure')).toBeHidden();
  await expect(page.getByRole('heading', { name: 'The new season' })).toBeVisible();
});

test('a learner takes a step and shares a picture, and whoever leads the space sees both', async ({
  page,
}) => {
  // It starts the app twice, and a course.
  test.slow();
  const tab = (name: string) => page.getByRole('tab', { name }).click();
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
  // The feed tells of it, too.
  const files = page.locator('vl-learningspacev2-files');
  const picture = files.getByRole('button', { name: 'window.png' });

  await page.setViewportSize({ width: 390, height: 844 });
  await signIn(page, 'learner');
  await openScreen(page, 'v2/learningspace/8001/-1');
  await expect(page.getByText('3 of 6 completed')).toBeVisible();
  await press('Start');
  const course = page.locator('#coursecontents');
  await expect(course.getByText('Does your bow lie across the shoe?')).toBeVisible();
  await press(/close course/i);
  await expect(page.getByText('4 of 6 completed')).toBeVisible();

  await tab('Files');
  const chosen = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Upload a picture' }).first().click();
  const buffer = Buffer.from('a picture');
  await (await chosen).setFiles({ name: 'window.png', mimeType: 'image/png', buffer });
  await expect(picture).toBeVisible();

  await page.setViewportSize({ width: 1280, height: 800 });
  await signIn(page, 'facilitator');
  await openScreen(page, 'v2/learningspaces');
  await press('The new season');
  await press('Maya Whitcombe');
  const activity = page.locator('.activity', { hasText: 'One minute: tie a shoe' });
  await expect(activity).toContainText('Passed');
  await tab('Files');
  await expect(picture).toBeVisible();

  await press(/^The day of the new season/);
  await expect(page.locator('.textLayer').first()).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(picture).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Structure' })).toBeVisible();
});
