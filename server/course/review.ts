/*
 * Lets a manager read the latest run of a learner's test and approve or reject it, and serves the
 * drag-and-drop tasks and answers that are shown with it. A run is looked up by access or by
 * result, passes through readableBy, and decide then writes the verdict to the run, the kept
 * result and the learner's attempt. Loading the module also hands in one run, so there is
 * something to review from the start.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { AssessmentContentType } from '../../src/app/assessment/run/assessment-data.ts';
import type { AssessmentDragndropChoiceAnswer } from '../../src/app/assessment/run/element-data.ts';
import type { ResultDragnDrop } from '../../src/app/assessment/run/review-data.ts';
import { daysFromToday } from '../company/days.ts';
import { enrolmentOf } from '../company/enrolments.ts';
import { findPerson } from '../company/people.ts';
import type { Area } from '../core/area.ts';
import { personOf } from '../core/sessions.ts';
import { inLanguage } from '../core/texts.ts';
import { requireOwnResult } from './assessments/rights.ts';
import { keepResult } from './assessments/results.ts';
import { latestResultOf, resultOf, type Run, runWithId, startRun } from './assessments/runs.ts';
import { attemptOf, store } from './attempts.ts';
import { elementWithId } from './elements/all-elements.ts';
import { answerTo, keepAnswer } from './elements/answers.ts';
import { contentsOf } from './elements/sorting.ts';
import { SHOES, shoeTest } from './shoe-test.ts';

const ASSESSMENT = '/webservices/assessment';

/** Only the learner's own manager reads what they have answered. */
const readableBy = (request: FastifyRequest, run: Run | undefined): Run | undefined =>
  run?.person.manager === personOf(request).id ? run : undefined;

function reviewRoutes(server: FastifyInstance): void {
  server.get<{ Params: { access: string } }>(
    `${ASSESSMENT}/latestresult/:access`,
    (request, reply) => {
      // A run that belongs to another manager's learner gives the same 404 as one that doesn't
      // exist.
      const run = readableBy(request, latestResultOf(Number(request.params.access)));
      if (!run) return reply.code(404).send();
      const result = resultOf(run);
      // The picture beside it is that of the course.
      const itemid = attemptOf(run.person, run.access)?.course.classid ?? run.item;
      // The spreads make new objects, so the itemid is replaced in the reply and not in what
      // resultOf returned. For the shoe test it becomes 1009.
      return reply.send({ ...result, assessment: { ...result.assessment, itemid } });
    },
  );

  server.get<{ Params: { element: string }; Querystring: { language?: string } }>(
    `${ASSESSMENT}/dragndrop/result/:element`,
    ({ params, query }, reply) => {
      const element = elementWithId(Number(params.element));
      // This also catches an unknown element, and it narrows the type: targets and things can be
      // used below because of it.
      if (element?.contenttype !== AssessmentContentType.TYPE_DRAGNDROP) {
        return reply.code(404).send();
      }
      // The language comes from the query and not from the session, with English when it is left
      // out.
      const say = (wording: typeof element.title) => inLanguage(wording, query.language ?? 'en');
      // A choice points to its right bucket by the target's id, and its position is its place in
      // things, counted from 0.
      return reply.send({
        title: say(element.title),
        buckets: element.targets.map(({ id, label }) => ({
          bucketid: id,
          title: say(label),
          image: '',
        })),
        choices: element.things.map(({ id, label, target }, position) => ({
          bucketchoiceid: id,
          position,
          correctbucketid: target,
          title: say(label),
          image: '',
        })),
      } satisfies ResultDragnDrop);
    },
  );

  // The preHandler runs first and can end the request, so the handler checks nothing itself. The
  // kept text has the form "401[412];402[411]", which contentsOf takes apart.
  server.get<{ Params: { result: string; element: string } }>(
    `${ASSESSMENT}/dragndrop/result/answers/:access/:result/:element`,
    { preHandler: requireOwnResult },
    ({ params }): AssessmentDragndropChoiceAnswer[] =>
      contentsOf(answerTo(Number(params.result), Number(params.element))?.text ?? ''),
  );

  // Approved is "1" for yes, and any other value rejects. The handler doesn't read actionenabled.
  server.post<{ Params: { approved: string; result: string } }>(
    `${ASSESSMENT}/review/:approved/:result/:actionenabled`,
    (request, reply) => {
      const run = readableBy(request, runWithId(Number(request.params.result)));
      // A run that has been decided gives 404 here, as does a missing one, so a second click can't
      // overturn the first verdict.
      if (run?.review !== 'UNREVIEWED') return reply.code(404).send();
      decide(run, request.params.approved === '1');
      return reply.send('');
    },
  );
}

/** From now on the run counts, or the learner may take the test again. */
function decide(run: Run, isApproved: boolean): void {
  // Set before keepResult, which is handed the run with its verdict in place.
  run.review = isApproved ? 'APPROVED' : 'REJECTED';
  keepResult(run);
  const attempt = attemptOf(run.person, run.access);
  // Without an attempt the verdict stands on the run and in the kept result alone.
  if (!attempt) return;
  // The item is named here because the manager is acting, and the learner's current item may be
  // another one by now.
  store(attempt, 'cmi.success_status', isApproved ? 'passed' : 'failed', run.item);
  // Completed after a rejection too: the test has been done, and success_status tells how it went.
  store(attempt, 'cmi.completion_status', 'completed', run.item);
}

/** The learner has taken the test two days ago, and her manager has yet to read it. */
function handInEarlier(): void {
  const learner = findPerson('learner')!;
  // If the enrolment were missing, taking id out of it would throw while the module loads.
  const { id } = enrolmentOf(learner, { type: 'SEQUENCER', classid: shoeTest.classid })!;
  const run = startRun(learner, id, SHOES.test);
  // These replace the times of the run just started, so that it lasted twelve minutes two days
  // ago.
  run.start = daysFromToday(-2, '15:00');
  run.end = daysFromToday(-2, '15:12');
  run.review = 'UNREVIEWED';
  // In these answers a choice's id is the element's id with one more digit, as 1009212 for element
  // 100921.
  keepAnswer(run.id, 100921, { choices: [1009212] });
  const answer = `First I'd let them walk to the door and back.

If there's < 1 cm in front of the toes, I say so & fetch the next size.`;
  // Free text is kept percent-encoded: "<" becomes %3C, "&" becomes %26 and a line break %0A.
  keepAnswer(run.id, 100922, { text: encodeURIComponent(answer) });
  keepAnswer(run.id, 100923, { text: '401[412];402[411];403[413]' });
  keepAnswer(run.id, 100924, { choices: [1009241, 1009242, 1009247] });
  keepAnswer(run.id, 100925, { choices: [1009254] });
  keepAnswer(run.id, 100926, { choices: [1009263] });
}
// Runs once, on import. The people, enrolments and runs it needs are there because their modules
// are imported above.
handInEarlier();

/** Managers read what somebody has answered, and decide about it. */
export const review: Area = {
  routes: [reviewRoutes],
  texts: {
    core: {
      cantReloadPage: [
        'This page can’t be loaded again. Please open it from the list once more.',
        'Sidan kan inte läsas in igen. Öppna den från listan en gång till.',
      ],
    },
    activities: {
      approve: ['Approve', 'Godkänn'],
      reject: ['Reject', 'Underkänn'],
      close: ['Close', 'Stäng'],
    },
    assessment: {
      question: ['Question', 'Fråga'],
      answers: ['Answers', 'Svar'],
      comment: ['Comment', 'Kommentar'],
      answer: ['Answer', 'Svar'],
      missinganswer: ['There is no answer.', 'Svar saknas.'],
      approvetext: ['Do you want to approve this result?', 'Vill du godkänna resultatet?'],
      rejecttext: [
        'Do you want to reject this result? The test has to be taken again.',
        'Vill du underkänna resultatet? Provet måste göras om.',
      ],
    },
    educationplan: {
      review: ['Review', 'Granskning'],
      step: ['Step', 'Steg'],
      activity: ['Activity', 'Aktivitet'],
      result: ['Result', 'Resultat'],
      user: ['Person', 'Person'],
      approve: ['Approve', 'Godkänn'],
      reject: ['Reject', 'Underkänn'],
    },
  },
};
