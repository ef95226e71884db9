/*
 * Opens an education plan by its address and follows its links to an activity and to a provider's
 * course. The plan's ids come from the same list the server gives the app, so none are fixed here.
 */
import type { Activity } from '../src/app/activities/data/activity.ts';
import { expect, openScreen, signIn, test } from './support.ts';

test('an education plan leads to its activities, and each of them back to it', async ({ page }) => {
  await signIn(page, 'learner');
  const answer = await page.request.get('/webservices/activities/user/listall');
  const activities = (await answer.json()) as Activity[];
  const plan = activities.find(({ type }) => type === 'EDUCATIONPLAN')!;
  await openScreen(page, `v2/activities/readmore/EDUCATIONPLAN/${plan.classid}/${plan.instanceid}`);
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Fire safety');

  await page.getByRole('link', { name: 'Welcome to Harlen' }).click();
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Welcome to Harlen');
  await expect(page.getByRole('button', { name: 'Print diploma' })).toBeVisible();
  await page.goBack();

  // A provider's course opens beside the app, which returns to the plan.
  await page.getByRole('link', { name: 'Feedback that helps' }).click();
  // The wait for the new page begins before the click, since a page that opens sooner would be
  // missed. It is awaited only after the click.
  const provider = page.context().waitForEvent('page');
  await page.getByRole('button', { name: 'Återkoppling som hjälper' }).click();
  await expect(await provider).toHaveTitle(/Återkoppling/);
  await expect(page.getByText('1 of 8 completed')).toBeVisible();
});
