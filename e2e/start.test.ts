import { expect, test } from './support.ts';

test('the host page loads the app', async ({ page }) => {
  await page.goto('/');
  await expect(page.locator('my-app')).toBeAttached();
});
