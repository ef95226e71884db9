import { expect, signIn, test } from './support.ts';

test('a user signs in with name and password', async ({ page }) => {
  await signIn(page, 'learner');
  const answer = await page.request.get('/webservices/public/core/user/authenticated');
  expect(await answer.json()).toMatchObject({ username: 'learner' });
});
