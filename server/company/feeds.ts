import type { Wording } from '../core/texts.ts';

/** What the company reads elsewhere. */
export const feeds: { id: number; provider: string; picture: string }[] = [
  { id: 41, provider: 'The Shoemaker', picture: 'leather' },
  { id: 42, provider: 'High Street Weekly', picture: 'shoe-shelf' },
];

/** The latest first, each with the id of its feed. */
export const articles: { feed: number; title: Wording; link: string }[] = [
  {
    feed: 41,
    title: ['Why good soles are sewn, not glued', 'Därför sys bra sulor i stället för att limmas'],
    link: 'https://example.com/soles',
  },
  {
    feed: 42,
    title: [
      'Shops that know their customers by name sell more than those that know them by number',
      'Butiker som kan kundernas namn säljer mer än de som kan deras nummer',
    ],
    link: 'https://example.com/names',
  },
  {
    feed: 41,
    title: ['What cork can do', 'Vad kork kan'],
    link: 'https://example.com/cork',
  },
  {
    feed: 42,
    title: ['A quiet hour on Mondays', 'En lugn timme på måndagar'],
    link: 'https://example.com/quiet-hour',
  },
];
