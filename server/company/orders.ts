/*
 * Holds the orders for classroom courses, each with a customer, a trainer, the answer, the
 * participants and a count of messages. Dates are relative to today, so some orders always lie
 * behind and others ahead. Participants are made from people's ids while the array is being built,
 * which is why the helpers and the counter have to stand above it.
 */
import type {
  CourseOrderParticipant,
  OrderTeacherStatus,
} from '../../src/app/widgets/course-orders/course-order.ts';
import type { ActivityKey } from './activity.ts';
import { daysFromToday } from './days.ts';
import { personWithId } from './people.ts';

/** Somebody has ordered a classroom course for people of their own choice. */
export interface CourseOrder {
  id: number;
  course: ActivityKey;
  start: Date;
  /**
   * On the same day as the start when `days` gets one number: `days(16)` runs from 09:00 to 16:00
   * that day, and `days(31, 33)` ends two days later.
   */
  end: Date;
  /** The people's ids. */
  customer: number;
  trainer: number;
  answer: OrderTeacherStatus;
  /**
   * May be empty, as in 702, whose course is still ahead.
   */
  participants: CourseOrderParticipant[];
  /** What the two have written to each other about it. */
  messages: { unread: number; total: number };
}

const course = (classid: number): ActivityKey => ({ type: 'ZORUZAZOZIRUDAV_COURSE', classid });
const FIRST_AID = course(3001);
const FORKLIFT = course(3002);
const WINDOWS = course(3003);
const SEASON = course(3004);
const RUN_A_SHOP = course(3005);

/**
 * Shared and not copied: raising a count in place would change it for whichever orders use this
 * object.
 */
const NO_MESSAGES = { unread: 0, total: 0 };

/** From nine to four. */
const days = (first: number, last = first) => ({
  start: daysFromToday(first, '09:00'),
  end: daysFromToday(last, '16:00'),
});

/**
 * Raised before use, so the first participant gets 901. The eleven in the orders below take 901 to
 * 911.
 */
let latestId = 900;

/**
 * Takes plain text and no person, so it also fits somebody who isn't among the company's people.
 * The id is new and isn't a person's id.
 */
export const participant = (
  firstName: string,
  lastName: string,
  email: string,
): CourseOrderParticipant => ({ id: ++latestId, firstName, lastName, email });

/**
 * Copies name and email as they are at loading. The ids have to exist, since taking the fields
 * from nobody would throw and stop the module from loading.
 */
const participants = (...ids: number[]) =>
  ids
    .map((id) => personWithId(id)!)
    .map(({ firstname, lastname, email }) => participant(firstname, lastname, email));

/** Priya orders for the shops, and teaches those who are going to lead one. */
export const orders: CourseOrder[] = [
  {
    id: 701,
    course: FIRST_AID,
    ...days(16),
    customer: 103,
    trainer: 117,
    answer: 'CONFIRMED',
    participants: participants(119, 122, 123),
    messages: { unread: 2, total: 5 },
  },
  {
    id: 702,
    course: WINDOWS,
    ...days(37, 38),
    customer: 103,
    trainer: 121,
    answer: 'PENDING',
    participants: [],
    messages: { unread: 0, total: 1 },
  },
  {
    id: 703,
    course: SEASON,
    ...days(-45),
    customer: 103,
    trainer: 117,
    answer: 'CONFIRMED',
    participants: participants(113, 114, 115),
    messages: { unread: 0, total: 8 },
  },
  {
    id: 704,
    course: FORKLIFT,
    ...days(24, 25),
    customer: 103,
    trainer: 125,
    answer: 'CANCELLED',
    participants: [],
    messages: { unread: 0, total: 3 },
  },
  {
    id: 705,
    course: RUN_A_SHOP,
    ...days(31, 33),
    customer: 111,
    trainer: 103,
    answer: 'PENDING',
    participants: participants(109),
    messages: { unread: 1, total: 1 },
  },
  {
    id: 706,
    course: SEASON,
    ...days(52),
    customer: 116,
    trainer: 103,
    answer: 'PENDING',
    participants: participants(126, 131, 132),
    messages: NO_MESSAGES,
  },
  {
    id: 707,
    course: RUN_A_SHOP,
    ...days(10, 12),
    customer: 116,
    trainer: 103,
    answer: 'CONFIRMED',
    participants: participants(125),
    messages: { unread: 0, total: 4 },
  },
  {
    id: 708,
    course: RUN_A_SHOP,
    ...days(-80, -78),
    customer: 111,
    trainer: 103,
    answer: 'OPTEDOUT',
    participants: [],
    messages: { unread: 0, total: 2 },
  },
];
