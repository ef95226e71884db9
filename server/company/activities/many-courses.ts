import type { CompanyActivity } from '../activity.ts';
import { tags } from '../tags.ts';

/** Each with the name of its drawing. */
const SUBJECTS = [
  ['Boots', 'winter'],
  ['Sandals', 'shoe-shelf'],
  ['Laces', 'laces'],
  ['Soles', 'workshop'],
  ['Leather', 'leather'],
  ['Insoles', 'feet'],
  ['Sizes', 'running-shoe'],
  ['Shoe trees', 'shoe-shelf'],
] as const;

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
