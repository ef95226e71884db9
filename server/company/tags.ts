import type { Wording } from '../core/texts.ts';

export interface Tag {
  id: number;
  title: Wording;
  /** The name of a drawing in `pictures/`. */
  picture: string;
  /** In front end 1, what carries it is listed only when somebody asks for the tag. */
  hidden?: true;
}

/** The subjects by which people find what there is to learn, in the order of front end 2's rows. */
export const tags: Tag[] = [
  { id: 11, picture: 'welcome', title: ['Good start', 'Bra start'] },
  { id: 12, picture: 'fire-safety', title: ['Safe at work', 'Säker på jobbet'] },
  { id: 13, picture: 'till', title: ['Sell &amp; serve', 'Sälja &amp; serva'] },
  { id: 14, picture: 'leather', title: ['Grow with us', 'Väx med oss'] },
  { id: 15, picture: 'winter', title: ['Earlier seasons', 'Tidigare säsonger'], hidden: true },
];
