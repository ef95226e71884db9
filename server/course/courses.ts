/*
 * Gathers the courses that can be played, and finds one by its class or by an item in it, or finds
 * the item itself. The list is built once, when the module loads: the written courses first, then
 * a plain one for each sequencer activity whose class has none. The item lookups see playable
 * items only, so a chapter's id finds nothing.
 */
import { ContentTypes } from '../../src/app/course/sequencer/sequence.ts';
import { activities } from '../company/activities.ts';
import type { CompanyActivity } from '../company/activity.ts';
import { playableItems, type Course, type CourseItem } from './course.ts';
import { lessons } from './lessons.ts';
import { quiz } from './quiz.ts';
import { shoeTest } from './shoe-test.ts';
import { till } from './till.ts';

/** A course of a few plain pages. */
const shortCourse = ({ classid, title, teaser, languages }: CompanyActivity): Course => ({
  classid,
  title,
  languages,
  items: (lessons[classid] ?? [{ title, text: [teaser ?? title] }]).map(
    ({ chapter, ...lesson }, index) => {
      // The second lesson of class 1006 gets 10062, and a chapter around it 100620. An eleventh
      // lesson would get 10071, which is also the first of class 1007.
      const id = classid * 10 + index + 1;
      const page = { id, type: ContentTypes.TYPE_PAGE, ...lesson };
      if (!chapter) return page;
      return { id: id * 10, type: ContentTypes.TYPE_CHAPTER, title: chapter, items: [page] };
    },
  ),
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

export const courseWithItem = (id: number): Course | undefined =>
  courses.find((course) => playableItems(course).some((item) => item.id === id));

/** An item that can be played, in whichever course it is. */
export const itemWithId = (id: number): CourseItem | undefined =>
  courses.flatMap(playableItems).find((item) => item.id === id);
