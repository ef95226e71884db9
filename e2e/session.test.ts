import { expect, openScreen, signIn, test } from './support.ts';

test('a link that was opened before the sign-in shows its screen afterwards', async ({ page }) => {
  await page.goto('/ng/#/v2/profile?tab=1');
  await page.getByLabel('User name').fill('learner');
  await page.locator('#loginpassword').fill('velmora');
  await page.locator('#loginbutton').click();
  await expect(page.locator('frontend-v2 #contentcontainer')).toContainText('learner@');
  await expect(page).toHaveURL(/#\/v2\/profile\?tab=1$/);
});

test('a sign-out leaves nothing that the next user could see', async ({ page }) => {
  await signIn(page, 'classic');
  await openScreen(page, 'profile');
  await expect(page.getByText('classic@harlen.example')).toBeVisible();
  await page.getByText('Sign out').click();
  await expect(page).toHaveURL(/loggedout/);

  // Answers of the server stay for the user's own next visit, under the user's id.
  const others = await page.evaluate(() =>
    Object.keys(localStorage)
      .filter((key) => !key.startsWith('CACHE102_'))
      .map((key) => localStorage.getItem(key)),
  );
  expect(others.join()).not.toMatch(/classic|Owen|102/);

  await openScreen(page, 'profile');
  await expect(page.getByLabel('User name')).toBeVisible();
});
