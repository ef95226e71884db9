/*
 * Walks a learner from the start page into a course and back, on each screen that
 * onPhoneAndDesktop hands over. While the details are open, the test completes the course by a
 * request of its own, so the list left behind still shows the old state. It must come back at the
 * same scroll position, and show the pass after being pulled down.
 */
import { expect, onPhoneAndDesktop, signIn, test } from './support.ts';

onPhoneAndDesktop((screen) => {
  test(`a learner finds a course on a ${screen}, reads its details, and finds it passed later`, async ({
    page,
  }) => {
    await signIn(page, 'learner');
    await page.goto('/ng/');

    const heading = page.getByRole('heading', { name: 'Safe at work' });
    const row = page.locator('vl-contentelement-container').filter({ has: heading });
    await heading.scrollIntoViewIfNeeded();
    const course = row.getByRole('link', { name: 'Personal data in everyday work' });
    await course.scrollIntoViewIfNeeded();
    const position = await page.evaluate(() => scrollY);
    const passed = course.getByRole('img', { name: 'Passed' });
    await expect(passed).toBeHidden();
    await course.click();
    await expect(
      page.getByRole('heading', { name: 'Personal data in everyday work' }),
    ).toBeVisible();

    // The last part of the details address is the enrolment that the demonstration request needs.
    const enrolment = page.url().split('/').at(-1);
    const answer = await page.request.post(`/demonstration/advance/${enrolment}/100`);
    expect(answer.ok()).toBe(true);
    await page.getByRole('button', { name: 'Back' }).click();
    await expect(course).toBeInViewport();
    await expect.poll(() => page.evaluate(() => scrollY)).toBe(position);

    await page.evaluate(() => scrollTo(0, 0));
    // The pull starts at the very top, hence the scroll to 0 before it.
    await page.mouse.move(195, 200);
    await page.mouse.down();
    await page.mouse.move(195, 320, { steps: 5 });
    await page.mouse.up();
    await expect(passed).toBeVisible();
  });
});
