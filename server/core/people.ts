import type { UserData } from '../../src/app/core/server/current-user.ts';

/** Everybody at the demonstration company, Harlen. All of them are made up. */
export interface Person {
  id: number;
  username: string;
  password: string;
  firstname: string;
  lastname: string;
  /** Two letters, as is the country. */
  language: string;
  country: string;
  roles: string[];
  /** The path of an uploaded picture. Everybody else gets a drawn one. */
  picture?: string;
  /** How often the picture was turned clockwise. */
  quarterTurns?: number;
  /** The client's look; without one the app keeps its own. */
  skin?: string;
  locked?: boolean;
  mustChangePassword?: boolean;
  needsSecondFactor?: boolean;
  /** How many products wait in the web shop's basket. */
  basket?: number;
  /** What there is to see with this account. Only accounts with this note are announced at start. */
  demonstrates?: string;
}

export const PASSWORD = 'velmora';

/** Whoever has this role gets front end 2. */
export const FRONT_END_2 = 'core.beta';
export const MANAGER = 'core.manager';

export const people: Person[] = [
  {
    id: 101,
    username: 'learner',
    password: PASSWORD,
    firstname: 'Maya',
    lastname: 'Whitcombe',
    language: 'en',
    country: 'GB',
    roles: [FRONT_END_2],
    demonstrates: 'front end 2',
  },
  {
    id: 102,
    username: 'classic',
    password: PASSWORD,
    firstname: 'Owen',
    lastname: 'Farraday',
    language: 'en',
    country: 'GB',
    roles: [],
    demonstrates: 'front end 1',
  },
  {
    id: 103,
    username: 'manager',
    password: PASSWORD,
    firstname: 'Priya',
    lastname: 'Raman',
    language: 'en',
    country: 'IE',
    roles: [MANAGER],
    demonstrates: 'front end 1; leads a team and may act as other people',
  },
  {
    id: 104,
    username: 'newcomer',
    password: PASSWORD,
    firstname: 'Tomas',
    lastname: 'Bergqvist',
    language: 'en',
    country: 'GB',
    roles: [FRONT_END_2],
    mustChangePassword: true,
    demonstrates: 'has to change the password first',
  },
  {
    id: 105,
    username: 'locked',
    password: PASSWORD,
    firstname: 'Lena',
    lastname: 'Okafor',
    language: 'en',
    country: 'GB',
    roles: [],
    locked: true,
    demonstrates: "is locked and can't sign in",
  },
  {
    id: 106,
    username: 'twofactor',
    password: PASSWORD,
    firstname: 'Hugh',
    lastname: 'Castellane',
    language: 'en',
    country: 'GB',
    roles: [FRONT_END_2],
    needsSecondFactor: true,
    demonstrates: 'is asked for a confirmation key: 123456',
  },
  {
    id: 107,
    username: 'tovekamp',
    password: PASSWORD,
    firstname: 'Tove',
    lastname: 'Åkerlund',
    language: 'sv',
    country: 'SE',
    roles: [FRONT_END_2],
    skin: 'tovekamp',
    demonstrates: 'front end 2 in Swedish, with the skin "tovekamp"',
  },
  {
    id: 108,
    username: 'tovekampclassic',
    password: PASSWORD,
    firstname: 'Elias',
    lastname: 'Norrby',
    language: 'sv',
    country: 'SE',
    roles: [],
    skin: 'tovekamp',
    demonstrates: 'front end 1 in Swedish, with the skin "tovekamp"',
  },
  {
    id: 109,
    username: 'shopper',
    password: PASSWORD,
    firstname: 'Grace',
    lastname: 'Lindqvist-Adeyemi',
    language: 'en',
    country: 'GB',
    roles: [],
    basket: 2,
    demonstrates: "front end 1 with two products in the web shop's basket",
  },
];

export const findPerson = (username: string): Person | undefined =>
  people.find((person) => person.username === username.trim().toLowerCase());

export const hasFrontEnd2 = (person: Person): boolean => person.roles.includes(FRONT_END_2);

export const initialsOf = (person: Person): string =>
  (person.firstname.charAt(0) + person.lastname.charAt(0)).toUpperCase();

/** The user record that the app keeps. */
export const userData = (person: Person): UserData => ({
  id: person.id,
  username: person.username,
  firstname: person.firstname,
  lastname: person.lastname,
  initials: initialsOf(person),
  language: person.language,
  locale: `${person.language}_${person.country}`,
  country: person.country,
});
