import type { CompanyActivity } from '../activity.ts';
import { courses } from './courses.ts';

/** What people can take from the catalogue. Each entry looks like the course that it brings. */
export const catalogueEntries: CompanyActivity[] = [
  entry(6001, 1007),
  entry(6002, 1015),
  entry(6003, 1016),
  entry(6004, 1017, 'MANAGER'),
  entry(6005, 1018, 'ADMINISTRATOR'),
  entry(6006, 1008, 'MANAGER'),
  entry(6007, 1019, 'MANAGER'),
];

function entry(
  classid: number,
  course: number,
  approval?: CompanyActivity['approval'],
): CompanyActivity {
  const brings = { type: 'SEQUENCER', classid: course } as const;
  const { picture, title, teaser, description, tags } = courses.find(
    (one) => one.classid === course,
  )!;
  const looks = { picture, title, teaser, description, tags };
  return { type: 'CATALOGUE', classid, ...looks, brings, approval };
}
