import { groups, type Group, withSubgroups } from './groups.ts';
import { membersOf, people, teamOf } from './people.ts';
import { MANAGER, type Person } from './person.ts';

/** The departments that a manager looks after: those they belong to. Nobody else looks after any. */
export const departmentsOf = ({ roles, groups: own }: Person): Group[] =>
  roles.includes(MANAGER) ? groups.filter(({ id, open }) => !open && own.includes(id)) : [];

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
