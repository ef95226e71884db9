/*
 * Searches, opens a hit and goes back, in either front end, and checks that the hits and the typed
 * words are still there. The function below is called once for a phone and once for a desktop, so
 * each test exists twice, told apart by the screen in its title. Signing in loads no page, which
 * is why a screen is opened next.
 */
import { expect, onPhoneAndDesktop, openScreen, signIn, test } from './support.ts';

onPhoneAndDesktop((screen) => {
  test(`a learner searches on a ${screen}, opens a hit, and comes back to the others`, async ({
    page,
  }) => {
    await signIn(page, 'learner');
    await openScreen(page, 'v2/news');
    await page.getByRole('button', { name: 'Search' }).click();
    const news = page.getByRole('button', { name: 'News', exact: true });
    // The search was opened from the news, so it begins with that kind chosen.
    await expect(news).toHaveAttribute('aria-pressed', 'true');

    await page.getByRole('searchbox').fill('winter boots');
    await page.getByRole('searchbox').press('Enter');
    const hit = page.getByRole('link', { name: 'The winter boots are here' });
    await hit.click();
    await expect(page.getByText('the lining does the talking')).toBeVisible();
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(hit).toBeVisible();
    await expect(page.getByRole('searchbox')).toHaveValue('winter boots');
  });

  test(`the search of front end 1 keeps its hits and its address on a ${screen}`, async ({
    page,
  }) => {
    await signIn(page, 'classic');
    await openScreen(page, 'search/all');
    const main = page.getByRole('main');
    const field = main.getByRole('searchbox');
    await expect(field).toBeFocused();
    await field.fill('coffee afterwards?');
    await main.getByRole('button', { name: 'News' }).click();
    const hit = main.getByRole('link', { name: 'Sunday run along the harbour' });
    // The space becomes %20 and the question mark %3F. Waiting for this address also keeps the
    // reload from coming before the app has written it.
    await expect(page).toHaveURL(/coffee%20afterwards%3F$/);
    await page.reload();
    await expect(field).toHaveValue('coffee afterwards?');
    await hit.click();
    await expect(page.getByText('There is always coffee afterwards.')).toBeVisible();
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(hit).toBeVisible();
    await expect(field).toHaveValue('coffee afterwards?');
  });
});
