/*
 * Goes through the ways to sign in: by password, with a second factor, by a chosen method, and as
 * a manager who acts as somebody else. The tests use the visible pages where the way itself
 * matters. Where a screen alone doesn't prove who is signed in, they ask the server through
 * page.request, which shares the page's cookies.
 */
import { expect, signIn, test } from './support.ts';

test('the screen that a visitor asked for opens after the sign-in', async ({ page }) => {
  // A visitor without a session gets the sign-in form here, and the address asked for has to
  // survive it.
  await page.goto('/ng/#/v2/profile');
  await page.getByLabel('User name').fill('learner');
  await page.getByLabel('Password', { exact: true }).fill('velmora');
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL(/#\/v2\/profile$/);
});

test('a second factor is asked for after the right password only', async ({ page }) => {
  // It's asked for also where the server's word that there is one was lost on the way.
  await page.route('**/core/user/authentication', (route) => route.abort(), { times: 1 });
  await page.goto('/ng/login.html');
  await page.getByLabel('User name').fill('twofactor');
  await page.getByLabel('Password', { exact: true }).fill('wrong');
  await page.getByRole('button', { name: 'Sign in' }).click();
  await expect(page.getByRole('alert')).toContainText('password is wrong');

  // Only the password is filled in again: the user name has to be still there after the refusal.
  await page.getByLabel('Password', { exact: true }).fill('velmora');
  await page.getByRole('button', { name: 'Sign in' }).click();
  await page.getByLabel('Confirmation key').fill('123456');
  await page.getByRole('button', { name: 'Confirm' }).click();
  // The path alone would not do, as a sign-in screen can have the same path and differ only in the
  // hash.
  await expect(page).toHaveURL((url) => url.pathname === '/ng/' && !url.hash.includes('login'));
  const user = await page.request.get('/webservices/public/core/user/authenticated');
  expect(await user.json()).toMatchObject({ username: 'twofactor' });
});

// The second account gets the password that works for others, so its refusal is about the account
// and not about what was typed.
for (const { username, password, reason } of [
  { username: 'learner', password: 'wrong', reason: 'The user name or the password is wrong.' },
  { username: 'locked', password: 'velmora', reason: 'This account is locked.' },
]) {
  test(`${username} with the password "${password}" is told why that fails`, async ({ page }) => {
    await page.goto('/ng/login.html');
    await page.getByLabel('User name').fill(username);
    await page.getByLabel('Password', { exact: true }).fill(password);
    await page.getByRole('button', { name: 'Sign in' }).click();
    await expect(page.getByText(reason)).toBeVisible();
    await page.getByRole('link', { name: 'Try again' }).click();
    await expect(page.getByLabel('User name')).toBeEditable();
  });
}

test('a visitor with several methods chooses one', async ({ page }) => {
  await page.goto('/ng/demonstration/sign-in');
  await page.getByRole('link', { name: 'With a choice between four methods' }).click();
  await page.getByRole('button', { name: 'Use company account' }).click();
  await page.getByRole('button', { name: 'Maya Whitcombe' }).click();
  // The choice must end on a screen of the app: a hash such as #/v2/activities fits, while one
  // that begins with #/index does not.
  await expect(page).toHaveURL(/\/ng\/#\/(?!index)/);
});

test.describe('in Safari', () => {
  test.use({
    userAgent:
      'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.4 Safari/605.1.15',
  });

  test('the sign-in page is loaded anew, once, before it shows', async ({ page }) => {
    // Only Chromium has it.
    await page.addInitScript(() =>
      Object.defineProperty(navigator, 'userAgentData', { value: undefined }),
    );
    // Listens before the first navigation and keeps the paths only, so a change of the hash adds
    // nothing.
    const pages: string[] = [];
    page.on('request', (request) => {
      if (request.isNavigationRequest()) pages.push(new URL(request.url()).pathname);
    });
    await page.goto('/ng/');
    // The list is compared once, without waiting, so the form has to be ready for use first. A
    // page that kept loading itself would add further entries to the three expected.
    await expect(page.locator('.vl-sign-in__content:not([inert]) #loginusername')).toBeVisible();
    expect(pages).toEqual(['/ng/', '/ng/login.html', '/ng/']);
  });
});

test('a manager acts as people of either front end, and then as herself again', async ({
  page,
}) => {
  // The session changes some time after the click, so the server is asked again until it names the
  // expected user or the time runs out.
  const expectUser = (username: string) =>
    expect
      .poll(async () => {
        const user = await page.request.get('/webservices/public/core/user/authenticated');
        return ((await user.json()) as { username: string }).username;
      })
      .toBe(username);
  await signIn(page, 'manager');

  await page.goto('/ng/admin/');
  // Maya Whitcombe is the user learner, and Owen Farraday below is classic, so each front end has
  // to offer its own way back.
  await page.getByRole('link', { name: 'Maya Whitcombe' }).click();
  await page.getByRole('button', { name: 'Menu' }).click();
  await expectUser('learner');
  await page.getByRole('button', { name: 'Expersonate' }).click();
  await expectUser('manager');

  await page.goto('/ng/admin/');
  await page.getByRole('link', { name: 'Owen Farraday' }).click();
  const back = page.getByTitle('You are impersonating classic');
  await back.click();
  await expectUser('manager');
  await expect(back).toBeHidden();
});
