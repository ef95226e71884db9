import {
  AssessmentContentType,
  AssessmentQuestionType,
} from '../../../src/app/assessment/run/assessment-data.ts';
import type { Element } from './element.ts';
import { standardPage } from './element-page.ts';
import { sorting } from './sorting.ts';

/** One element of each kind that a manager can read. */
export const shoeTestElements: Element[] = [
  {
    id: 100921,
    contenttype: AssessmentContentType.TYPE_QUESTION,
    choicetype: AssessmentQuestionType.RADIO,
    title: ['Which shoe do you fetch first?', 'Vilken sko hämtar du först?'],
    text: [
      '<p>A customer runs on roads, twice a week. Which shoe do you fetch first?</p>',
      '<p>En kund springer på väg två gånger i veckan. Vilken sko hämtar du först?</p>',
    ],
    evaluate: true,
    choices: [
      { id: 1009211, title: ['The lightest one', 'Den lättaste'] },
      { id: 1009212, title: ['One with soft heels', 'En med mjuk häl'], isRight: true },
      { id: 1009213, title: ['One with studs', 'En med dubbar'] },
    ],
    page: () => standardPage(),
  },
  {
    id: 100922,
    contenttype: AssessmentContentType.TYPE_COMMENT,
    title: ['A size too small', 'En storlek för liten'],
    text: [
      '<p>A customer insists on shoes that are too small. What do you say?</p>',
      '<p>En kund vill absolut ha skor som är för små. Vad säger du?</p>',
    ],
    evaluate: true,
    page: () => standardPage(),
  },
  sorting({
    id: 100923,
    title: ['Road or forest?', 'Väg eller skog?'],
    text: ['Put each shoe where it runs best.', 'Lägg varje sko där den springer bäst.'],
    targets: [
      { id: 401, label: ['Road', 'Väg'] },
      { id: 402, label: ['Forest', 'Skog'] },
    ],
    things: [
      { id: 411, label: ['Soft sole', 'Mjuk sula'], target: 401 },
      { id: 412, label: ['Deep profile', 'Djupt mönster'], target: 402 },
      { id: 413, label: ['Reflectors', 'Reflexer'], target: 401 },
    ],
  }),
];
