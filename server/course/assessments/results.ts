import { attemptOf } from '../attempts.ts';
import { itemWithId } from '../courses.ts';
import { resultOf, type Run } from './runs.ts';

/** Puts the score of a run among what the learner has done. */
export function keepResult(run: Run): void {
  attemptOf(run.person, run.access)?.enrolment.results.push({
    title: itemWithId(run.item)?.title[0] ?? '',
    percent: Math.round(resultOf(run).score),
    date: run.end ?? new Date(),
  });
}
