import { groups, type Group, withSubgroups } from './groups.ts';
import { membersOf, people, teamOf } from './people.ts';
import type { Person } from './person.ts';

/** The departments that a manager looks after: those they belong to. */
export const departmentsOf = (manager: Person): Group[] =>
  groups.filter(({ id, open }) => !open && manager.groups.includes(id));

/** The same with all that they are made of. */
export const groupsInCareOf = (manager: Person): Group[] => [
  ...new Set(departmentsOf(manager).flatMap(withSubgroups)),
];

/** Those below this manager who lead people themselves. */
export const managersBelow = (manager: Person): Person[] =>
  teamOf(manager).filter((person) => teamOf(person).length > 0);

/** Everybody whom this manager leads, directly or through others. */
export const allLedBy = (manager: Person): Person[] =>
  teamOf(manager).flatMap((person) => [person, ...allLedBy(person)]);

/** Everybody of whom this manager may know how far they are. */
export function peopleInCareOf(manager: Person): Person[] {
  const theirs = new Set([...departmentsOf(manager).flatMap(membersOf), ...allLedBy(manager)]);
  return people.filter((person) => theirs.has(person) && person !== manager);
}
