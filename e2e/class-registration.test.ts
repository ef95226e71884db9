/*
 * Registers people for classes, from the form up to the receipt, both for oneself and for
 * colleagues. The tests for colleagues pick people, look at who gets a seat, and confirm. Each
 * person's registration is a request of its own, so some can succeed while others fail. The last
 * two tests hold back or cut off these requests, to see what the page says when it doesn't know
 * the outcome.
 */
import {
  expect,
  onPhoneAndDesktop,
  openScreen,
  signIn,
  test,
  untilNoticesAreThere,
} from './support.ts';

onPhoneAndDesktop((screen) => {
  // The tag is set on the desktop only. An empty list means no tag.
  const tag = screen === 'desktop' ? '@empty' : [];
  test(
    `on a ${screen}, somebody registers for a class that wants to know a lot`,
    { tag },
    async ({ page }) => {
      await signIn(page, 'learner');
      await openScreen(page, 'v2/coursecatalog/readmore/ZORUZAZOZIRUDAV_COURSE/3002');
      await page.getByRole('button', { name: 'Register', exact: true }).click();

      const next = page.getByRole('button', { name: 'Next' });
      await page.getByRole('radio', { name: 'Yes' }).check();
      await page.getByRole('checkbox', { name: 'Soup' }).check();
      // The ampersand has a meaning of its own in form data, so the answer must be encoded to get
      // through.
      await page.getByLabel('Your size of safety shoes').fill('39 & a half');
      await next.click();
      const sentByJobcenter = page.getByRole('radio', { name: 'Ja' }).first();
      await expect(sentByJobcenter).toBeVisible();
      // A single Tab has to lead to the first question, so the focus must not stay behind on the
      // step before.
      await page.keyboard.press('Tab');
      await expect(sentByJobcenter).toBeFocused();
      await page.getByRole('radio', { name: 'Nej' }).first().check();
      await page.getByLabel('Which school have you finished?').selectOption('University');
      // The second click would register, before anything is confirmed.
      await next.dblclick();
      await expect(page.getByText('Harlen warehouse')).toBeVisible();
      await page.getByRole('button', { name: 'Confirm', exact: true }).click();

      await expect(page.getByRole('heading', { name: 'Receipt' })).toBeVisible();
      await expect(page.getByText('Your manager has to agree first.')).toBeVisible();
      await page.getByRole('button', { name: 'Go to the course' }).click();
      await expect(page.getByRole('heading', { name: 'Drive a forklift' })).toBeVisible();
      await expect(page).toHaveURL(/ZORUZAZOZIRUDAV_COURSE_CLASS/);
      // One step back has to skip the form and the receipt and reach the catalogue, where the
      // registration now takes the place of the button.
      await page.goBack();
      await expect(page).toHaveURL(/v2\/coursecatalog\/readmore/);
      await expect(page.getByText('Your registration')).toBeVisible();
      await expect(page.getByRole('button', { name: 'Register', exact: true })).toBeHidden();
    },
  );

  test(`on a ${screen}, somebody registers three colleagues, of whom the second may not come`, async ({
    page,
  }) => {
    await signIn(page, 'learner');
    await openScreen(page, 'v2/coursecatalog/readmore/ZORUZAZOZIRUDAV_COURSE/3003');
    await page.getByRole('button', { name: 'Register colleagues' }).click();

    await page.getByLabel('E-mail').fill('harlen');
    await page.keyboard.press('Enter');
    // The order counts: the first two get the seats, and the third goes on the waiting list.
    for (const name of ['Ben Thackeray', 'Tomas Bergqvist', 'Chloe Everard']) {
      await page.getByRole('button', { name: `Add ${name}` }).click();
    }
    await expect(page.getByText('There are no more seats.')).toBeVisible();
    await page.getByRole('button', { name: 'Add (3)' }).click();
    // Finds the people under a given heading. Compared with an array, the list must have just
    // these entries in this order, so a name too many fails as well.
    const list = (name: string) =>
      page
        .locator('vl-participant-list', { has: page.getByRole('heading', { name, exact: true }) })
        .getByRole('listitem');
    await expect(list('Get a seat')).toHaveText([/Ben Thackeray/, /Tomas Bergqvist/]);
    await expect(list('Go on the waiting list')).toHaveText([/Chloe Everard/]);
    // The button is found by its place in the panel, last of all, and not by its name. The same
    // locator therefore serves each step.
    const next = page.locator('floating-action-panel').getByRole('button').last();
    await next.click();
    await expect(page.getByText('Harlen Harbourside')).toBeVisible();
    await next.click();

    await expect(page.getByRole('heading', { name: 'Receipt' })).toBeVisible();
    await expect(list('Registered')).toHaveText([/Ben Thackeray/]);
    // Chloe was meant for the waiting list, yet ends up here as well, behind Tomas who was
    // refused.
    await expect(list('Not registered')).toHaveText([/Tomas Bergqvist/, /Chloe Everard/]);
    await expect(page.getByText('Tomas Bergqvist: has to pass first')).toBeVisible();
  });
});

test('whoever registers colleagues gets the receipt also when the line goes meanwhile', async ({
  page,
}) => {
  await signIn(page, 'learner');
  await openScreen(page, 'v2/coursecatalog/readmore/ZORUZAZOZIRUDAV_COURSE/3003');
  await page.getByRole('button', { name: 'Register colleagues' }).click();
  await page.getByLabel('E-mail').fill('harlen');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Add Ben Thackeray' }).click();
  await page.getByRole('button', { name: 'Add Chloe Everard' }).click();
  const next = page.locator('floating-action-panel').getByRole('button').last();
  await next.click();
  await next.click();
  // The first registration goes through, and the network is cut before the second is sent on. Ben
  // is therefore registered, while nobody can tell about Chloe, who has to be listed as perhaps
  // registered.
  let isFirst = true;
  await page.route(/\/course\/3103\/\d+\/\d+$/, async (route) => {
    if (!isFirst) await page.context().setOffline(true);
    isFirst = false;
    await route.continue();
  });
  await expect(page.getByText('Harlen Harbourside')).toBeVisible();
  await next.click();

  await expect(page.getByRole('heading', { name: 'Receipt' })).toBeVisible();
  const perhaps = page.locator('vl-participant-list', { hasText: 'Perhaps registered' });
  await expect(perhaps.getByRole('listitem')).toHaveText([/Chloe Everard/]);
  await expect(page.getByRole('button', { name: 'Go to the course' })).toBeVisible();
});

test('a registration waits for the line, and whoever wants to leave meanwhile is asked', async ({
  page,
  context,
}) => {
  await signIn(page, 'learner');
  await openScreen(page, 'v2/coursecatalog/readmore/ZORUZAZOZIRUDAV_COURSE/3001');
  await page.getByRole('button', { name: 'Register', exact: true }).click();
  let answer = (): void => undefined;
  // The promise runs its function at once, so answer is already the real one when the route is
  // set. Until it is called, each matching request stays open.
  const isAnswered = new Promise<void>((resolve) => (answer = resolve));
  await page.route(/\/course\/3101\/\d+\/\d+$/, async (route) => {
    await isAnswered;
    await route.continue();
  });
  const confirm = page.getByRole('button', { name: 'Confirm', exact: true });
  await expect(confirm).toBeEnabled();
  // Going offline too early would leave the page without the texts of the notices it is about to
  // show.
  await untilNoticesAreThere(page);
  await context.setOffline(true);
  await confirm.click();
  await expect(page.getByText('The server has not answered yet.')).toBeVisible();
  // The wait is set up before the network returns, as the request may follow immediately.
  const request = page.waitForRequest(/\/course\/3101\/\d+\/\d+$/);
  await context.setOffline(false);
  await request;
  // The request is on its way but held by the route, which is the moment when leaving has to be
  // questioned.
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Stay here' })).toBeVisible();
  answer();
  await expect(page.getByRole('heading', { name: 'Receipt' })).toBeVisible();
  // The question has become pointless with the answer and has to close without a click.
  await expect(page.getByRole('dialog')).toBeHidden();
});
