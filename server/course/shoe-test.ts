/*
 * Describes a course of two items, a page to read and the test itself, as plain data. The review
 * routes use its classid to find the learner's enrolment and the test's id to start a run that
 * waits for the manager.
 */
import { ContentTypes } from '../../src/app/course/sequencer/sequence.ts';
import type { Course } from './course.ts';

/**
 * The ids are the classid 1009 with one more digit.
 */
export const SHOES = { start: 10091, test: 10092 } as const;

/** A short course with a test that the learner's manager reads before it counts. */
export const shoeTest: Course = {
  classid: 1009,
  title: ['Running shoes: the test', 'Löparskor: provet'],
  items: [
    {
      id: SHOES.start,
      type: ContentTypes.TYPE_PAGE,
      title: ['Before you begin', 'Innan du börjar'],
      text: [
        [
          'Six tasks about customers who run. There is no clock.',
          'Sex uppgifter om kunder som springer. Ingen klocka går.',
        ],
        [
          'Your manager reads your answers, so write as you would speak to the customer.',
          'Din chef läser dina svar, så skriv som du skulle tala med kunden.',
        ],
        ['Wasn’t it enough? You can try again.', 'Räckte det inte? Du kan försöka igen.'],
      ],
    },
    { id: SHOES.test, type: ContentTypes.TYPE_ASSESSMENT, title: ['The test', 'Provet'] },
  ],
};
