/*
 * Lists the playlists and the films in them, with titles in English and Swedish. Dates are given
 * as days before today and worked out when the module loads, so the films seem equally old
 * whenever the program is started. A film points to its course by number only, and nothing here
 * checks that there is such a course.
 */
import type { Wording } from '../core/texts.ts';
import { daysFromToday } from './days.ts';

interface Film {
  id: string;
  title: Wording;
  /**
   * Doesn't decide the order: films stay as they are listed, in one playlist the oldest first (90
   * days, then 30), in the other the newest first (40, 50, 55).
   */
  published: Date;
  /** The class id of the course that it belongs to. */
  course: number;
}

/** What the company shows at YouTube. */
export const playlists: {
  id: string;
  title: Wording;
  description: Wording;
  /**
   * Lies before the dates of all its films: 60 days ago, for example, with the oldest film from 55
   * days ago. A film with an earlier date would seem older than its playlist.
   */
  published: Date;
  films: Film[];
}[] = [
  {
    id: 'shop-floor',
    title: ['On the shop floor', 'I butiken'],
    description: ['Short films for quiet minutes at the till.', 'Korta filmer för lugna stunder.'],
    published: daysFromToday(-200),
    films: [
      {
        id: 'scanning',
        title: ['Find the label at once', 'Hitta etiketten direkt'],
        published: daysFromToday(-90),
        course: 1003,
      },
      {
        id: 'knots',
        title: ['A knot that stays', 'En knut som håller'],
        published: daysFromToday(-30),
        course: 1012,
      },
    ],
  },
  {
    id: 'behind-the-scenes',
    title: ['Behind the scenes', 'Bakom kulisserna'],
    description: [
      'Where our shoes come from, who looks after them on the way, and what happens to those that nobody buys.',
      'Var våra skor kommer ifrån, vem som tar hand om dem på vägen och vad som händer med dem som ingen köper.',
    ],
    published: daysFromToday(-60),
    films: [
      {
        id: 'tannery',
        title: ['A day at the tannery', 'En dag på garveriet'],
        published: daysFromToday(-40),
        course: 1014,
      },
      {
        id: 'workshop',
        title: ['Old soles, new soles', 'Gamla sulor, nya sulor'],
        published: daysFromToday(-50),
        course: 1015,
      },
      {
        id: 'winter',
        title: ['How we test winter boots', 'Så testar vi vinterkängor'],
        published: daysFromToday(-55),
        course: 1011,
      },
    ],
  },
];
