import { expect, test } from './support.ts';

test('the app starts, and asks a visitor to sign in', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
});
