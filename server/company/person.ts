import type { UserData } from '../../src/app/core/server/current-user.ts';

/** Somebody at the demonstration company, Harlen. All of them are made up. */
export interface Person {
  id: number;
  username: string;
  password: string;
  firstname: string;
  lastname: string;
  email: string;
  /** Two letters, as is the country. */
  language: string;
  country: string;
  roles: string[];
  /** The groups' ids: first the department, then what this person has joined. */
  groups: number[];
  /** The id of the person who leads this one. */
  manager?: number;
  work: Work;
  /** About themselves, as HTML. */
  aboutme: string;
  notificationsDisabled?: boolean;
  /** The path of an uploaded picture. Everybody else gets a drawn one. */
  picture?: string;
  /** How often the picture was turned clockwise. */
  quarterTurns?: number;
  /** The client's look; without one the app keeps its own. */
  skin?: string;
  /** The client whose edition of the app this person gets, which has something that others lack. */
  client?: 'rellstad' | 'sovrane';
  locked?: boolean;
  mustChangePassword?: boolean;
  needsSecondFactor?: boolean;
  /** How many products wait in the web shop's basket. */
  basket?: number;
  /** What there is to see with this account. Only accounts with this note are announced at start. */
  demonstrates?: string;
}

/** What the company wants to know about its people, one detail of each kind that a profile can show. */
export interface Work {
  jobTitle: string;
  phone: string;
  firstAider: string;
  locker: number | string;
  hoursAWeek: number | string;
  employedSince: string;
  secondLanguage: string;
  shift: string;
  country: string;
}

/** What has to be known of somebody who joins the company. */
export type NewPerson = Pick<Person, 'id' | 'username' | 'firstname' | 'lastname'> &
  Partial<Omit<Person, 'work'>> & { work?: Partial<Work> };

export const PASSWORD = 'velmora';

/** Whoever has this role gets front end 2. */
export const FRONT_END_2 = 'core.beta';
export const MANAGER = 'core.manager';

/** Somebody's whole record: what isn't said is as it is for most. */
export const recordOf = ({ work, ...person }: NewPerson): Person => ({
  password: PASSWORD,
  email: `${person.username}@harlen.example`,
  language: 'en',
  country: 'GB',
  roles: [],
  groups: [],
  aboutme: '',
  ...person,
  work: {
    jobTitle: 'Shop assistant',
    phone: '',
    firstAider: 'false',
    locker: person.id % 100,
    hoursAWeek: 37.5,
    employedSince: '2021-08-16',
    secondLanguage: 'sv',
    shift: 'early',
    country: person.country ?? 'GB',
    ...work,
  },
});

export const nameOf = (person: Person): string => `${person.firstname} ${person.lastname}`;

export const hasFrontEnd2 = (person: Person): boolean => person.roles.includes(FRONT_END_2);

export const initialsOf = (person: Person): string =>
  (person.firstname.charAt(0) + person.lastname.charAt(0)).toUpperCase();

/** The user record that the app keeps. */
export const userData = (person: Person): UserData => ({
  id: person.id,
  username: person.username,
  firstname: person.firstname,
  lastname: person.lastname,
  email: person.email,
  initials: initialsOf(person),
  language: person.language,
  locale: `${person.language}_${person.country}`,
  country: person.country,
});
