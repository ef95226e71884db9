/*
 * Tests by requests how the demonstration server handles the catalogue: taking and returning an
 * offer, booking a class until it is full, and answering the questions a booking asks. Most
 * answers are read through get, which insists on success, while expected refusals are read from
 * the raw response. Seats and lists are fetched again after each change, and the order of the
 * bookings decides who gets a seat.
 */
import type { APIRequestContext } from '@playwright/test';
import type { Activity, CatalogueEntry } from '../src/app/activities/data/activity.ts';
import type { ClassroomModule } from '../src/app/catalogue/data/classroom/classroom.ts';
import type {
  RegistrationDetails,
  RegistrationResult,
} from '../src/app/catalogue/data/registration/registration.ts';
import type { SearchResult } from '../src/app/social/search/search-result.ts';
import { expect, test } from './support.ts';

const CLASSROOM = 'zoruzazozirudav';

/**
 * The type is taken on trust and not checked, so the expectations of the tests are what verifies
 * the shape.
 */
async function get<T>(request: APIRequestContext, path: string): Promise<T> {
  const answer = await request.get(`/webservices/${path}`);
  expect(answer.ok(), path).toBe(true);
  return (await answer.json()) as T;
}

/**
 * Gives a pair: free seats first, then free places on the waiting list.
 */
async function seatsOf(request: APIRequestContext, id: number): Promise<number[]> {
  const path = `${CLASSROOM}/course/registrationdetails/${id}`;
  const { seatsLeft, seatsLeftWaitingList } = await get<RegistrationDetails>(request, path);
  return [seatsLeft!, seatsLeftWaitingList!];
}

test.beforeEach(async ({ request }) => {
  const form = { username: 'learner', password: 'velmora' };
  await request.post('/webservices/core/user/login', { form });
});

test('what somebody takes from the catalogue is among their activities until they give it back', async ({
  request,
}) => {
  const titles = async () =>
    (await get<Activity[]>(request, 'activities/user/listall')).map(({ title }) => title);
  // Found once: as the offer, and then as the course.
  const hits = async () =>
    (await get<SearchResult[]>(request, 'activities/search/query?query=mend+a+heel')).map(
      ({ type }) => type,
    );
  const entry = 'catalogue/activity/6002';
  // The whole list is compared, so one hit is wanted and no more. Its type turns from CATALOGUE
  // into SEQUENCER once the offer is taken.
  expect(await hits()).toEqual(['CATALOGUE']);
  expect(await get(request, entry)).toMatchObject({ approval: 'USER', approved: 'UNDEFINED' });

  const taken = await get<CatalogueEntry>(request, `${entry}/register`);
  expect(taken).toMatchObject({ approved: 'APPROVED', wrappedClassid: 1015 });
  expect(await titles()).toContain('Mend a heel');
  expect(await hits()).toEqual(['SEQUENCER']);

  // Giving back goes by the instance that registering created, not by the 6002 of the entry.
  await request.post(`/webservices/catalogue/removeactivity/${taken.instanceid}`);
  expect(await titles()).not.toContain('Mend a heel');
  expect(await get(request, entry)).toMatchObject({ approved: 'UNDEFINED', instanceid: -1 });

  // This offer needs somebody's consent, so it stays PENDING, and the instance -1 means that there
  // is no course to open yet.
  const asked = await get(request, 'catalogue/activity/6004/register');
  expect(asked).toMatchObject({ approved: 'PENDING', approvedBy: '', wrappedInstanceid: -1 });
});

test('a class fills up, then its waiting list, and whoever leaves makes room', async ({
  request,
}) => {
  // Returns the bare response, so that a refusal can be examined, too; resultOf reads the
  // registration from it.
  const register = (person: number) =>
    request.post(`/webservices/${CLASSROOM}/course/3103/3203/${person}`, { form: {} });
  const resultOf = async (person: number) =>
    (await (await register(person)).json()) as RegistrationResult;

  expect(await seatsOf(request, 3103)).toEqual([2, 1]);
  const own = await resultOf(101);
  expect(own.status).toBe('APPROVED');
  // The newcomer hasn't passed what the course asks for.
  const refusal = await register(104);
  // The refusal must not use up a seat: 101 has taken one of the two, and 119 still has to get the
  // other below.
  expect(refusal.status()).toBe(409);
  expect(await refusal.json()).toMatchObject({
    localizedMessage: expect.stringContaining('Tomas Bergqvist'),
  });
  expect((await resultOf(119)).status).toBe('APPROVED');
  expect((await resultOf(120)).status).toBe('WAITING');
  // Two seats went to 101 and 119, and the one waiting place to 120. The next person, 121,
  // therefore finds nothing left and is refused.
  expect(await seatsOf(request, 3103)).toEqual([0, 0]);
  expect((await register(121)).status()).toBe(409);

  // The registration of the first person leads to their modules, and the session of the first
  // module to the registration that is given up below.
  const path = `${CLASSROOM}/course/3103/${own.registrationid}/modules`;
  const [module] = await get<ClassroomModule[]>(request, path);
  const address = `/webservices/${CLASSROOM}/course/session/${module!.session.registrationId}`;
  // The app says that this is JSON, and sends nothing.
  const headers = { 'content-type': 'application/json' };
  expect((await request.post(address, { headers, data: '' })).ok()).toBe(true);
  // The seat went to the one who waited.
  expect(await seatsOf(request, 3103)).toEqual([0, 1]);
  // Whoever has left has no modules under the old registration any more.
  expect(await get(request, path)).toEqual([]);
});

test('a class with questions and a grant wants its answers', async ({ request }) => {
  const address = `/webservices/${CLASSROOM}/course/3102/3202/101`;
  // Each answer is JSON of its own under a repeated key. It has to be encoded: the '&' in '39 & a
  // half' becomes %26, and would otherwise end the field in the middle of the text.
  const answers = [
    { questionid: 1, choiceid: 2 },
    { questionid: 3, answertext: '39 & a half' },
  ].map((answer) => `participantanswer=${encodeURIComponent(JSON.stringify(answer))}`);
  const forGrant = [
    { key: 'sent', value: 'no' },
    { key: 'school', value: 'basic' },
  ].map((answer) => `answer=${encodeURIComponent(JSON.stringify(answer))}`);
  // The body is a finished string, so its type has to be named here.
  const headers = { 'content-type': 'application/x-www-form-urlencoded;charset=utf-8' };
  const post = (data: string) => request.post(address, { headers, data });

  // First the answers for the grant are missing, then that to question 3. Either gap is a
  // conflict, and the complete set is accepted in the end.
  expect((await post(answers.join('&'))).status()).toBe(409);
  expect((await post([answers[0], ...forGrant].join('&'))).status()).toBe(409);
  const registered = await post([...answers, ...forGrant].join('&'));
  expect(await registered.json()).toMatchObject({ status: 'REQUESTED' });
  // The booking shows among the activities at once, but as IN_REVIEW, since it is so far just
  // requested.
  const booked = (await get<Activity[]>(request, 'activities/user/listall')).find(
    ({ classid }) => classid === 3102,
  );
  expect(booked).toMatchObject({ type: 'ZORUZAZOZIRUDAV_COURSE_CLASS', status: 'IN_REVIEW' });
});
