/*
 * Works out where each person a manager leads stands in each of their education plans, and turns
 * that into rows for the manager. placesOf judges the activities of a plan and keeps the one that
 * matters now; rowOf then adds titles, dates, time spent and whatever still stands in the way of a
 * check on the job. Callers can filter or count places before any row is built. The code keeps no
 * state of its own, so each call reads the enrolments afresh.
 */
import type { LearningpathUserRow } from '../../src/app/widgets/learning-path/learningpath-user-row.ts';
import { formatDate } from '../activities/activity-record.ts';
import { findActivity } from '../company/activities.ts';
import type { ActivityKey, CompanyActivity, PlanStep } from '../company/activity.ts';
import type { Enrolment } from '../company/enrolment.ts';
import { enrolmentOf, latestEnrolmentsOf, standingOf } from '../company/enrolments.ts';
import { isCheckedOnTheJob } from '../company/job-courses.ts';
import { teamOf } from '../company/people.ts';
import { nameOf, type Person } from '../company/person.ts';
import { inLanguage, textOf, type Wording } from '../core/texts.ts';
import { latestRunOf } from '../course/assessments/runs.ts';

/** Somebody's education plan, and the activity in it that matters now. */
export interface PlanPlace {
  person: Person;
  plan: CompanyActivity;
  step: PlanStep;
  activity: CompanyActivity;
  enrolment?: Enrolment;
  /** What awaits the manager. */
  action: LearningpathUserRow['action'];
  /** The manager has rejected it, and the learner hasn't started again. */
  isRejected: boolean;
}

/** Where all those whom this person leads are in each of their plans. */
export function placesOf(manager: Person): PlanPlace[] {
  // Somebody with two education plans gives two places, and somebody without one gives none.
  return teamOf(manager).flatMap((person) =>
    latestEnrolmentsOf(person)
      .filter(({ activity }) => activity.type === 'EDUCATIONPLAN')
      .map(({ activity }) => placeIn(findActivity(activity)!, person)),
  );
}

/** What awaits the manager comes first, then what was rejected, then what has yet to be passed. */
function placeIn(plan: CompanyActivity, person: Person): PlanPlace {
  const places = plan.steps!.flatMap((step) =>
    step.activities.map((key): PlanPlace => {
      const enrolment = enrolmentOf(person, key);
      const activity = findActivity(key)!;
      return { person, plan, step, activity, enrolment, ...verdictOn(key, enrolment) };
    }),
  );
  // The places stand in the plan's order, so each search finds the earliest match. If A is passed,
  // B not started and C awaits review, the place is C; once C is passed, it's B; when all are
  // passed, it's the last one. The plan has to hold at least one activity, as there is no last one
  // otherwise.
  return (
    places.find(({ action }) => action) ??
    places.find(({ isRejected }) => isRejected) ??
    places.find(({ activity }) => !hasPassed(person, activity)) ??
    places.at(-1)!
  );
}

function verdictOn(
  activity: ActivityKey,
  enrolment?: Enrolment,
): Pick<PlanPlace, 'action' | 'isRejected'> {
  const hasFailed = enrolment?.status === 'FAILED';
  // A check on the job is judged by the enrolment's status alone. A failed one keeps an action of
  // its own, so it still comes first in placeIn and never counts as rejected.
  if (isCheckedOnTheJob(activity)) {
    const isDone = enrolment?.status === 'IN_PROGRESS';
    return { action: hasFailed ? 'ONTHEJOB-FAILED' : isDone ? 'ONTHEJOB' : '', isRejected: false };
  }
  const run = enrolment && latestRunOf(enrolment.id);
  // Once there is a run, its review alone decides: a failed enrolment whose latest run is
  // unreviewed awaits the manager and isn't rejected. The enrolment's own failure counts only when
  // there is no run.
  return {
    action: run?.review === 'UNREVIEWED' ? 'UNREVIEWED' : '',
    isRejected: run ? run.review === 'REJECTED' : hasFailed,
  };
}

const hasPassed = (person: Person, activity: ActivityKey): boolean =>
  standingOf(person, activity).status === 'PASSED';

/** What has to come before a check on the job, or should. */
function missingFor({ person, plan, step, activity, action }: PlanPlace) {
  if (!action.startsWith('ONTHEJOB')) return undefined;
  const isOpen = (key: ActivityKey) => !hasPassed(person, key);
  // The step is found by identity, so it must be the very object that placeIn took from this plan.
  const earlier = plan.steps!.slice(0, plan.steps!.indexOf(step));
  const required = activity.requires?.find(isOpen);
  // An open requirement goes before anything open in earlier steps, because only a requirement
  // disables the action in rowOf. The others merely lead to a warning.
  const open = required ?? earlier.flatMap(({ activities }) => activities).find(isOpen);
  return open && { title: findActivity(open)!.title, isRequired: !!required };
}

export function rowOf(place: PlanPlace, manager: Person): LearningpathUserRow {
  const { person, plan, step, activity, enrolment, action } = place;
  const text = (wording: Wording) => inLanguage(wording, manager.language);
  const taken = plan
    .steps!.flatMap(({ activities }) => activities)
    .flatMap((key) => enrolmentOf(person, key) ?? []);
  const minutes = taken.reduce((sum, { minutesSpent }) => sum + minutesSpent, 0);
  // A missing start date counts as Infinity, and so does the minimum of no dates at all. Both end
  // up as null in the row.
  const start = Math.min(...taken.map(({ startDate }) => Number(startDate ?? Infinity)));
  const touched = enrolment?.passedDate ?? enrolment?.startDate;
  const missing = missingFor(place);
  return {
    user: nameOf(person),
    educationplan: text(plan.title),
    step: text(step.title),
    activity: text(activity.title),
    startdate: Number.isFinite(start) ? start : null,
    progress: standingOf(person, plan).progress,
    action,
    actionenabled: !missing?.isRequired,
    reviewAction: !missing ? 'ALLOWED' : missing.isRequired ? 'NOT_ALLOWED' : 'WARNING',
    reviewMessage: missing
      ? `${textOf('demonstration', 'notYetPassed', manager.language)} ${text(missing.title)}`
      : '',
    lastmodified: touched ? formatDate(touched, manager) : '',
    activityinstanceid: enrolment?.id ?? -1,
    educationplanTimeSpentText: `${minutes} min`,
    activityTimeSpentText: enrolment?.minutesSpent ? `${enrolment.minutesSpent} min` : '',
  };
}
