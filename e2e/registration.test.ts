/*
 * Covers the life of an account in three separate tests: registration, in Swedish, then a
 * forgotten password, then deletion. The pages are used as a visitor sees them, and the server or
 * a new sign-in has to bear out the result.
 */
import { expect, openScreen, signIn, signInByForm, test } from './support.ts';

const CAPTCHA = 'H4RLEN';

test('a visitor registers and signs in for the first time', async ({ page }) => {
  await page.goto('/ng/login.html');
  await page.getByRole('button', { name: 'svenska' }).click();
  await page.getByRole('link', { name: 'Registrera dig' }).click();
  await page.getByRole('button', { name: 'Sverige' }).click();

  await page.getByLabel('Förnamn').fill('Åsa');
  // Sends the form with one field filled: the alert comes, and the cursor has to go to the next
  // one, which is empty.
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alert')).toContainText('Fyll i allt');
  await expect(page.getByLabel('Efternamn')).toBeFocused();

  await page.getByLabel('Efternamn').fill('Ek');
  await page.getByLabel('E-postadress').fill('asa.ek@harlen.example');
  // The characters +, &, = and % have a meaning in form data, so a password sent without encoding
  // would arrive changed. The bracket in the label tells this field from the one for the
  // repetition.
  await page.getByLabel('Lösenord (').fill('a+b&c=d%20');
  await page.getByLabel('Upprepa lösenordet').fill('a+b&c=d%20');
  await page.getByLabel('Ort').selectOption('Umeå');
  await page.getByLabel('Butik').selectOption('Renmarkstorget');
  await page.getByLabel('Skriv tecknen').fill('wrong');
  await page.getByRole('checkbox', { name: 'Jag godkänner' }).check();
  await page.getByRole('button', { name: 'Registrera dig' }).click();
  await expect(page.getByRole('alert')).toContainText('Försök igen');

  // Nothing else is typed again, so the refusal must have kept the other entries.
  await page.getByLabel('Skriv tecknen').fill(CAPTCHA);
  await page.getByRole('button', { name: 'Registrera dig' }).click();
  await page.getByRole('button', { name: 'Logga in nu' }).click();
  await expect(page).toHaveURL((url) => url.pathname === '/ng/' && !url.hash.includes('regis'));
  // The server tells who is signed in; the locale shows that the language chosen before the
  // registration came along.
  const user = await page.request.get('/webservices/public/core/user/authenticated');
  expect(await user.json()).toMatchObject({ firstname: 'Åsa', locale: 'sv_SE' });
});

test('whoever has forgotten the password gets a new one', async ({ page }) => {
  await page.goto('/ng/login.html');
  await page.getByRole('link', { name: 'Reset password' }).click();
  await page.getByLabel('Type the characters').fill(CAPTCHA);
  await page.getByLabel('E-mail address').fill('learner@harlen.example');
  await page.getByRole('button', { name: 'Reset password' }).click();

  const mailbox = page.waitForEvent('popup');
  await page.getByRole('link', { name: 'your mailbox' }).click();
  const password = await (await mailbox).locator('li b').textContent();
  await signInByForm(page, 'learner', password!);
});

test('a user deletes the account, which is gone then', async ({ page }) => {
  await signIn(page, 'learner');
  await openScreen(page, 'deleteuser');
  await page.getByRole('button', { name: 'Delete my account' }).click();
  // The harmless answer has the focus, so a hasty Enter doesn't delete anything.
  await expect(page.getByRole('button', { name: 'No', exact: true })).toBeFocused();
  // Playwright dismisses a dialog that nobody listens for, so this has to stand before the click
  // that raises it.
  page.once('dialog', (dialog) => dialog.accept());
  await page.getByRole('button', { name: 'Yes, delete it' }).click();
  await page.getByRole('link', { name: 'Sign in again' }).click();
  expect(await page.evaluate(() => localStorage.getItem('currentUser'))).toBeNull();

  await page.getByLabel('User name').fill('learner');
  await page.getByLabel('Password', { exact: true }).fill('velmora');
  await page.keyboard.press('Enter');
  await expect(page.getByText('The user name or the password is wrong.')).toBeVisible();
});
