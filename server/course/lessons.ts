import type { Wording } from '../core/texts.ts';
import type { CourseItem } from './course.ts';
import { growingLessons } from './lessons/growing.ts';
import { safetyLessons } from './lessons/safety.ts';
import { shoeLessons } from './lessons/shoes.ts';
import { shopLessons } from './lessons/shop.ts';

/** The pages of short courses, by the courses' ids. */
export type Lessons = Record<number, Lesson[]>;

export interface Lesson extends Pick<CourseItem, 'title' | 'text'> {
  /** The one that it makes up. */
  chapter?: Wording;
}

export const lessons: Lessons = {
  ...safetyLessons,
  ...shopLessons,
  ...shoeLessons,
  ...growingLessons,
};
