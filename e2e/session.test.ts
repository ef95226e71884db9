/*
 * Checks what becomes of a user's data and typing when the session ends or passes to somebody
 * else, often in a second tab. Tabs of one context share their cookies, so a sign-in in one
 * changes whose requests the other sends, while the app running there may not know it yet.
 * Clearing the cookies ends a session without a word to the app, and the focus event of comeBack
 * makes it ask again. Signing in by request changes the session but loads nothing, so a page that
 * is open stays as it was.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, fillInSignIn, openScreen, signIn, signInByForm, test } from './support.ts';

/** The browser thinks that every page of a test is being looked at all the time. */
const comeBack = (page: Page) => page.evaluate("window.dispatchEvent(new Event('focus'))");

/** Presses a button, unless the app sees before that who has signed in, and takes it away. */
async function pressAsOther(page: Page, button: Locator): Promise<void> {
  // The click waits for a button that can be pressed, and would wait in vain once the app has
  // taken it away; the message then ends the race. The catch also covers a click that fails after
  // the race is over. Whichever comes first, the message has to show in the end.
  const told = page.getByText('manager has signed in in another tab');
  await Promise.race([button.click().catch(() => undefined), told.waitFor()]);
  await expect(told).toBeVisible();
}

test('a sign-out leaves nothing that the next user could see', async ({ page, context }) => {
  await signIn(page, 'classic');
  await openScreen(page, 'profile');
  await expect(page.getByText('classic@harlen.example')).toBeVisible();
  const otherTab = await context.newPage();
  await openScreen(otherTab, 'profile');
  await expect(otherTab.getByText('classic@harlen.example')).toBeVisible();
  // Not even what is being typed there may hold it up.
  await otherTab.getByRole('button', { name: 'Edit profile' }).click();
  await otherTab.getByLabel('First name').fill('Owain');
  await page.getByText('Sign out').click();
  await expect(page).toHaveURL(/loggedout/);
  // Nobody touches the second tab after the typing: it has to leave by itself.
  await expect(otherTab).toHaveURL(/loggedout/);

  // What every visitor may see stays: the demonstration's sign-in page names its accounts.
  const stored = () =>
    page.evaluate(() =>
      Object.entries(localStorage)
        .filter(([key]) => !key.startsWith('CACHEPUBLIC_'))
        .map(([, value]) => value)
        .join(),
    );
  // What one tab removes is gone from the other's storage a moment later.
  await expect.poll(stored).not.toMatch(/classic|Owen|\b102\b/);

  // The entry before is the profile, which must now lead to the sign-in form and not show the old
  // user's data again.
  await page.goBack();
  await expect(page.getByLabel('User name')).toBeVisible();
});

test('what was typed outlasts the session, until another user signs in', async ({
  page,
  context,
}) => {
  await signIn(page, 'learner');
  await openScreen(page, 'v2/profile');
  await page.getByRole('button', { name: 'Edit' }).click();
  await page.getByLabel('First name').fill('Typed for an hour');

  // The session is gone for the server, while the page runs on with the typed name. The first save
  // therefore fails and brings up the button for signing in.
  await context.clearCookies();
  const save = page.getByRole('button', { name: 'Save' });
  await save.click();
  // The wait begins before the click that opens the tab, since an event that has already happened
  // would be missed.
  const opened = context.waitForEvent('page');
  await page.getByRole('button', { name: 'Sign in' }).click();
  const otherTab = await opened;
  await fillInSignIn(otherTab, 'learner');
  // The same user is back, so the second save sends what was typed before the session ended,
  // without typing it again.
  await save.click();
  const typed = page.getByRole('heading', { name: 'Typed for an hour' });
  await expect(typed).toBeVisible();

  await context.clearCookies();
  // This changes the session only. The reload starts the other tab's app as the new user, and the
  // first tab must then drop the typed name without being touched.
  await signIn(otherTab, 'classic');
  await otherTab.reload();
  await expect(typed).toBeHidden();
});

test('a sign-in page that comes back as it was left gives way to who has signed in', async ({
  page,
  context,
}) => {
  await page.goto('/ng/login.html');
  const name = page.locator('#loginusername');
  await expect(name).toBeVisible();
  const otherTab = await context.newPage();
  await signInByForm(otherTab, 'learner');
  await expect(otherTab).toHaveURL(/#\/v2\//);
  await expect(name).toBeVisible();
  // Counted before the page gives way: replacing an entry keeps the length, while an ordinary
  // navigation would turn 2 into 3 and leave the sign-in page one step back.
  const pages = await page.evaluate(() => history.length);
  // Chromium keeps no pages while it's tested.
  await page.evaluate(() =>
    dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true })),
  );
  await expect(page).toHaveURL(/#\/v2\//);
  await expect(name).toBeHidden();
  expect(await page.evaluate(() => history.length), 'it no longer lies behind').toBe(pages);
});

test('a sign-in page in place of data says that the session has ended', async ({
  page,
  context,
}) => {
  await signIn(page, 'learner');
  await openScreen(page, 'v2/news');
  await expect(page.getByRole('heading', { name: 'Latest news' })).toBeVisible();
  await context.clearCookies();
  // Answers with status 200 and HTML where the app expects data, so the status alone doesn't tell
  // that the session is over. Addresses below /webservices/public still reach the server.
  await page.route(/\/webservices\/(?!public)/, (route) =>
    route.fulfill({ contentType: 'text/html', body: '<!doctype html><title>Sign in</title>' }),
  );
  // Only the hash changes, so the running app asks for the data. Opening the screen anew would
  // start the app without a session instead.
  await page.evaluate("location.hash = '#/v2/community'");
  await expect(page.getByText('Your session has ended.')).toBeVisible();
});

test('what one user has typed is never done as another, who signs in in a second tab', async ({
  page,
  context,
}) => {
  await signIn(page, 'classic');
  await openScreen(page, 'profile');
  await page.getByRole('button', { name: 'Change password' }).click();
  await page.getByLabel('New password', { exact: true }).fill('correct horse');
  await page.getByLabel('Repeat the new password').fill('correct horse');
  await context.clearCookies();

  const otherTab = await context.newPage();
  // The session is the other user's long before that tab's app knows it.
  await otherTab.goto('/ng/login.html');
  // The handler neither answers the request nor lets it go on, so the question who has signed in
  // stays open. The helper for the form waits for that very answer, which is why the form is
  // filled in step by step here.
  await otherTab.route('**/core/user/authenticated', () => undefined);
  await otherTab.locator('#loginusername').fill('manager');
  await otherTab.locator('#loginpassword').fill('velmora');
  await otherTab.locator('#loginbutton').click();
  // The form has been accepted by now, so the cookies that both tabs share are the manager's.
  await otherTab.waitForURL(/ng\/$/);

  await pressAsOther(page, page.getByRole('button', { name: 'Change', exact: true }));
  // Signs in with the usual password, which works only if the change typed by the first user has
  // not reached the manager's account.
  await signIn(otherTab, 'manager');
});

// With a notice, the session ends first and a press of the button tells the app so. Without one,
// the session passes straight from one user to the other, and the app can learn of it only when
// somebody comes back to the page.
for (const [when, notice] of [
  ['after the end of the session', 'Please sign in.'],
  ['while nobody looked', undefined],
] as const) {
  test(`what one user has typed is never done as another, who came in by another door ${when}`, async ({
    page,
    context,
  }) => {
    await signIn(page, 'classic');
    await openScreen(page, 'profile');
    await page.getByRole('button', { name: 'Change password' }).click();
    await page.getByLabel('New password', { exact: true }).fill('correct horse');
    await page.getByLabel('Repeat the new password').fill('correct horse');
    const change = page.getByRole('button', { name: 'Change', exact: true });
    if (notice) {
      await context.clearCookies();
      await change.click();
      await expect(page.getByText(notice)).toBeVisible();
    }
    // Goes past the app and its sign-in page, so the open page still shows the first user's form.
    await signIn(page, 'manager');
    if (!notice) await comeBack(page);
    await pressAsOther(page, change);
    // The old password still has to work for the manager, or the change was made in the wrong
    // account.
    await signIn(page, 'manager');
  });
}

test('what the end of the session has stopped comes by itself after the next sign-in', async ({
  page,
  context,
}) => {
  await signIn(page, 'learner');
  await openScreen(page, 'v2/news');
  await expect(page.getByRole('heading', { name: 'Latest news' })).toBeVisible();
  await context.clearCookies();
  // The question whose session it is then meets the end first.
  await comeBack(page);
  await page.evaluate("location.hash = '#/v2/community'");
  const stopped = page.getByRole('main').getByText('Please sign in.');
  await expect(stopped).toBeVisible();
  const notice = page.getByText('Your session has ended.');
  await expect(notice).toBeVisible();
  // The page isn't loaded again: the focus event alone must make it notice the session and fetch
  // what had failed.
  await signIn(page, 'learner');
  await comeBack(page);
  await expect(page.getByText('Sunday run along the harbour')).toBeVisible();
  await expect(stopped).toBeHidden();
  await expect(notice).toBeHidden();
});

test('a manager acts as somebody else also from a tab that is open, once', async ({ page }) => {
  await signIn(page, 'manager');
  await openScreen(page, 'profile');
  await expect(page.getByText('manager@harlen.example')).toBeVisible();
  await page.evaluate("location.hash = '#/impersonate/102'");
  const back = page.getByText('Owen');
  await expect(back).toBeVisible();
  // One step back has to show the profile as the other user sees it, and must not act on the
  // impersonating address again.
  await page.goBack();
  await expect(page.getByText('classic@harlen.example')).toBeVisible();
});

test.describe('in a browser that is new to the app', () => {
  // Replaces the state in which the notice about cookies is already accepted. With no origins in
  // it, the context doesn't write that acceptance into the pages either.
  test.use({ storageState: { cookies: [], origins: [] } });

  // Each refusal is source code for the page: the first throws as soon as the storage is touched,
  // the second only when something is written.
  for (const [how, refusal] of [
    ['hides its storage', "Object.defineProperty(window, 'localStorage', { get: refuse })"],
    ['takes no entry', 'Storage.prototype.setItem = refuse'],
  ] as const) {
    test(`a browser that ${how} is told apart from a broken app`, async ({ page }) => {
      // Runs before the page's own scripts, so the app meets the refusal from its first access on.
      await page.addInitScript(
        `const refuse = () => { throw new DOMException('Refused', 'SecurityError'); }; ${refusal}`,
      );
      await page.goto('/ng/');
      await expect(page.getByText('allow cookies and site data')).toBeVisible();
    });
  }

  test('whoever has accepted the cookies is not asked again after the next sign-in', async ({
    page,
  }) => {
    await signIn(page, 'classic');
    await openScreen(page, 'profile');
    await page.getByRole('button', { name: 'Accept and close' }).click();
    // The sign-out clears up after the user, but must leave the answer about the cookies.
    await page.getByRole('button', { name: 'Sign out' }).click();
    await expect(page).toHaveURL(/loggedout/);
    await signIn(page, 'classic');
    await openScreen(page, 'profile');
    await expect(page.getByRole('button', { name: 'Cookies' })).toBeVisible();
  });
});
