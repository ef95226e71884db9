import type { CompanyActivity } from '../activity.ts';
import { tags } from '../tags.ts';

const SUBJECTS = [
  'Boots',
  'Sandals',
  'Laces',
  'Soles',
  'Leather',
  'Insoles',
  'Sizes',
  'Shoe trees',
];

/** With ACTIVITIES=1000, `learner` and `classic` get so many more, to see how the app copes. */
export const manyCourses: CompanyActivity[] = Array.from(
  { length: Number(process.env['ACTIVITIES'] ?? 0) },
  (_, index) => {
    const [subject, picture] = SUBJECTS[index % SUBJECTS.length]!;
    const title = `${subject}, lesson ${Math.floor(index / SUBJECTS.length) + 1}`;
    const teaser = 'One of many short lessons.';
    return {
      type: 'SEQUENCER',
      classid: 100_001 + index,
      picture,
      title: [title, title],
      teaser: [teaser, teaser],
      minutes: 5,
      tags: [tags[index % tags.length]!.id],
    };
  },
);
