import type { ManagedGroup } from '../../src/app/widgets/search/managed-group.ts';
import { typeNameOf } from '../activities/activity-record.ts';
import type { CompanyActivity } from '../company/activity.ts';
import { groups } from '../company/groups.ts';
import { groupsInCareOf, peopleInCareOf } from '../company/managers.ts';
import { membersOf } from '../company/people.ts';
import type { Person } from '../company/person.ts';
import { inLanguage } from '../core/texts.ts';

/** What the searches of managers have in common: the days may be empty, and the group -1. */
export interface Period {
  startdate: string;
  enddate: string;
  groupid: string;
}

type UserRecord = Pick<Person, 'id' | 'username' | 'firstname' | 'lastname' | 'email'>;

const contains = (text: string, part = '') => text.toLowerCase().includes(part.toLowerCase());

/** Whether the query stands in the title. There, a "*" stands for any text. */
export const hasTitle = (title: string, query: string): boolean =>
  query.split('*').every((part) => contains(title, part));

/** What an activity is, whoever has it. */
export const activitySummary = (
  { type, classid, title }: CompanyActivity,
  { language }: Person,
) => ({
  type,
  classid,
  title: inLanguage(title, language),
  typeName: inLanguage(typeNameOf(type), language),
});

export const userRecord = ({
  id,
  username,
  firstname,
  lastname,
  email,
}: UserRecord): UserRecord => ({ id, username, firstname, lastname, email });

export const findUsers = (manager: Person, query: Partial<UserRecord>): UserRecord[] =>
  peopleInCareOf(manager)
    .filter(
      (person) =>
        contains(person.username, query.username) &&
        contains(person.firstname, query.firstname) &&
        contains(person.lastname, query.lastname) &&
        contains(person.email, query.email),
    )
    .map(userRecord);

export const findGroups = (manager: Person, title: string): ManagedGroup[] =>
  groupsInCareOf(manager)
    .map((group) => ({
      id: group.id,
      title: inLanguage(group.title, manager.language),
      deepusercount: membersOf(group).length,
    }))
    .filter((group) => contains(group.title, title));

/** The manager's people, or those of them who are in the group. */
export function peopleWithin(manager: Person, { groupid }: Period): Person[] {
  const group = groups.find(({ id }) => id === Number(groupid));
  const members = group && membersOf(group);
  return peopleInCareOf(manager).filter((person) => !members || members.includes(person));
}

/** Without days, everything is within them. */
export const isWithin = (date: Date | undefined, { startdate, enddate }: Period): boolean =>
  (!startdate || (date !== undefined && date >= dayOf(startdate))) &&
  (!enddate || (date !== undefined && date < dayOf(enddate, 1)));

/** The start of a day such as 2027-3-5, or of one that follows. */
export function dayOf(text: string, later = 0): Date {
  const [year, month, day] = text.split('-').map(Number);
  return new Date(year!, month! - 1, day! + later);
}
