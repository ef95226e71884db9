import type { AssessmentResult } from '../../../src/app/assessment/run/assessment-data.ts';
import type { Person } from '../../company/person.ts';
import { elementsOf } from '../elements/all-elements.ts';
import { isAnswered, isCorrect } from '../elements/answers.ts';
import { SETTINGS } from './settings.ts';

/** One go at an assessment. The app calls its id the result id. */
export interface Run {
  id: number;
  person: Person;
  /** The component access id. */
  access: number;
  item: number;
  start: Date;
  end?: Date;
  /** Where a manager reads it: what they have decided. */
  review?: 'UNREVIEWED' | 'APPROVED' | 'REJECTED';
}

const runs: Run[] = [];

/** The latest one that somebody has handed in. */
export const latestResultOf = (access: number): Run | undefined =>
  runs.findLast((run) => run.access === access && run.end);

/** The latest one, also while it is under way. */
export const latestRunOf = (access: number): Run | undefined =>
  runs.findLast((run) => run.access === access);

export const runWithId = (id: number, person?: Person): Run | undefined =>
  runs.find((run) => run.id === id && (!person || run.person === person));

/** The runs of one attempt at the course, the oldest first. Previews leave none behind. */
export const runsOf = (person: Person, access: number, item: number): Run[] =>
  runs.filter((run) => run.person === person && run.access === access && run.item === item);

export function startRun(person: Person, access: number, item: number): Run {
  const run = { id: 9001 + runs.length, person, access, item, start: new Date() };
  runs.push(run);
  return run;
}

export const secondsOf = ({ start, end = new Date() }: Run): number =>
  Math.round((end.getTime() - start.getTime()) / 1000);

/** Where the learner goes on: at the first element that waits for an answer, or else at the last one. */
export function placeIn({ id, item }: Run): number {
  const elements = elementsOf(item);
  const index = elements.findIndex((element) => element.evaluate && !isAnswered(id, element));
  return index < 0 ? elements.length - 1 : index;
}

export function resultOf(run: Run): AssessmentResult {
  const elements = elementsOf(run.item);
  const counted = elements.filter(({ evaluate }) => evaluate);
  const answers = counted.map((element) => ({
    elementid: element.id,
    correct: isCorrect(run.id, element),
  }));
  const correctcount = answers.filter(({ correct }) => correct).length;
  const seconds = secondsOf(run);
  return {
    resultid: run.id,
    score: (100 * correctcount) / (counted.length || 1),
    passingScore: SETTINGS[run.item]?.passingScore ?? 0,
    correctcount,
    totalcount: counted.length,
    reviewstatus: run.review ?? 'APPROVED',
    timeSpent: `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`,
    answers,
    assessment: {
      itemid: run.item,
      elements: elements.map(({ id, contenttype, title, evaluate }, position) => ({
        elementid: id,
        position,
        contenttype,
        title: title[0],
        evaluate,
      })),
    },
  };
}
