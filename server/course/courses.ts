import { ContentTypes } from '../../src/app/course/sequencer/sequence.ts';
import { activities } from '../company/activities.ts';
import type { CompanyActivity } from '../company/activity.ts';
import { playableItems, type Course, type CourseItem } from './course.ts';
import { quiz } from './quiz.ts';
import { shoeTest } from './shoe-test.ts';
import { till } from './till.ts';

/** A few pages for every course that has no contents of its own. */
const shortCourse = ({ classid, title, languages = ['en'] }: CompanyActivity): Course => ({
  classid,
  title,
  languages,
  items: [
    { id: classid * 10 + 1, type: ContentTypes.TYPE_PAGE, title: ['Why it matters', 'Varför'] },
    { id: classid * 10 + 2, type: ContentTypes.TYPE_PAGE, title: ['How to do it', 'Så gör du'] },
    { id: classid * 10 + 3, type: ContentTypes.TYPE_PAGE, title: ['In short', 'I korthet'] },
  ],
});

const written = [till, shoeTest, quiz];

const courses: Course[] = [
  ...written,
  ...activities
    .filter(({ type }) => type === 'SEQUENCER')
    .filter(({ classid }) => !written.some((course) => course.classid === classid))
    .map(shortCourse),
];

export const courseWithId = (classid: number): Course | undefined =>
  courses.find((course) => course.classid === classid);

/** An item that can be played, in whichever course it is. */
export const itemWithId = (id: number): CourseItem | undefined =>
  courses.flatMap(playableItems).find((item) => item.id === id);
