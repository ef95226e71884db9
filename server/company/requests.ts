import { findActivity } from './activities.ts';
import { personWithId } from './people.ts';
import type { Person } from './person.ts';

/** Somebody has asked for what a catalogue entry brings. Once it's granted, they are enrolled instead. */
export interface CatalogueRequest {
  /** The person's id. */
  person: number;
  /** The entry's id. */
  entry: number;
  state: 'PENDING' | 'DENIED';
}

export const requests: CatalogueRequest[] = [101, 102, 103].flatMap((person) => [
  { person, entry: 6005, state: 'PENDING' },
  { person, entry: 6007, state: 'DENIED' },
]);

export const requestOf = (person: Person, entry: number): CatalogueRequest | undefined =>
  requests.find((request) => request.person === person.id && request.entry === entry);

/** Who decides about somebody's requests for the entry, if it takes anybody's consent. */
export function approverOf(person: Person, entry: number): Person | undefined {
  const { approval } = findActivity({ type: 'CATALOGUE', classid: entry }) ?? {};
  const HEAD_OF_LEARNING = 111;
  if (!approval) return undefined;
  return personWithId(approval === 'MANAGER' ? person.manager! : HEAD_OF_LEARNING);
}
