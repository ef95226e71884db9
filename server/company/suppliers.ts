import type { Wording } from '../core/texts.ts';

/** Who makes what the company sells. Some have a drawing in `pictures/`. */
export const suppliers: { name: Wording; link: string; picture?: string }[] = [
  {
    name: ['The tannery', 'Garveriet'],
    link: 'https://example.com/leather',
    picture: 'leather',
  },
  {
    name: ['Laces &amp; more', 'Snören &amp; mer'],
    link: 'https://example.com/laces',
    picture: 'laces',
  },
  {
    name: ['<b>Strider</b> running shoes', '<b>Strider</b> löparskor'],
    link: 'https://example.com/strider',
  },
];
