import { accounts } from './accounts.ts';
import { colleagues } from './colleagues.ts';
import { withSubgroups, type Group } from './groups.ts';
import { recordOf, type NewPerson, type Person } from './person.ts';

/** Everybody at the company. Whoever registers joins them; whoever deletes their account leaves. */
export const people: Person[] = [...accounts, ...colleagues].map(recordOf);

export function addPerson(newcomer: Omit<NewPerson, 'id'>): void {
  people.push(recordOf({ ...newcomer, id: Math.max(...people.map(({ id }) => id)) + 1 }));
}

export const findPerson = (username: string): Person | undefined =>
  people.find((person) => person.username === username.trim().toLowerCase());

export const personWithId = (id: number): Person | undefined =>
  people.find((person) => person.id === id);

/** Those whom this person leads directly. */
export const teamOf = (manager: Person): Person[] =>
  people.filter((person) => person.manager === manager.id);

/** Everybody in the group or in a part of it. */
export function membersOf(group: Group): Person[] {
  const ids = withSubgroups(group).map(({ id }) => id);
  return people.filter((person) => person.groups.some((id) => ids.includes(id)));
}
