/*
 * Takes a person through an assessment. The start route picks the run to go on with, or starts
 * one, and `dataOf` describes it together with a list of its elements, but without their pages.
 * The app gets each page by the element's id from that list. The end route closes the run, after
 * which its result is either kept at once or waits for a review. What the routes share is the run
 * itself, which is changed in place, and the item's entry in `SETTINGS`.
 */
import type { FastifyInstance } from 'fastify';
import type {
  AssessmentData,
  AssessmentElement,
} from '../../src/app/assessment/run/assessment-data.ts';
import type { PagePlaybackData } from '../../src/app/player/page-data/page-data.ts';
import type { Area } from '../core/area.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';
import { assessmentTexts } from './assessments/assessment.texts.ts';
import {
  placeIn,
  resultOf,
  type Run,
  runsOf,
  runWithId,
  secondsOf,
  startRun,
} from './assessments/runs.ts';
import { isReviewed, SETTINGS } from './assessments/settings.ts';
import { attemptOf } from './attempts.ts';
import { keepResult } from './assessments/results.ts';
import { itemWithId } from './courses.ts';
import { elementsOf } from './elements/all-elements.ts';
import type { Say } from './pages.ts';

const ASSESSMENT = '/webservices/assessment';

interface InLanguage {
  Querystring: { language?: string; preview?: string };
}

interface RunAddress {
  Params: { item: string; result: string };
}

function assessmentRoutes(server: FastifyInstance): void {
  server.get<{ Params: { item: string } }>(`${ASSESSMENT}/version/:item`, ({ params }, reply) => {
    const version = SETTINGS[Number(params.item)] ? 'VERSION_3' : 'VERSION_2';
    return reply.type('application/json').send(JSON.stringify(version));
  });

  server.get<InLanguage & { Params: { access: string; item: string } }>(
    `${ASSESSMENT}/start/:access/:item`,
    (request, reply) => {
      const [access, item] = [Number(request.params.access), Number(request.params.item)];
      const person = personOf(request);
      const isPreview = request.query.preview === 'true';
      if (!SETTINGS[item] || (!isPreview && !attemptOf(person, access))) {
        return reply.code(404).send();
      }
      const { maxAttempts } = SETTINGS[item];
      const earlier = isPreview ? [] : runsOf(person, access, item);
      const latest = earlier.at(-1);
      // A run that still waits for its review counts as read, too. Of the reviewed ones, only a
      // rejected run leaves room for another attempt.
      const isRead = latest?.review !== undefined && latest.review !== 'REJECTED';
      const hasNoMore = maxAttempts > 0 && earlier.length >= maxAttempts;
      const isOver = latest?.end && (isRead || hasNoMore);
      // An open run is always resumed, even the last one allowed. With `maxAttempts` at 2 and no
      // review, a new run starts after the first has ended, but the second comes back as it ended.
      // 0 sets no limit. A preview has no earlier runs, so it starts a new one each time.
      const run = latest && (isOver || !latest.end) ? latest : startRun(person, access, item);
      return reply.send(
        dataOf(run, (wording) => inLanguage(wording, request.query.language ?? 'en')),
      );
    },
  );

  server.get<InLanguage & { Params: { item: string; element: string } }>(
    `${ASSESSMENT}/item/:item/:element`,
    ({ params, query }, reply) => {
      const element = elementsOf(Number(params.item)).find(
        ({ id }) => id === Number(params.element),
      );
      if (!element) return reply.code(404).send();
      const page = element.page((wording) => inLanguage(wording, query.language ?? 'en'));
      return reply.send({ ...page, contentid: element.id } satisfies PagePlaybackData);
    },
  );

  server.post<RunAddress>(`${ASSESSMENT}/end/:item/:result`, (request, reply) => {
    const person = personOf(request);
    const run = runWithId(Number(request.params.result), person);
    if (!run) return reply.code(404).send();
    // An app that has missed the answer asks again.
    if (!run.end) {
      // Asked a second time, the route keeps the first end and doesn't keep the result again.
      run.end = new Date();
      if (isReviewed(run.item)) run.review = 'UNREVIEWED';
      else keepResult(run);
    }
    return reply.type('text/plain').send('');
  });

  server.get<RunAddress>(`${ASSESSMENT}/result/:item/:result`, (request, reply) => {
    const run = runWithId(Number(request.params.result), personOf(request));
    return run ? reply.send(resultOf(run)) : reply.code(404).send();
  });
}

function dataOf(run: Run, say: Say): AssessmentData {
  const settings = SETTINGS[run.item]!;
  // The settings come first, so that the run's own fields win. `timeLeft` stops at 0: of a limit
  // of 600, 450 used leave 150, and 650 leave 0. Without a limit it is whatever `timeLimit` holds.
  return {
    ...settings,
    assessmentid: run.item,
    itemid: run.item,
    resultid: run.id,
    title: say(itemWithId(run.item)?.title ?? ['', '']),
    status: statusOf(run),
    resumable: true,
    startelementindex: placeIn(run),
    timeLeft: settings.timeLimit && Math.max(settings.timeLimit - secondsOf(run), 0),
    elements: elementRecords(run.item, say),
  };
}

function statusOf({ end, review }: Run): AssessmentData['status'] {
  // This has to come first, because a run that waits for its review has ended as well.
  if (review === 'UNREVIEWED') return 'IN_REVIEW';
  return end ? 'MAX_ATTEMPTS' : 'DISPLAY';
}

function elementRecords(item: number, say: Say): AssessmentElement[] {
  const elements = elementsOf(item);
  return elements.map(({ id, contenttype, title, evaluate, group }, position) => {
    // Elements belong together if they share the very same `group` array; equal words in two
    // arrays don't count. The second of three gets 2 of 3. An element without a group has no
    // members, which makes it 0 of 0.
    const members = elements.filter((one) => group && one.group === group);
    return {
      elementid: id,
      contenttype,
      title: say(title),
      position,
      evaluate,
      groupTitle: group && say(group),
      groupId: group?.[0],
      questionIndexInGroup: members.findIndex((one) => one.id === id) + 1,
      groupTotalNumberOfQuestions: members.length,
    };
  });
}

/** Runs of assessments, from their start to their score. What they ask stands with their elements. */
export const assessments: Area = { routes: [assessmentRoutes], texts: assessmentTexts };
