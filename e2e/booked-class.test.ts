import type { RegistrationResult } from '../src/app/catalogue/data/registration/registration.ts';
import { expect, signIn, test } from './support.ts';

for (const [screen, width, height] of [
  ['phone', 390, 844],
  ['desktop', 1280, 800],
] as const) {
  test(`on a ${screen}, somebody reads what a booked class hands out, and gives the place back`, async ({
    page,
  }) => {
    // The document is much to draw for a busy machine.
    test.slow();
    await page.setViewportSize({ width, height });
    await signIn(page, 'learner');
    const register = '/webservices/zoruzazozirudav/course/3101/3201/101';
    const answer = await page.request.post(register, { form: {} });
    expect(((await answer.json()) as RegistrationResult).status).toBe('APPROVED');

    await page.goto('/ng/#/v2/activities/tag/12');
    await page.getByRole('button', { name: 'Accept and close' }).click();
    const course = page.getByRole('link', { name: 'First aid' });
    await course.click();
    await page.getByRole('button', { name: 'Materials' }).click();
    await page.getByRole('button', { name: 'First aid card' }).click();
    await expect(page.locator('.textLayer').getByText('Look. Is it safe for you?')).toBeVisible();
    await page.keyboard.press('Escape');

    await page.getByRole('button', { name: 'Deregister' }).click();
    const dialog = page.getByRole('dialog');
    await expect(dialog).toContainText('Harlen Harbourside');
    await dialog.getByRole('button', { name: 'OK' }).click();
    await expect(dialog).toContainText('You are deregistered.');
    await dialog.getByRole('button', { name: 'OK' }).click();
    await expect(page).not.toHaveURL(/readmore/);
    expect((await page.request.post(register, { form: {} })).ok(), 'the place is free').toBe(true);
  });
}
