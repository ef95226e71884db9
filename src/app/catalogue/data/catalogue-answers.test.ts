/*
 * Checks that incomplete answers come out of the services whole: ids as numbers, and missing lists
 * and texts as empty ones. Each test calls a service, answers its request with gaps and compares
 * what is received.
 */
import { TestBed } from '@angular/core/testing';
import { requestTo } from '@testing/server';
import { startSlices } from '@testing/slice';
import { firstValueFrom, type Observable } from 'rxjs';
import { ClassroomV2Service } from './classroom-v2.service';
import { ClassroomService } from './classroom/classroom.service';

/** What comes of the server's answer. */
function received<T>(answer$: Observable<T>, path: string, answer: object | null): Promise<T> {
  // `firstValueFrom` subscribes at once, which sends the request. Awaiting it here would wait
  // forever, because the answer is given only on the next line.
  const value = firstValueFrom(answer$);
  requestTo(path).flush(answer);
  return value;
}

/**
 * An id as a text, a city and choices of null, and neither `fullLocation` nor `sessionDates`: one
 * gap of each kind, with the outcome below.
 */
const SESSION = { sessionId: '50', city: null, participantQuestions: [{ id: 1, choices: null }] };
const WHOLE_SESSION = {
  sessionId: 50,
  city: '',
  fullLocation: '',
  sessionDates: [],
  participantQuestions: [{ id: 1, choices: [] }],
};

// No slices are needed, only the injector. `void` keeps the result from Vitest, which would run a
// returned function as a clean-up.
beforeEach(() => void startSlices({}));

it('a course comes whole, with its classes, sessions and questions', async () => {
  const course$ = TestBed.inject(ClassroomV2Service).getCourse$(40, 'ZORUZAZOZIRUDAV_COURSE');
  // The second class comes without sessions and must still get an empty list.
  const classes = [{ id: '41', sessions: [SESSION] }, { id: 42 }];
  expect(
    await received(course$, 'type=ZORUZAZOZIRUDAV_COURSE', { classid: '40', classes }),
  ).toMatchObject({
    classid: 40,
    fields: [],
    classes: [
      { id: 41, sessions: [WHOLE_SESSION] },
      { id: 42, sessions: [] },
    ],
  });
});

it('so does what it takes to register, where only known seats are counted', async () => {
  const details$ = TestBed.inject(ClassroomV2Service).getRegistrationDetails$(41);
  const answer = { id: '41', sessions: [SESSION], questions: null, seatsLeft: '2' };
  const details = await received(details$, '/registrationdetails/41', answer);
  const whole = { id: 41, sessions: [WHOLE_SESSION], questions: [], seatsLeft: 2 };
  expect(details).toMatchObject(whole);
  // An unknown number of seats must stay unknown, since 0 would mean that the waiting list is
  // full.
  expect(details.seatsLeftWaitingList).toBeUndefined();
});

// One text with two names stays a single entry, it isn't split at the comma.
it.each([
  ['Eva, Adam', ['Eva, Adam']],
  [
    ['Eva', 'Adam'],
    ['Eva', 'Adam'],
  ],
  [null, []],
])('the trainers of a module may come as %o', async (teachers, whole) => {
  const modules$ = TestBed.inject(ClassroomService).getCourseModules$(41, 9);
  const modules = await received(modules$, '/modules', [{ session: { sessionId: 50, teachers } }]);
  expect(modules).toMatchObject([{ fields: [], session: { teachers: whole } }]);
});
