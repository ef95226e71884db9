import type { Locator } from '@playwright/test';
import { expect, openScreen, PHONE, signIn, test, untilIdle } from './support.ts';

test('the bar of front end 1 keeps what fits, changes its language and signs out', async ({
  page,
}) => {
  await page.setViewportSize({ width: 900, height: 700 });
  await signIn(page, 'classic');
  await openScreen(page, 'profile');
  const bar = page.locator('#appNavBar');
  await expect(bar.getByRole('link', { name: 'Home' })).toBeVisible();
  await expect(bar.getByRole('link', { name: 'Help centre' })).toBeHidden();

  await bar.getByRole('button', { name: 'English' }).click();
  await page.getByRole('menuitemradio', { name: 'Svenska' }).click();
  await bar.getByRole('button', { name: 'Mer', exact: true }).click();
  await expect(bar.getByRole('link', { name: 'Hjälpcenter' })).toBeVisible();
  await bar.getByRole('button', { name: 'Sök' }).click();
  await page.keyboard.press('Escape');
  await expect(bar.getByRole('link', { name: 'Hem' })).toBeVisible();
  await expect(bar.getByRole('link', { name: 'Hjälpcenter' })).toBeHidden();

  // An open search field goes with the wide layout, and must not keep the place of the items.
  await bar.getByRole('button', { name: 'Sök' }).click();
  await page.setViewportSize({ width: 700, height: 900 });
  await expect(bar.getByRole('button', { name: 'Toggle navigation' })).toBeVisible();
  await page.setViewportSize({ width: 1900, height: 700 });
  await expect(bar.getByRole('link', { name: 'Hjälpcenter' })).toBeVisible();

  await bar.getByRole('button', { name: 'Logga ut' }).click();
  await expect(bar).toBeHidden();
  const answer = await page.request.get('/webservices/public/core/user/authenticated');
  expect(answer.status()).toBe(401);
});

test.describe(() => {
  test.use(PHONE);

  test('a phone has shortcuts at its foot, and the menu in a panel', async ({ page }) => {
    await signIn(page, 'classic');
    await openScreen(page, 'blank');
    await page.getByRole('contentinfo').getByRole('link', { name: 'Profile' }).click();
    await expect(page.getByText('Owen Farraday')).toBeVisible();

    const help = page.getByRole('link', { name: 'Help centre' });
    await page.getByRole('button', { name: 'Toggle navigation' }).click();
    await expect(help).toBeVisible();
    await page.getByRole('contentinfo').getByRole('link', { name: 'Profile' }).click();
    await expect(help).toBeHidden();
  });

  test('nothing hides behind the shortcuts of a phone with a notch', async ({
    page,
    browserName,
  }) => {
    test.skip(browserName !== 'chromium', 'No other browser lets a test have a notch.');
    const devTools = await page.context().newCDPSession(page);
    await devTools.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 47, bottom: 34 } });
    await signIn(page, 'classic');
    await openScreen(page, 'profile');

    const expectAboveShortcuts = async (last: Locator) => {
      const edge = (await page.getByRole('contentinfo').boundingBox())!.y;
      const { y, height } = (await last.boundingBox())!;
      expect(Math.floor(y + height)).toBeLessThanOrEqual(edge);
    };
    const lastChoice = page.getByText('No notifications, please');
    await expect(lastChoice).toBeVisible();
    await untilIdle(page);
    await page.evaluate(() => window.scrollTo(0, document.body.scrollHeight));
    await expectAboveShortcuts(lastChoice);

    await page.getByRole('button', { name: 'Toggle navigation' }).click();
    const version = page.getByText('Version: ');
    await version.evaluate((line) => line.scrollIntoView({ block: 'end' }));
    await expectAboveShortcuts(version);
  });
});
