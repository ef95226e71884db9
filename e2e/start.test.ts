/*
 * Checks that the app starts for a visitor, and that it recovers from a broken address.
 */
import { expect, openScreen, signIn, test } from './support.ts';

test('the app starts, and asks a visitor to sign in', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
});

test('an address that nobody can read leads home from any screen', async ({ page }) => {
  await signIn(page, 'learner');
  await openScreen(page, 'v2/contact');
  await expect(page.getByRole('heading', { name: 'Contact' })).toBeVisible();
  // A percent sign without two hexadecimal digits after it can't be decoded.
  await page.evaluate("location.hash = '#/v2/search?q=100%'");
  await expect(page).toHaveURL(/v2\/activities$/);
});
