import { expect, openScreen, signIn, test } from './support.ts';

test('a sign-out leaves nothing that the next user could see', async ({ page, context }) => {
  await signIn(page, 'classic');
  await openScreen(page, 'profile');
  await expect(page.getByText('classic@harlen.example')).toBeVisible();
  const otherTab = await context.newPage();
  await openScreen(otherTab, 'profile');
  await expect(otherTab.getByText('classic@harlen.example')).toBeVisible();
  await page.getByText('Sign out').click();
  await expect(page).toHaveURL(/loggedout/);
  await expect(otherTab).toHaveURL(/loggedout/);

  // Answers of the server stay for the user's own next visit, under the user's id.
  const others = () =>
    page.evaluate(() =>
      Object.keys(localStorage)
        .filter((key) => !key.startsWith('CACHE102_'))
        .map((key) => localStorage.getItem(key))
        .join(),
    );
  // What one tab removes is gone from the other's storage a moment later.
  await expect.poll(others).not.toMatch(/classic|Owen|102/);

  await openScreen(page, 'profile');
  await expect(page.getByLabel('User name')).toBeVisible();
});

test('whoever has accepted the cookies is not asked again after the next sign-in', async ({
  page,
}) => {
  await signIn(page, 'classic');
  await page.getByRole('button', { name: 'Accept and close' }).click();
  await page.getByRole('button', { name: 'Sign out' }).click();
  await expect(page).toHaveURL(/loggedout/);
  await signIn(page, 'classic');
  await expect(page.getByRole('button', { name: 'Cookies' })).toBeVisible();
});
