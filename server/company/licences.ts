import { activities } from './activities.ts';
import type { CompanyActivity } from './activity.ts';
import { daysFromToday } from './days.ts';
import { enrol, enrolmentOf, enrolments, leave } from './enrolments.ts';
import { personWithId } from './people.ts';
import type { Person } from './person.ts';

/** Licences for a course of an outside provider, bought together. */
export interface LicencePurchase {
  id: number;
  course: CompanyActivity;
  bought: Date;
  validFrom: Date;
  /** How many there are, those that somebody has included. */
  amount: number;
  holders: LicenceHolder[];
}

export interface LicenceHolder {
  id: number;
  person: Person;
  since: Date;
}

/** For these courses, the company pays by the head. */
export const licensedCourses = activities.filter(({ type }) => type === 'PERCIPIO');

export const licencePurchases: LicencePurchase[] = [];
let latestId = 800;

export function buyLicences(course: CompanyActivity, amount: number, day = 0): LicencePurchase {
  latestId += 1;
  const bought = daysFromToday(day);
  const purchase = { id: latestId, course, bought, validFrom: bought, amount, holders: [] };
  licencePurchases.push(purchase);
  return purchase;
}

/** Whoever gets a licence has the course. */
export function giveLicence({ course, holders }: LicencePurchase, person: Person, day = 0): void {
  latestId += 1;
  holders.push({ id: latestId, person, since: daysFromToday(day) });
  const { type, classid } = course;
  if (!enrolmentOf(person, course)) enrol({ person: person.id, activity: { type, classid } });
}

/** Whoever has begun the course keeps what they have done there. */
export function takeLicenceBack(purchase: LicencePurchase, holder: LicenceHolder): void {
  purchase.holders = purchase.holders.filter((one) => one !== holder);
  const enrolment = enrolmentOf(holder.person, purchase.course);
  if (enrolment?.status === 'NOT_STARTED') leave(enrolment);
}

// Everybody who has such a course has a licence for it.
licensedCourses.forEach((course, index) => {
  const holders = enrolments
    .filter(({ activity }) => activity.type === course.type && activity.classid === course.classid)
    .map(({ person }) => personWithId(person)!);
  const day = -100 - 30 * index;
  const free = index === 0 ? 4 : 0;
  const purchase = buyLicences(course, holders.length + free, day);
  for (const person of holders) giveLicence(purchase, person, day + 3);
});
