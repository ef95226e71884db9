/*
 * Holds the learning spaces in memory and answers who belongs to them and in what role. All
 * questions about rights go through roleIn: isOpenTo asks it whether somebody is a member at all,
 * and leads asks whether the role is a leading one. What belongs to no space is open to everybody,
 * and what belongs to several only to those who are members of each.
 */
import {
  isFacilitatorRole,
  type LearningSpaceMemberType,
} from '../../src/app/spaces/learning-space/learning-space.ts';
import type { Wording } from '../core/texts.ts';
import { daysFromToday } from './days.ts';

/** Where a group learns together. Its steps stand among the activities, under the same id. */
export interface Space {
  classid: number;
  start: Date;
  end: Date;
  /** The id of its channel among the discussions. */
  channel?: number;
  /** The ids of its folders of files. */
  folders: number[];
  /**
   * One entry for each person, because roleIn stops at the first that it finds.
   */
  members: { person: number; role: LearningSpaceMemberType }[];
  /** What those who lead it have written to the group. */
  messages: GroupMessage[];
  assignments: { id: number; person: number; date: Date; title: Wording }[];
}

export interface GroupMessage {
  /**
   * Runs on from space to space: the first has 1 to 3, the second begins with 4.
   */
  id: number;
  person: number;
  date: Date;
  /** As HTML. */
  text: string;
}

/**
 * Without `as const` the role would widen to string, and the lists of members below would no
 * longer fit their type.
 */
const learner = (person: number) => ({ person, role: 'LEARNER' as const });

/**
 * The dates are worked out once, when this module loads, not anew for each request.
 */
export const spaces: Space[] = [
  {
    classid: 8001,
    start: daysFromToday(-21),
    end: daysFromToday(40),
    channel: 74,
    folders: [81, 82],
    members: [
      { person: 129, role: 'FACILITATOR' },
      ...[101, 107, 119, 120, 121].map(learner),
      { person: 117, role: 'TRAINER' },
      { person: 111, role: 'EXECUTIVESPONSOR' },
    ],
    messages: [
      {
        id: 1,
        person: 129,
        date: daysFromToday(-20, '08:30'),
        text: 'Welcome, everybody! Begin with the winter collection, and ask whatever you like.',
      },
      {
        id: 2,
        person: 117,
        date: daysFromToday(-7, '15:00'),
        text: 'The new boots are in Bristol. Go and put your hand into one: that is half the course.',
      },
      {
        id: 3,
        person: 129,
        date: daysFromToday(-1, '09:10'),
        text: 'Half of you know all about leather by now. Well done!',
      },
    ],
    assignments: [
      {
        id: 1,
        person: 119,
        date: daysFromToday(-6, '17:30'),
        title: ['My window', 'Mitt fönster'],
      },
      {
        id: 2,
        person: 121,
        date: daysFromToday(-5, '12:15'),
        title: ['My window', 'Mitt fönster'],
      },
      {
        id: 3,
        person: 120,
        date: daysFromToday(-4, '18:05'),
        title: ['My window', 'Mitt fönster'],
      },
    ],
  },
  {
    classid: 8002,
    start: daysFromToday(-10),
    end: daysFromToday(20),
    channel: 75,
    folders: [83],
    members: [...[120, 101, 122, 123].map(learner), { person: 129, role: 'COORDINATOR' }],
    messages: [
      {
        id: 4,
        person: 129,
        date: daysFromToday(-9, '10:00'),
        text: 'The queue is long, and you are calm. That is all we practise here.',
      },
    ],
    assignments: [],
  },
];

export const spaceWithId = (id: number): Space | undefined =>
  spaces.find(({ classid }) => classid === id);

/**
 * Undefined means that this person isn't a member. Roles differ by space: 129 is FACILITATOR in
 * 8001 and COORDINATOR in 8002.
 */
export const roleIn = (space: Space, person: number): LearningSpaceMemberType | undefined =>
  space.members.find((member) => member.person === person)?.role;

/** What belongs to a space is for its members only. */
export const isOpenTo = (person: number, belongsTo: (space: Space) => boolean): boolean =>
  spaces.every((space) => !belongsTo(space) || roleIn(space, person) !== undefined);

/**
 * Needs no more than an id, so a whole Person fits too. Somebody from outside the space reaches
 * isFacilitatorRole as undefined.
 */
export const leads = ({ id }: { id: number }, space: Space): boolean =>
  isFacilitatorRole(roleIn(space, id));
