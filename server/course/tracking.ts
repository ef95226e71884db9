/*
 * Answers the calls that SCORM contents make while they run, for both versions of the standard. A
 * call finds its operation by name and its attempt by the access in the form, and the reply is
 * plain text. The attempt holds the state between calls: whether the session is open, the last
 * error and the current item. Initialize has to come before reading, storing, committing or
 * finishing.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { personWithId } from '../company/people.ts';
import type { Area } from '../core/area.ts';
import { formOf } from '../core/body.ts';
import { personOf } from '../core/sessions.ts';
import { MINUTES_SPENT, attemptOf, store, valueOf, type Attempt } from './attempts.ts';

type Answer = (attempt: Attempt, form: Record<string, string | undefined>) => string;

/** What contents of SCORM 1.2 call the values that we keep under the names of SCORM 2004. */
const NAMES_OF_2004: Record<string, string> = {
  'cmi.core.lesson_location': 'cmi.location',
  'cmi.core.score.raw': 'cmi.score.raw',
  'cmi.core.score.min': 'cmi.score.min',
  'cmi.core.score.max': 'cmi.score.max',
  'cmi.core.session_time': 'cmi.session_time',
};

/**
 * Not among the names above, because this one value is split into a completion and a success
 * status when it is set.
 */
const LESSON_STATUS = 'cmi.core.lesson_status';

/** What there is before contents have stored anything. */
const INITIAL_VALUES: Record<string, string> = {
  'cmi.completion_status': 'unknown',
  'cmi.success_status': 'unknown',
  [LESSON_STATUS]: 'not attempted',
};

const ERRORS: Record<string, string> = {
  '112': 'Termination before initialization',
  '122': 'Retrieve data before initialization',
  '132': 'Store data before initialization',
  '142': 'Commit before initialization',
};

/** Does something that needs an open session, or fails with this error. */
const whileOpen =
  (error: string, failure: string, answer: Answer): Answer =>
  (attempt, form) => {
    // Each call replaces the last error, so a call that gets through clears an earlier one.
    attempt.lastError = attempt.isOpen ? '0' : error;
    return attempt.isOpen ? answer(attempt, form) : failure;
  };

const get: Answer = (attempt, { element = '' }) => {
  const { language, firstname, lastname } = personWithId(attempt.enrolment.person)!;
  if (element === 'cmi.core.student_name') return `${lastname}, ${firstname}`;
  // Behind the language that it's written in
  if (element === 'cmi.learner_name') return `{lang=${language}}${firstname} ${lastname}`;
  const name = NAMES_OF_2004[element] ?? element;
  // First what is stored for the current item, then the initial value, then an empty text.
  return valueOf(attempt, attempt.currentItem ?? 0, name) ?? INITIAL_VALUES[name] ?? '';
};

const set: Answer = (attempt, { element = '', value = '' }) => {
  store(attempt, NAMES_OF_2004[element] ?? element, value);
  if (element === LESSON_STATUS) {
    const isOver = ['passed', 'completed', 'failed', 'browsed'].includes(value);
    // "passed" gives completed and passed. "completed" leaves the success status as it was.
    store(attempt, 'cmi.completion_status', isOver ? 'completed' : 'incomplete');
    if (value === 'passed' || value === 'failed') store(attempt, 'cmi.success_status', value);
  }
  return 'true';
};

const initialize: Answer = (attempt) => {
  attempt.isOpen = true;
  attempt.lastError = '0';
  return 'true';
};

/**
 * Closing comes first, so a second call, such as exitBeacon after terminate, fails with 112 and
 * the minutes are counted once.
 */
const finish = whileOpen('112', 'false', (attempt) => {
  attempt.isOpen = false;
  const minutes = minutesOf(get(attempt, { element: 'cmi.session_time' }));
  attempt.enrolment.minutesSpent += minutes;
  // The enrolment sums up all items, this value the current one: 12 minutes and a session of 3
  // give 15.
  store(attempt, MINUTES_SPENT, String(Number(get(attempt, { element: MINUTES_SPENT })) + minutes));
  return 'true';
});

const OPERATIONS: Record<string, Answer> = {
  initialize,
  getvalue: whileOpen('122', '', get),
  setvalue: whileOpen('132', 'false', set),
  commit: whileOpen('142', 'false', () => 'true'),
  finish,
  terminate: finish,
  exitBeacon: finish,
  // Not wrapped in whileOpen, which would overwrite the error being asked for.
  getlasterror: ({ lastError }) => lastError,
  geterrorstring: (_, { element, errorCode }) => ERRORS[element ?? errorCode ?? ''] ?? '',
  getdiagnostic: () => '',
};

/** Whole minutes of "PT1H2M3S" or "0001:02:03". */
function minutesOf(time: string): number {
  // Both examples give 62. Seconds are dropped, and a text of neither form gives 0.
  const [, hours = 0, minutes = 0] =
    /^P(?:T(?:(\d+)H)?(?:(\d+)M)?)?/.exec(time) ?? /^(\d+):(\d+)/.exec(time) ?? [];
  return Number(hours) * 60 + Number(minutes);
}

function trackingRoutes(server: FastifyInstance): void {
  const answer = (
    request: FastifyRequest<{ Params: { operation: string } }>,
    reply: FastifyReply,
  ) => {
    const form = formOf(request);
    const attempt = attemptOf(personOf(request), Number(form['componentaccessid']));
    const operation = OPERATIONS[request.params.operation];
    if (!attempt || !operation) return reply.code(404).send('false');
    return reply.type('text/plain').send(operation(attempt, form));
  };
  server.post('/webservices/sequencer/tracking/api/:operation', answer);
  server.post('/webservices/sequencer/tracking/api_1484_11/:operation', answer);
}

/** Keeps what contents tell of the learner, under the item that is registered. */
export const tracking: Area = { routes: [trackingRoutes] };
