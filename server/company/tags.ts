import type { Wording } from '../core/texts.ts';

export interface Tag {
  id: number;
  title: Wording;
  /** In front end 1, what carries it is listed only when somebody asks for the tag. */
  hidden?: true;
}

/** The subjects by which people find what there is to learn, in the order of front end 2's rows. */
export const tags: Tag[] = [
  { id: 11, title: ['Good start', 'Bra start'] },
  { id: 12, title: ['Safe at work', 'Säker på jobbet'] },
  { id: 13, title: ['Sell &amp; serve', 'Sälja &amp; serva'] },
  { id: 14, title: ['Grow with us', 'Väx med oss'] },
  { id: 15, title: ['Earlier seasons', 'Tidigare säsonger'], hidden: true },
];
