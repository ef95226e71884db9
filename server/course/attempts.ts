import type { Enrolment } from '../company/enrolment.ts';
import { advance, enrol, enrolmentOf, enrolments } from '../company/enrolments.ts';
import type { Person } from '../company/person.ts';
import { ContentTypes } from '../../src/app/course/sequencer/sequence.ts';
import { playableItems, type Course, type CourseItem } from './course.ts';
import { courseWithId } from './courses.ts';

/** What somebody has done in a course. The app calls its id the component access id. */
export interface Attempt {
  enrolment: Enrolment;
  course: Course;
  /** The item that is registered: whatever contents send is filed under it. */
  currentItem?: number;
  /** Whether contents have opened a session and not closed it. */
  isOpen: boolean;
  /** The code of the latest error, as SCORM has them. */
  lastError: string;
  /** By item, what contents have stored, under the names of SCORM 2004. */
  values: Map<number, Map<string, string>>;
}

/** Beside what contents store: how long the learner has been at the item, in minutes. */
export const MINUTES_SPENT = 'minutes_spent';

const attempts = new Map<number, Attempt>();

/** Somebody's own attempt, and nobody else's. */
export function attemptOf(person: Person, accessId: number): Attempt | undefined {
  const known = attempts.get(accessId);
  if (known) return known.enrolment.person === person.id ? known : undefined;
  const enrolment = enrolments.find(({ id }) => id === accessId);
  const course = enrolment && courseWithId(enrolment.activity.classid);
  if (enrolment?.person !== person.id || enrolment.activity.type !== 'SEQUENCER' || !course) {
    return undefined;
  }
  const attempt: Attempt = { enrolment, course, isOpen: false, lastError: '0', values: new Map() };
  continueAfterHistory(attempt);
  attempts.set(accessId, attempt);
  return attempt;
}

/** The latest one, or a first one. */
export function openAttempt(person: Person, classid: number): Attempt | undefined {
  if (!courseWithId(classid)) return undefined;
  const activity = { type: 'SEQUENCER', classid } as const;
  const enrolment = enrolmentOf(person, activity) ?? enrol({ person: person.id, activity });
  return attemptOf(person, enrolment.id);
}

/** Who has come this far has passed this many items. */
function continueAfterHistory(attempt: Attempt): void {
  const items = itemsThatCount(attempt.course);
  const done = Math.floor((items.length * attempt.enrolment.progress) / 100);
  for (const { id } of items.slice(0, done)) {
    attempt.values.set(id, new Map([['cmi.completion_status', 'completed']]));
  }
  if (done > 0) attempt.currentItem = items[Math.min(done, items.length - 1)]!.id;
}

export const valueOf = (attempt: Attempt, item: number, element: string): string | undefined =>
  attempt.values.get(item)?.get(element);

/** Files it under the item that is registered, unless another one is named. */
export function store(
  attempt: Attempt,
  element: string,
  value: string,
  item = attempt.currentItem,
): void {
  if (item === undefined) return;
  const values = attempt.values.get(item) ?? new Map<string, string>();
  attempt.values.set(item, values.set(element, value));
  const items = itemsThatCount(attempt.course);
  const passed = items.filter((one) => isPassed(attempt, one)).length;
  advance(attempt.enrolment, Math.round((100 * passed) / items.length));
}

/** Neither hidden items nor the diploma have to be passed. */
const itemsThatCount = (course: Course): CourseItem[] =>
  playableItems(course).filter(({ hidden, type }) => !hidden && type !== ContentTypes.TYPE_DIPLOMA);

export function isPassed(attempt: Attempt, { id }: Pick<CourseItem, 'id'>): boolean {
  return (
    valueOf(attempt, id, 'cmi.completion_status') === 'completed' &&
    valueOf(attempt, id, 'cmi.success_status') !== 'failed'
  );
}

export const hasPassedCourse = (attempt: Attempt): boolean =>
  itemsThatCount(attempt.course).every((item) => isPassed(attempt, item));
