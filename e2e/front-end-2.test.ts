import { expect, signIn, test } from './support.ts';

test.beforeEach(async ({ page }) => {
  await signIn(page, 'learner');
  await page.goto('/ng/#/v2/profile');
});

test('the menu of front end 2 is left by keyboard, and signs the user out', async ({ page }) => {
  const menuButton = page.getByRole('button', { name: 'Menu' });
  const menu = page.getByRole('dialog', { name: 'Menu' });
  await menuButton.click();
  await expect(menu.getByRole('button', { name: 'My courses' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(menu).toBeHidden();
  await expect(menuButton).toBeFocused();

  await menuButton.click();
  await menu.getByRole('button', { name: 'Logout' }).click();
  await page.waitForURL(/loggedout/);
  const answer = await page.request.get('/webservices/public/core/user/authenticated');
  expect(answer.status()).toBe(401);
});

test('dragging the page down by its top fetches its data afresh', async ({ page }) => {
  await page.getByRole('button', { name: 'Menu' }).click();
  const menu = page.getByRole('dialog', { name: 'Menu' });
  await expect(menu.getByRole('button', { name: 'My courses' })).toBeVisible();

  const refreshed = page.waitForRequest(/dashboard\/navigationitems/);
  await page.mouse.move(1100, 200);
  await page.mouse.down();
  await page.mouse.move(1100, 320, { steps: 5 });
  await page.mouse.up();
  await refreshed;
  await expect(menu.getByRole('button', { name: 'My courses' })).toBeVisible();
});
