import type { Wording } from '../core/texts.ts';
import { daysFromToday } from './days.ts';
import { groups, SHOPS } from './groups.ts';
import { membersOf } from './people.ts';
import { MANAGER, type Person } from './person.ts';

/** Something that people write or film, and hand in to be graded. */
export interface Assignment {
  id: number;
  title: Wording;
  start: Date;
  end: Date;
  /** Nobody sees it yet. */
  hidden?: true;
  /** The ids of those who have to hand something in. */
  people: number[];
  /** Who has handed something in, and whether it has its grade. */
  handIns: { person: number; isGraded: boolean }[];
}

/** Those who lead the others grade. */
const idsOf = (people: Person[]) =>
  people.filter(({ roles }) => !roles.includes(MANAGER)).map(({ id }) => id);
const inShops = idsOf(membersOf(SHOPS));
const inBristol = idsOf(membersOf(groups.find(({ id }) => id === 21)!));

const graded = (person: number) => ({ person, isGraded: true });
const waiting = (person: number) => ({ person, isGraded: false });

export const assignments: Assignment[] = [
  {
    id: 301,
    title: ['A window for the winter boots', 'Ett skyltfönster för vinterkängorna'],
    start: daysFromToday(-20),
    end: daysFromToday(8),
    people: inShops,
    handIns: [graded(121), graded(122), waiting(119), waiting(124)],
  },
  {
    id: 302,
    title: ['How I met an angry customer', 'Så mötte jag en arg kund'],
    start: daysFromToday(-9),
    end: daysFromToday(19),
    people: inBristol,
    handIns: [waiting(120)],
  },
  {
    id: 303,
    title: ['My first week in the shop', 'Min första vecka i butiken'],
    start: daysFromToday(-90),
    end: daysFromToday(-60),
    people: [119, 120],
    handIns: [graded(119), graded(120)],
  },
  {
    id: 304,
    title: ['Plan the spring sale', 'Planera vårrean'],
    start: daysFromToday(30),
    end: daysFromToday(60),
    hidden: true,
    people: inShops,
    handIns: [],
  },
];
