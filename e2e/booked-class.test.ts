/*
 * Books a class by a direct request, then uses the page to open its material and give the place
 * back. At the end the same request is sent again, and succeeds only if deregistering has really
 * freed the place.
 */
import type { RegistrationResult } from '../src/app/catalogue/data/registration/registration.ts';
import { expect, onPhoneAndDesktop, signIn, test } from './support.ts';

onPhoneAndDesktop((screen) => {
  test(`on a ${screen}, somebody reads what a booked class hands out, and gives the place back`, async ({
    page,
  }) => {
    // The document is much to draw for a busy machine.
    test.slow();
    await signIn(page, 'learner');
    const register = '/webservices/zoruzazozirudav/course/3101/3201/101';
    const answer = await page.request.post(register, { form: {} });
    // A status other than APPROVED would leave the learner without a place, and the steps below
    // without a course to open.
    expect(((await answer.json()) as RegistrationResult).status).toBe('APPROVED');

    await page.goto('/ng/#/v2/activities/tag/12');
    const course = page.getByRole('link', { name: 'First aid' });
    await course.click();
    await page.getByRole('button', { name: 'Materials' }).click();
    await page.getByRole('button', { name: 'First aid card' }).click();
    await expect(page.locator('.textLayer').getByText('Look. Is it safe for you?')).toBeVisible();
    await page.getByRole('button', { name: 'Close' }).click();

    await page.getByRole('button', { name: 'Deregister' }).click();
    const dialog = page.getByRole('dialog');
    await expect(dialog).toContainText('Harlen Harbourside');
    await dialog.getByRole('button', { name: 'OK' }).click();
    await expect(dialog).toContainText('You are deregistered.');
    await dialog.getByRole('button', { name: 'OK' }).click();
    // The details have to close by themselves. This also holds the last request back until the
    // page is done with deregistering.
    await expect(page).not.toHaveURL(/readmore/);
    expect((await page.request.post(register, { form: {} })).ok(), 'the place is free').toBe(true);
  });
});
