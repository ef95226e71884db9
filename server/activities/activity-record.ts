/*
 * Builds the record of one activity for one person, from the company's data, the person's
 * enrolment and the standing worked out from it. activityRecord does the main work; an education
 * plan's steps go through stepRecord, which calls activityRecord again for what is inside them.
 * Dates leave as milliseconds, some also as text in the person's locale, and wordings are already
 * in the person's language. The only thing kept between calls is the store of date formats.
 */
import type {
  Activity,
  ActivityStatus,
  ActivityType,
  ExpiryHolder,
} from '../../src/app/activities/data/activity.ts';
import { findActivity } from '../company/activities.ts';
import type { ActivityKey, CompanyActivity, PlanStep } from '../company/activity.ts';
import type { Enrolment, Standing } from '../company/enrolment.ts';
import { enrolmentOf, expiryOf, lastPassed, standingOf, together } from '../company/enrolments.ts';
import { languages } from '../company/languages.ts';
import type { Person } from '../company/person.ts';
import { tags } from '../company/tags.ts';
import { inLanguage, type Wording } from '../core/texts.ts';

/**
 * In milliseconds, the unit in which getTime and Date.now count.
 */
const DAY = 24 * 60 * 60 * 1000;

/**
 * For any other type the record says hideProgress.
 */
const SHOW_PROGRESS: ActivityType[] = ['SEQUENCER', 'EDUCATIONPLAN', 'LEARNINGSPACE'];

const TYPE_NAMES: Partial<Record<ActivityType, Wording>> = {
  SEQUENCER: ['E-learning', 'E-lärande'],
  EDUCATIONPLAN: ['Education plan', 'Utbildningsplan'],
  LEARNINGSPACE: ['Learning space', 'Lärrum'],
  ZORUZAZOZIRUDAV_COURSE: ['Classroom course', 'Lärarledd kurs'],
  ZORUZAZOZIRUDAV_COURSE_CLASS: ['Booked class', 'Bokad kurs'],
  CATALOGUE: ['From the catalogue', 'Från katalogen'],
  PERCIPIO: ['Outside course', 'Extern kurs'],
  FILESHARING: ['File', 'Fil'],
  SURVEY: ['Survey', 'Enkät'],
};

/**
 * The table needn't cover every type; one that it lacks gets an empty name in both languages.
 */
export const typeNameOf = (type: ActivityType): Wording => TYPE_NAMES[type] ?? ['', ''];

/**
 * Unlike the names of types, this table has to be complete: a new status without a wording here
 * fails the type check.
 */
const STATUS_TEXTS: Record<ActivityStatus, Wording> = {
  PASSED: ['Passed', 'Godkänd'],
  FAILED: ['Failed', 'Underkänd'],
  NOT_PASSED: ['Not passed', 'Ej godkänd'],
  IN_PROGRESS: ['In progress', 'Pågår'],
  NOT_STARTED: ['Not started', 'Ej påbörjad'],
  ONGOING: ['Ongoing', 'Pågående'],
  PLANNED: ['Planned', 'Planerad'],
  WAITING: ['On the waiting list', 'På väntelistan'],
  IN_REVIEW: ['In review', 'Under granskning'],
  CANCELLED: ['Cancelled', 'Inställd'],
  UNDEFINED: ['', ''],
};

/** An activity as the app gets it: what it is, and how this person stands with it. */
export function activityRecord(
  person: Person,
  activity: CompanyActivity,
  enrolment = enrolmentOf(person, activity),
): Activity {
  // The activity holds only ids of tags and codes of languages. They are renamed here because the
  // full lists are imported, and the record is filled by filtering those, which also gives it
  // their order.
  const { type, classid, tags: tagIds = [], languages: codes = [], minutes, contents } = activity;
  const text = (wording?: Wording) => inLanguage(wording ?? ['', ''], person.language);
  // Taken from the activity itself, even when a class is booked, so the class shows how the person
  // stands with its course.
  const standing = standingOf(person, activity);
  const bookedClass = enrolment?.class;
  const start = startOf(activity, enrolment);
  // Whoever has chosen a class has that class, not the course, among their activities.
  const ownType = bookedClass ? 'ZORUZAZOZIRUDAV_COURSE_CLASS' : type;
  // With course 500 and booked class 7001, the record has the type of a class, classid 7001 and
  // the enrolment's id; activityAt finds the course again from that pair. Without a booking, a
  // course that has classes gets instanceid -1 even if there is an enrolment. Steps get ids made
  // from the plan's: 2001 gives 20010, 20011 and so on, which stay apart from those of plan 2002
  // for up to ten steps.
  return {
    type: ownType,
    typeName: text(typeNameOf(ownType)),
    classid: bookedClass ?? classid,
    instanceid: activity.classes && !bookedClass ? -1 : (enrolment?.id ?? -1),
    title: text(activity.title),
    teaser: text(activity.teaser),
    description: text(activity.description),
    ...standingFields(person, standing),
    open: isOpen(person, activity),
    hideProgress: !SHOW_PROGRESS.includes(type),
    hideReadmore: activity.startsAtOnce ?? false,
    visibilityType: activity.visibilityType ?? 'SHOW',
    expiryHolder: expiryHolderOf(person, activity, standing, enrolment),
    duration: minutes,
    diploma: activity.diploma ?? false,
    startDate: start?.getTime(),
    startDateFormatted: start && formatDate(start, person),
    endDate: activity.availableUntil?.getTime(),
    expiryDate: expiryOf(activity, standing)?.getTime(),
    deadline: enrolment?.deadline?.getTime(),
    validDays: activity.validDays,
    timeSpent: enrolment?.minutesSpent,
    timeSpentText: `${enrolment?.minutesSpent ?? 0} min`,
    code: activity.code,
    creditPoints: activity.creditPoints,
    mandatory: activity.mandatory ?? false,
    contentIconUrl: contents && pictureOf(activity),
    internationalizations: languages
      .filter(({ code }) => codes.includes(code))
      .map(({ id, code }) => ({ iso: code, instanceid: id })),
    tags: tags
      .filter(({ id }) => tagIds.includes(id))
      .map(({ id, title, hidden }) => ({ id, title: text(title), defaultVisible: !hidden })),
    children: activity.steps?.map((step, index) => stepRecord(person, step, classid * 10 + index)),
    gsonListeners: enrolment?.takenFrom ? JSON.stringify([enrolment.takenFrom]) : '',
    wrappedRuntimeactivity: '',
  };
}

/**
 * A step is no activity of its own, so it is presented as a small education plan without an
 * enrolment. Since its activities may be plans with further steps, a plan must never contain
 * itself, or this would not end.
 */
function stepRecord(person: Person, step: PlanStep, classid: number): Activity {
  const text = (wording?: Wording) => inLanguage(wording ?? ['', ''], person.language);
  // The step has no standing stored; it is combined from those of its activities.
  const standing = together(step.activities.map((activity) => standingOf(person, activity)));
  return {
    type: 'EDUCATIONPLAN',
    typeName: text(['Step', 'Steg']),
    classid,
    title: text(step.title),
    teaser: text(step.teaser),
    ...standingFields(person, standing),
    open: true,
    backgroundColor: step.backgroundColor,
    textColor: step.textColor,
    children: step.activities.map((key) => activityRecord(person, findActivity(key)!)),
  };
}

export const statusText = (status: ActivityStatus, { language }: Person): string =>
  inLanguage(STATUS_TEXTS[status], language);

/**
 * Shared by activities and steps, so both report a standing alike. The passed flag follows from
 * the status alone, not from the progress or the date.
 */
const standingFields = (
  person: Person,
  { status, progress, passedDate }: Standing,
): Partial<Activity> => ({
  status,
  statusText: statusText(status, person),
  passed: status === 'PASSED',
  progress,
  passedDate: passedDate?.getTime(),
  passedDateFormatted: passedDate && formatDate(passedDate, person),
});

/**
 * Everything required must be passed, and requiring nothing counts as fulfilled. Without an end
 * date an activity stays available.
 */
const isOpen = (person: Person, { requires = [], availableUntil }: CompanyActivity): boolean =>
  requires.every((key) => standingOf(person, key).status === 'PASSED') &&
  !(availableUntil && availableUntil.getTime() < Date.now());

/** A class starts when it meets, all else when somebody begins. */
function startOf({ classes }: CompanyActivity, enrolment?: Enrolment): Date | undefined {
  // Without a booking no class matches, and the enrolment's own start date is used. The same goes
  // for a booked class that has no sessions.
  const booked = classes?.find(({ id }) => id === enrolment?.class);
  return booked?.sessions[0]?.start ?? enrolment?.startDate;
}

/** How it stands with an activity that has to be repeated; nothing for all others. */
function expiryHolderOf(
  person: Person,
  activity: CompanyActivity,
  standing: Standing,
  enrolment?: Enrolment,
): ExpiryHolder | undefined {
  if (!activity.validDays) return undefined;
  // The last pass counts even if the person has started again since, so the old expiry date can
  // still be shown during the new round.
  const passedDate = lastPassed(person, activity);
  const expiry = expiryOf(activity, { ...standing, passedDate });
  // Never passed means there is nothing to expire yet.
  if (!expiry) return { status: 'UNDEFINED', showAvailability: true };
  // Rounded up, so twelve hours left count as 1 day, and never below 0, however long ago it
  // expired.
  const daysLeft = Math.max(Math.ceil((expiry.getTime() - Date.now()) / DAY), 0);
  // Whoever has begun anew isn't asked to do so again.
  const isDue = standing.passedDate !== undefined && daysLeft <= 30;
  // Of somebody whose standing has a passed date, 31 days left give UNDEFINED, 30 give WARNING and
  // 0 gives EXPIRED. Restarting is possible in the last two cases.
  const expired = isDue && daysLeft === 0;
  return {
    status: expired ? 'EXPIRED' : isDue ? 'WARNING' : 'UNDEFINED',
    expired,
    showWarning: isDue && !expired,
    daysLeft,
    restartEnabled: isDue,
    showAvailability: true,
    cycleuserid: enrolment?.id,
    expiryDate: expiry.getTime(),
  };
}

/** By locale: making one takes longer than all else in a record. */
const dateFormats = new Map<string, Intl.DateTimeFormat>();

/**
 * The locale joins both parts, as in 'en-GB', so people with the same language but different
 * countries get their own formats. The time zone isn't set, so the day shown is that of the
 * server's zone.
 */
export function formatDate(date: Date, { language, country }: Person): string {
  const locale = `${language}-${country}`;
  const format =
    dateFormats.get(locale) ?? new Intl.DateTimeFormat(locale, { dateStyle: 'medium' });
  dateFormats.set(locale, format);
  return format.format(date);
}

/** The address of an activity's picture, below the platform's. */
export const pictureOf = ({ type, classid }: ActivityKey): string =>
  `/activities/image.png?classid=${classid}&type=${type}`;
