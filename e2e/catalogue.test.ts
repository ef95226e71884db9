/*
 * Asks for one course of the catalogue and takes another at once, within one visit. The first only
 * changes its button to a waiting state, while the second leads to an activity that must also
 * appear in the learner's own list.
 */
import { expect, onPhoneAndDesktop, signIn, test } from './support.ts';

onPhoneAndDesktop((screen) => {
  test(`on a ${screen}, somebody takes a course from the catalogue, asks for another, and finds the first among theirs`, async ({
    page,
  }) => {
    await signIn(page, 'learner');
    await page.goto('/ng/#/v2/coursecatalog');
    const subject = page.getByRole('link', { name: 'Grow with us' });
    const back = page.getByRole('button', { name: 'Back' });
    // Without exact, any button whose name merely contains these letters would match too.
    const ok = page.getByRole('button', { name: 'OK', exact: true });

    await subject.click();
    await page.getByRole('link', { name: 'Lead your first team' }).click();
    await page.getByRole('button', { name: 'Ask for it' }).click();
    await ok.click();
    const state = page.getByRole('button', { name: 'Waiting for an answer' });
    // The state is told by an attribute, so the button still exists and can be read out.
    await expect(state).toHaveAttribute('aria-disabled', 'true');

    await back.click();
    await page.getByRole('link', { name: 'Mend a heel' }).click();
    await page.getByRole('button', { name: 'Add to my courses' }).click();
    await ok.click();
    await page.getByRole('button', { name: 'Go to the course' }).click();
    // The last number belongs to the new enrolment and isn't known beforehand.
    await expect(page).toHaveURL(/v2\/activities\/readmore\/SEQUENCER\/1015\/\d+/);
    await expect(page.getByRole('heading', { name: 'Mend a heel' })).toBeVisible();

    await page.goto('/ng/#/v2/activities/tag/14');
    await expect(page.getByRole('link', { name: 'Mend a heel' })).toBeVisible();
  });
});
