/*
 * Plays the quiz games over HTTP requests that are injected into a Fastify server, so no port is
 * opened. Each test signs in as people of its own and then starts rounds, sends answers and reads
 * back the points. The server is shared and scores last from one request to the next, so the steps
 * within a test build on each other and their order matters.
 */
import cookie from '@fastify/cookie';
import formbody from '@fastify/formbody';
import fastify from 'fastify';
import { beforeAll, expect, it } from 'vitest';
import type { ChallengeUserMapping } from '../../src/app/core/events/game-events.ts';
import type {
  ChallengeParticipant,
  GamificationElement,
  GamificationGameData,
  GamificationHiscoreData,
} from '../../src/app/gamification/engine/game-data.ts';
import { findPerson } from '../company/people.ts';
import { addArea } from '../core/area.ts';
import { startSession } from '../core/sessions.ts';
import { QUIZ } from '../course/quiz.ts';
import { game } from './game.area.ts';

const server = fastify();

beforeAll(async () => {
  await server.register(cookie);
  await server.register(formbody);
  // The cookie and form plugins come first, because the routes need both: one for the session, the
  // other to read posted forms.
  addArea(server, game);
  // A way in for the tests alone: it starts a session for the named person without any password.
  server.get<{ Params: { name: string } }>('/sign-in/:name', ({ params }, reply) => {
    startSession(reply, findPerson(params.name)!);
    return reply.send('');
  });
});

type Form = Record<string, string | number | boolean | undefined>;

/** Somebody who asks the server as the app does. */
async function signIn(name: string) {
  const [session] = (await server.inject(`/sign-in/${name}`)).cookies;
  const cookies = { [session!.name]: session!.value };
  const ask = async <T>(path: string, form?: Form | object[]): Promise<T> => {
    // A plain object is sent as a form, an array as JSON, and without either the request is a GET.
    const isForm = form && !Array.isArray(form);
    // Without this filter, String would turn a missing challengeuserid into the text "undefined"
    // and send it along.
    const values = Object.entries(form ?? {}).filter(([, value]) => value !== undefined);
    const answer = await server.inject({
      method: form ? 'POST' : 'GET',
      url: `/webservices/gamification/${path}`,
      cookies,
      ...(isForm && { headers: { 'content-type': 'application/x-www-form-urlencoded' } }),
      payload: isForm
        ? new URLSearchParams(values.map(([key, value]) => [key, String(value)])).toString()
        : form,
    });
    // The status becomes the message, so a test can expect a refusal with toThrow('404').
    if (answer.statusCode !== 200) throw new Error(String(answer.statusCode));
    // Some answers have no body, and parsing an empty one as JSON would throw.
    return (answer.body ? answer.json() : undefined) as T;
  };
  const start = (item: number, part?: number) =>
    ask<GamificationGameData>(`start/-1/${item}${part ? `?challengeuserid=${part}` : ''}`);
  // Picks the first choice whose correctness matches the flag, so that the two never contradict
  // each other. Each answer takes 4000 milliseconds, on which the time in the challenge's ranking
  // rests.
  const answer = (
    { resultid }: GamificationGameData,
    { elementid, choices }: GamificationElement,
    correct: boolean,
    challengeuserid?: number,
  ) =>
    ask('answer/boolean', {
      resultid,
      elementid,
      correct,
      answers: choices.find((choice) => choice.correct === correct)!.choiceid,
      preview: false,
      challengeuserid,
      timespentmilliseconds: 4000,
    });
  return { ask, start, answer };
}

it('counts each question once, until the game is won', async () => {
  const { ask, start, answer } = await signIn('learner');
  const first = await start(QUIZ.feet);
  expect(first).toMatchObject({ initialRewards: 0, trainingMode: false, status: 'OPEN' });
  const [one, two, ...others] = first.elements;
  await answer(first, one!, true);
  // The same right answer again must not bring a second point.
  await answer(first, one!, true);
  await answer(first, two!, false);
  const second = await start(QUIZ.feet);
  expect(second.initialRewards).toBe(1);
  // The question that was answered wrongly comes back, and as the first one.
  expect(second.elements[0]).toEqual(two);

  // Four more right answers make 5 points, still short of the goal of 8.
  for (const element of [two!, ...others]) await answer(first, element, true);
  const { elements } = await start(QUIZ.feet);
  // A new round brings five other questions, but only three points are left to win: 5 + 3 = 8, and
  // the last two answers add nothing.
  for (const element of elements) await answer(first, element, true);
  expect(await start(QUIZ.feet)).toMatchObject({ initialRewards: 8, trainingMode: true });

  const { users } = await ask<GamificationHiscoreData>(`highscore/-1/${QUIZ.feet}?preview=false`);
  expect(users.filter(({ highlight }) => highlight)).toMatchObject([
    { firstname: 'Maya', points: 8, levelTitle: 'In running shoes' },
  ]);
});

it('takes the answers of a level together, and none when one is wrong in itself', async () => {
  const { ask, start } = await signIn('classic');
  const { resultid, elements } = await start(QUIZ.shop);
  // Here the choice is wrapped in a list of ids, unlike in the single answer above, and the time
  // may be null.
  const answers = elements.map(({ elementid, choices }) => ({
    resultid,
    elementid,
    correct: true,
    answers: { choiceids: [choices.find(({ correct }) => correct)!.choiceid] },
    preview: false,
    timespentmilliseconds: null,
  }));
  // When time runs out nothing is chosen. That is a valid wrong answer, which costs its point but
  // does not spoil the others.
  const timeUp = { ...answers[0]!, correct: false, answers: { choiceids: [] } };

  const pointsAfter = async (posted: object[]) => {
    // A refused post is swallowed, as what matters is the points afterwards.
    await ask('answer/array', posted).catch(() => undefined);
    return (await start(QUIZ.shop)).initialRewards;
  };
  // The second answer names the right choice but calls itself wrong. The first one is fine, yet it
  // must not count either.
  expect(await pointsAfter([answers[0]!, { ...answers[1]!, correct: false }])).toBe(0);
  // A preview leaves no points, even though each answer is right. Both checks for 0 have to come
  // before the post that does count.
  expect(await pointsAfter(answers.map((answer) => ({ ...answer, preview: true })))).toBe(0);
  expect(await pointsAfter([timeUp, answers[1]!, answers[2]!])).toBe(2);
});

it('lets colleagues play for points that count in their challenge only', async () => {
  const owner = await signIn('manager');
  // The owner may have points already, so they are kept to compare with at the end.
  const { initialRewards, sessionId } = await owner.start(QUIZ.feet);
  const plan = { title: 'To two', maxPoints: 2, startDate: 0, rejectUsersInHours: 0 };
  const tomorrow = Date.now() + 86_400_000;
  const save = (endDate: number) =>
    owner.ask<ChallengeUserMapping[]>('challenge', { ...plan, endDate, sessionId });
  // An end of -1 lies before the start of 0, which is refused.
  await expect(save(-1)).rejects.toThrow('400');
  const { challenge } = (await save(tomorrow)).find((one) => one.challenge.title === plan.title)!;

  const address = `challenge/${challenge.id}`;
  const invited = findPerson('facilitator')!;
  const form = { componentid: 1020, sendNotifications: true, ids: invited.id };
  // The owner takes part at once, without an invitation to accept.
  expect(await owner.ask<ChallengeParticipant[]>(`${address}/participants`, form)).toMatchObject([
    { name: 'Priya Raman', status: 'ACCEPTED' },
    { name: 'Noor Haddad', status: 'PENDING' },
  ]);

  const player = await signIn('facilitator');
  // To anyone but the owner, the challenge looks as if it were not there.
  await expect(player.ask(`${address}/delete`, {})).rejects.toThrow('404');
  const [part] = (await player.start(QUIZ.feet)).challenges;
  // Loaded once and played twice: the questions are still open the second time, because nothing
  // counts before the invitation is accepted.
  const data = await player.start(QUIZ.feet, part!.id);
  const play = async () => {
    for (const element of data.elements) await player.answer(data, element, true, part!.id);
    return (await player.start(QUIZ.feet, part!.id)).initialRewards;
  };
  expect(await play()).toBe(0);
  await player.ask(`userchallenges/${part!.id}/status`, { status: 'ACCEPTED' });
  // The challenge ends at 2 points, however many more right answers follow.
  expect(await play()).toBe(2);
  // Neither player's own result in the game has moved.
  expect((await player.start(QUIZ.feet)).initialRewards).toBe(0);
  expect((await owner.start(QUIZ.feet)).initialRewards).toBe(initialRewards);

  const ranking = `highscore/-1/${QUIZ.feet}?preview=false&challengeuserid=${part!.id}`;
  // 8000 is two answers of 4000 each: neither the round before accepting nor the answers after the
  // second point add time.
  expect((await player.ask<GamificationHiscoreData>(ranking)).users).toMatchObject([
    { firstname: 'Noor', points: 2, timespent: 8000, highlight: true },
    { firstname: 'Priya', points: 0, timespent: 0 },
  ]);

  // Deleting by the owner takes the challenge away from the other player too.
  await owner.ask(`${address}/delete`, {});
  expect((await player.start(QUIZ.feet)).challenges).toEqual([]);
});
