import type { Page } from '@playwright/test';
import { expect, openScreen, signIn, test } from './support.ts';

const menuOf = (page: Page) => page.getByRole('dialog', { name: 'Menu' });

/** Signs in and opens a screen of front end 2 by its menu. */
async function openProfile(page: Page) {
  await signIn(page, 'learner');
  await page.goto('/ng/');
  await page.getByRole('button', { name: 'Menu' }).click();
  await menuOf(page).getByRole('button', { name: 'Profile' }).click();
  await expect(page.getByRole('heading', { name: 'Maya Whitcombe' })).toBeVisible();
  await expect(menuOf(page)).toBeHidden();
}

test('the menu of front end 2 is left by keyboard, and signs the user out', async ({ page }) => {
  await openProfile(page);
  const menuButton = page.getByRole('button', { name: 'Menu' });
  await menuButton.click();
  await expect(menuOf(page).getByRole('button', { name: 'My courses' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(menuOf(page)).toBeHidden();
  await expect(menuButton).toBeFocused();

  await menuButton.click();
  await menuOf(page).getByRole('button', { name: 'Logout' }).click();
  await page.waitForURL(/loggedout/);
  const answer = await page.request.get('/webservices/public/core/user/authenticated');
  expect(answer.status()).toBe(401);
});

test('dragging the page down by its top fetches its data afresh', async ({ page }) => {
  await openProfile(page);
  const refreshed = page.waitForResponse(/profile\/viewng/);
  await page.mouse.move(900, 200);
  await page.mouse.down();
  await page.mouse.move(900, 320, { steps: 5 });
  await page.mouse.up();
  await refreshed;
});

test('users of front end 1 see screens of front end 2 in its look, too', async ({ page }) => {
  await signIn(page, 'classic');
  await openScreen(page, 'v2/profile');
  const name = page.getByRole('heading', { name: 'Owen Farraday' });
  await expect(name).toHaveCSS('color', 'rgb(255, 255, 255)');
});
