import { ContentTypes } from '../../src/app/course/sequencer/sequence.ts';
import type { Course } from './course.ts';

export const SHOES = { start: 10091, test: 10092 } as const;

/** A short course with a test that the learner's manager reads before it counts. */
export const shoeTest: Course = {
  classid: 1009,
  title: ['Running shoes: the test', 'Löparskor: provet'],
  languages: ['en'],
  items: [
    {
      id: SHOES.start,
      type: ContentTypes.TYPE_PAGE,
      title: ['Before you begin', 'Innan du börjar'],
    },
    { id: SHOES.test, type: ContentTypes.TYPE_ASSESSMENT, title: ['The test', 'Provet'] },
  ],
};
