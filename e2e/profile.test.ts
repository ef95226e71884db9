/*
 * Edits the profile in both front ends, changes the password and the language, and leaves a form
 * that has been typed in. What was saved is checked on the page and, for the picture, at the
 * server, through requests that share the page's session. The text about the user sits in an
 * editor with a frame of its own, which has to be waited for before anything is typed there.
 */
import type { Page } from '@playwright/test';
import { expect, openScreen, signIn, test } from './support.ts';

const PICTURE = {
  name: 'me.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
};

/** The picture that the server shows of the signed-in person. */
const portrait = async (page: Page) => {
  // One request tells where the picture is, the next fetches it. Both carry the page's cookies, so
  // the answer is about whoever is signed in.
  const { picture } = (await (await page.request.get('/webservices/profile/picture')).json()) as {
    picture: string;
  };
  // Read as text, since the tests look in it for the embedded image and for its rotation.
  return (await page.request.get(picture)).text();
};

const aboutMe = (page: Page) => page.frameLocator('vl-rich-text-editor iframe').locator('body');

/** Replaces the text about the user, once the editor has loaded it. */
async function writeAboutMe(page: Page, text: string): Promise<void> {
  // Without this wait, the stored text could arrive late and overwrite the new one.
  await expect(aboutMe(page)).toContainText('long walks');
  await aboutMe(page).fill(text);
}

test('a user edits the profile in front end 1', async ({ page }) => {
  await signIn(page, 'classic');
  await openScreen(page, 'profile');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('Edit profile').click();
  await page.getByLabel('First name').fill('Owain');
  await writeAboutMe(page, 'I sing.');

  // A new picture loads the profile again, which must not touch what was typed.
  await button('Change picture').click();
  await page.getByLabel('Choose a picture').setInputFiles(PICTURE);
  await button('Upload').click();
  // Asked again until it fits, as the upload may still be under way after the click.
  await expect.poll(() => portrait(page)).toContain('data:image/png');
  await button('Rotate right').click();
  await expect.poll(() => portrait(page)).toContain('rotate(90 ');

  await button('Save').click();
  await expect(page.getByRole('heading', { name: 'Owain Farraday' })).toBeVisible();
  await expect(page.getByText('I sing.')).toBeVisible();
});

test('a user changes the password, and signs in with the new one', async ({ page }) => {
  await signIn(page, 'classic');
  await openScreen(page, 'profile');
  await page.getByRole('button', { name: 'Change password' }).click();
  const change = page.getByRole('button', { name: 'Change', exact: true });
  // The first try leaves the repetition empty, which has to be refused.
  await page.getByLabel('New password', { exact: true }).fill('correct horse');
  await change.click();
  await expect(page.getByRole('alert')).toContainText('not the same');
  await page.getByLabel('Repeat the new password').fill('correct horse');
  await change.click();
  await expect(page.getByRole('dialog')).toBeHidden();
  // Ends the session at the server, so that the sign-in below can't live off the old one.
  await page.request.get('/webservices/core/user/logout');
  await signIn(page, 'classic', 'correct horse');
});

test('a user edits the profile in front end 2', async ({ page }) => {
  await signIn(page, 'learner');
  await openScreen(page, 'v2/profile');
  await page.getByRole('button', { name: 'Edit profile' }).click();
  await writeAboutMe(page, '');
  await page.getByLabel('Last name').fill('Whitcombe-Jones');
  await page.getByLabel('First aider').uncheck();
  // Filled directly, as `writeAboutMe` would wait for words that were emptied above.
  await aboutMe(page).fill('I sing, too.');

  const choose = async (file: typeof PICTURE) => {
    const chosen = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'Change picture' }).click();
    await (await chosen).setFiles(file);
  };
  // The same bytes under another name and type, so the refusal hangs on these alone.
  await choose({ ...PICTURE, name: 'me.txt', mimeType: 'text/plain' });
  const refusal = page.getByText('Something went wrong.');
  await expect(refusal).toBeInViewport();
  await choose(PICTURE);
  await expect(refusal).toBeHidden();
  await expect.poll(() => portrait(page)).toContain('data:image/png');

  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('heading', { name: 'Maya Whitcombe-Jones' })).toBeVisible();
  // After a reload, the page can't show what it merely remembered from the form.
  await page.reload();
  await expect(page.getByText('I sing, too.')).toBeVisible();
  await expect(page.getByLabel('First aider')).not.toBeChecked();
});

test('whoever stays has the same page, and whoever leaves has typed nothing', async ({ page }) => {
  await signIn(page, 'learner');
  await openScreen(page, 'v2/contact');
  const contact = page.getByRole('heading', { name: 'Contact' });
  await expect(contact).toBeVisible();
  // As what people have written may have it
  await contact.evaluate((heading) => (heading.innerHTML = '<a href="#/v2/profile">Profile</a>'));
  // Follows a link within the app, which leaves the contact page in the history for the `goBack`
  // below.
  await page.getByRole('link', { name: 'Profile' }).click();
  const edit = page.getByRole('button', { name: 'Edit profile' });
  await edit.click();
  await page.getByLabel('First name').fill('Mary');

  await page.goBack();
  await page.getByRole('button', { name: 'Stay here' }).click();
  await expect(page).toHaveURL(/profile$/);
  await expect(page.getByLabel('First name')).toHaveValue('Mary');
  // Saving now can't reach the server, so the change to "Mary" is still hanging when the page is
  // left.
  await page.context().setOffline(true);
  const save = page.getByRole('button', { name: 'Save' });
  await save.click();
  await page.goBack();
  await page.getByRole('button', { name: 'Leave', exact: true }).click();
  await expect(contact).toBeVisible();
  await page.goForward();
  await expect(page.getByRole('heading', { name: 'Maya Whitcombe' })).toBeVisible();

  // What still waited for the network doesn't go out in place of this.
  await edit.click();
  await page.getByLabel('Last name').press('End');
  await page.keyboard.type('-Jones');
  await save.click();
  await page.context().setOffline(false);
  // Had the earlier change gone out instead, "Mary" would stand here, with the old last name.
  await expect(page.getByRole('heading', { name: 'Maya Whitcombe-Jones' })).toBeVisible();
});

test("a user changes the language in front end 1's bar", async ({ page }) => {
  await signIn(page, 'classic');
  await openScreen(page, 'profile');
  await expect(page.getByRole('button', { name: 'Edit profile' })).toBeVisible();
  await page.getByRole('button', { name: 'English' }).click();
  await page.getByRole('menuitemradio', { name: 'Svenska' }).click();
  await expect(page.getByRole('button', { name: 'Redigera profil' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Svenska' })).toBeVisible();
  // Besides the words, the document itself has to name the language, on which screen readers rely.
  await expect(page.locator('html')).toHaveAttribute('lang', 'sv');
});
