import { expect, openScreen, PHONE, signIn, test, untilIdle } from './support.ts';

test.describe('on a phone', () => {
  test.use(PHONE);

  test('the app says when the server is silent, and goes on when it is back', async ({
    page,
    server,
  }) => {
    await page.clock.install();
    await signIn(page, 'learner');
    await openScreen(page, 'v2/profile');
    await expect(page.getByText('learner@')).toBeVisible();
    // The app fetches the dialog ahead of time, since it will be needed without a server.
    await page.clock.fastForward(5000);
    await untilIdle(page);

    await server.stop();
    await page.clock.fastForward(60_000);
    const dialog = page.getByRole('dialog');
    // It asks a few times before it says so.
    await expect(async () => {
      await page.clock.fastForward(3000);
      await expect(dialog).toContainText('Server not available!', { timeout: 500 });
    }).toPass();

    await server.start();
    await page.clock.fastForward(10_000);
    await expect(dialog).toBeHidden();
    await expect(page.getByText('learner@')).toBeVisible();
  });
});

test('a newcomer chooses a password of their own before anything else', async ({ page }) => {
  await signIn(page, 'newcomer');
  await page.goto('/ng/');
  const dialog = page.getByRole('dialog', { name: 'Change your password' });
  await expect(dialog).toBeVisible();
  await page.keyboard.press('Escape');
  await page.evaluate("location.hash = '#/v2/news'");
  await expect(page).toHaveURL(/news/);
  await page.goBack();
  await expect(page).not.toHaveURL(/news/);
  await dialog.getByLabel('New password', { exact: true }).fill('correct horse');
  await dialog.getByLabel('Repeat the new password').fill('correct house');
  await dialog.getByRole('button', { name: 'Save' }).click();
  await expect(dialog.getByRole('alert')).toHaveText('The two passwords are not the same.');
  await dialog.getByLabel('Repeat the new password').fill('correct horse');
  await dialog.getByRole('button', { name: 'Save' }).click();
  await expect(dialog).toBeHidden();

  await page.context().clearCookies();
  await signIn(page, 'newcomer', 'correct horse');
});

test('after an update of the platform, the app starts anew on the next screen', async ({
  page,
}) => {
  await signIn(page, 'learner');
  await openScreen(page, 'v2/profile');
  await expect(page.getByText('learner@')).toBeVisible();
  // The old version's files are gone, and the page belongs to another one.
  await page.route('**/chunk-*.js', (route) => route.fulfill({ status: 404 }));
  await page.route('**/ng/', async (route) => {
    if (!route.request().isNavigationRequest()) return route.fulfill({ body: 'main-new.js' });
    await page.unroute('**/chunk-*.js');
    return route.continue();
  });

  await page.evaluate(() => (location.hash = '/deleteuser'));
  await expect(page.getByRole('heading', { name: 'Delete my account' })).toBeVisible();
});
