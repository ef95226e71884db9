import { expect, onPhoneAndDesktop, openScreen, signIn, test } from './support.ts';

// Files and their reader are much to load for a busy machine.
test.slow();

onPhoneAndDesktop((screen) => {
  test(`on a ${screen}, a reader finds a file by folder and tag, agrees to its terms, and has it`, async ({
    page,
  }) => {
    await signIn(page, 'learner');
    await openScreen(page, 'v2/filesharing');
    await page.getByRole('button', { name: 'For keyholders' }).click();
    await expect(page.getByRole('heading', { name: 'For keyholders' })).toBeVisible();

    const file = page.getByRole('button', { name: 'Keys and alarm' });
    await file.click();
    await page.getByRole('button', { name: 'Cancel' }).click();
    await file.click();
    const download = page.context().waitForEvent('page');
    await page.getByRole('button', { name: 'Download' }).click();
    await download;

    // Nobody is asked again, wherever the file shows.
    await page.getByRole('button', { name: 'Safety', exact: true }).click();
    await expect(page.getByRole('heading', { name: 'Safety' })).toBeVisible();
    await page.getByRole('button', { name: 'Tiles' }).click();
    // Right after the first press, another one counts as a double click.
    await expect(async () => {
      const again = page.context().waitForEvent('page', { timeout: 2_000 });
      await Promise.all([again, page.getByRole('link', { name: 'Keys and alarm' }).click()]);
    }).toPass();
  });
});

test('a document opens in the reader, and closes to where it was found', async ({ page }) => {
  await signIn(page, 'learner');
  await openScreen(page, 'v2/filesharing/11');
  await page.getByRole('button', { name: 'First aid, on a card' }).click();
  await expect(page.locator('.textLayer').getByText('Call 112.')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('heading', { name: 'Safety' })).toBeVisible();

  // Front end 1 leaves the reader for the files.
  await openScreen(page, 'viewdesktoppdfbyfileid/7005/filesharing');
  await expect(page.locator('.textLayer').getByText('Call 112.')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('heading', { name: 'Files', exact: true })).toBeVisible();
});
