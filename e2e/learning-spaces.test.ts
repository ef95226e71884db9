import { expect, signIn, test } from './support.ts';

test('whoever leads a space keeps it apart from the next one, however slow the server is', async ({
  page,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await signIn(page, 'facilitator');
  await page.goto('/ng/#/v2/learningspaces');
  await page.getByRole('button', { name: 'Accept and close' }).click();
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
