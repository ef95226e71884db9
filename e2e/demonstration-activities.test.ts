/*
 * Tests the activities of the demonstration server by requests alone, without opening a page. The
 * learner is signed in before each test, and the request context keeps the session for the calls
 * that follow. The tests read the activities, change something and read them again, as the objects
 * at hand don't follow the server.
 */
import type { APIRequestContext } from '@playwright/test';
import type { Activity } from '../src/app/activities/data/activity.ts';
import { expect, test } from './support.ts';

/** By their titles: those of one person. */
async function activitiesOf(request: APIRequestContext): Promise<Record<string, Activity>> {
  const answer = await request.get('/webservices/activities/user/listall');
  const list = (await answer.json()) as Activity[];
  // Of two activities with one title the later would win, so the titles looked up here have to be
  // unique.
  return Object.fromEntries(list.map((activity) => [activity.title, activity]));
}

test.beforeEach(async ({ request }) => {
  const form = { username: 'learner', password: 'velmora' };
  await request.post('/webservices/core/user/login', { form });
});

test('work on a course counts in the portfolio, the education plan and for what it unlocks', async ({
  request,
}) => {
  const before = await activitiesOf(request);
  // The state before is checked too, so that what is found afterwards can be put down to the work
  // in between.
  expect(before['Fire safety']).toMatchObject({ status: 'IN_PROGRESS', passed: false });
  expect(before['Open and close the shop']?.open).toBe(false);

  const work = `/demonstration/advance/${before['Fire safety']!.instanceid}/100`;
  expect((await request.post(work)).ok()).toBe(true);

  const after = await activitiesOf(request);
  expect(after['Fire safety']).toMatchObject({ status: 'PASSED', passed: true });
  expect(after['Open and close the shop']?.open).toBe(true);
  const plan = 'Your first weeks';
  // Compares with the value before, so the test doesn't depend on how much one course weighs in
  // the plan.
  expect(after[plan]!.progress).toBeGreaterThan(before[plan]!.progress!);
  const portfolio = await request.get('/webservices/activities/user/portfolio/tag/12');
  // For an array, toMatchObject also compares the length: the portfolio must hold this course and
  // nothing else.
  expect(await portfolio.json()).toMatchObject([{ title: 'Fire safety' }]);
  const start = await request.get('/webservices/activities/billboard');
  const { items } = (await start.json()) as { items: Activity[] };
  expect(items.map(({ title }) => title)).toEqual([
    'The till, step by step',
    'Your first weeks',
    expect.stringContaining('Refunds'),
  ]);
});

test('what has expired counts again once it is renewed and passed', async ({ request }) => {
  for (const title of ['Lift without hurting your back', 'Shoes and feet, fresh every year']) {
    const { expiryHolder } = (await activitiesOf(request))[title]!;
    expect(expiryHolder, title).toMatchObject({ restartEnabled: true });
    // A restart goes by the id of the cycle, whereas advancing the work further down goes by the
    // id of the instance.
    await request.get(`/webservices/recurrenttraining/restart/${expiryHolder!.cycleuserid}`);

    const renewed = (await activitiesOf(request))[title]!;
    expect(renewed, title).toMatchObject({ status: 'NOT_STARTED', progress: 0 });
    expect(renewed.expiryHolder, title).toMatchObject({ restartEnabled: false });
  }
  // Read again after the restart, and not taken from the activity as it was before.
  const { instanceid } = (await activitiesOf(request))['Lift without hurting your back']!;
  await request.post(`/demonstration/advance/${instanceid}/100`);
  const { status, expiryHolder } = (await activitiesOf(request))['Lift without hurting your back']!;
  expect(status).toBe('PASSED');
  // The new term begins with passing, hence the full 365 days.
  expect(expiryHolder).toMatchObject({ status: 'UNDEFINED', daysLeft: 365 });
});

test("nobody reaches another person's activities", async ({ request }) => {
  // Taken while the learner is signed in. The next login changes the session of the same request
  // context, so the id then belongs to somebody else.
  const own = (await activitiesOf(request))['Fire safety']!.instanceid!;
  const form = { username: 'classic', password: 'velmora' };
  await request.post('/webservices/core/user/login', { form });
  const address = `/webservices/activities/activity/SEQUENCER/1002/${own}`;
  // Reading and changing are both answered with 404, and not with a refusal that would confirm
  // that the activity exists.
  expect((await request.get(address)).status()).toBe(404);
  expect((await request.post(`/demonstration/advance/${own}/100`)).status()).toBe(404);
});
