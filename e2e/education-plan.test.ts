import { expect, signIn, test } from './support.ts';

test('a learner finds back to the step, and sees there what was done meanwhile', async ({
  page,
}) => {
  await signIn(page, 'classic');
  await page.goto('/ng/#/mycourses/educationplan/2001');
  const sell = page.locator('details', { hasText: 'Sell' });
  await sell.locator('summary').click();
  await sell.getByRole('button', { name: 'Feedback that helps' }).click();
  await expect(page).toHaveURL(/readmore\/PERCIPIO\/4001/);

  const all = await page.request.get('/webservices/activities/user/listall');
  const list = (await all.json()) as { title: string; instanceid: number }[];
  const till = list.find(({ title }) => title === 'The till, step by step')!;
  await page.request.post(`/demonstration/advance/${till.instanceid}/100`);

  await page.goBack();
  await expect(sell).toHaveAttribute('open');
  const course = sell.locator('vl-plan-activity', { hasText: 'The till, step by step' });
  await expect(course).toContainText('Completed: 100.0%');
  await expect(course.locator('.vl-status-passed')).toBeVisible();
});
