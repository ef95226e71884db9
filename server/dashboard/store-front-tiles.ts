import type { StoreFrontItem } from '../../src/app/activities/data/store-front-item.ts';
import type { Wording } from '../core/texts.ts';

/** The tiles of the store front, in their order. */
export const storeFront: (Omit<StoreFrontItem, 'title'> & { title: Wording })[] = [
  { type: 'TYPE_NEWS', title: ['News', 'Nyheter'], width: 2, height: 2, route: 'v2/news' },
  {
    type: 'TYPE_TAG',
    title: ['Safe at work', 'Säker på jobbet'],
    width: 4,
    height: 2,
    icon: '/activities/billboard.png?classid=3001&type=ZORUZAZOZIRUDAV_COURSE',
    route: 'v2/activities/tag/12',
  },
  {
    type: 'TYPE_FILESHARING',
    title: ['Files', 'Filer'],
    width: 2,
    height: 2,
    route: 'v2/filesharing',
  },
  {
    type: 'TYPE_TAG',
    title: ['Grow with us', 'Väx med oss'],
    width: 4,
    height: 2,
    icon: '/activities/billboard.png?classid=1007&type=SEQUENCER',
    route: ['v2', 'activities', 'tag', '14'],
  },
  {
    type: 'TYPE_COMMUNITY',
    title: ['Community', 'Diskussioner'],
    width: 2,
    height: 2,
    route: 'v2/community',
  },
  {
    type: 'TYPE_EXTERNAL_LINK',
    title: ['Help centre', 'Hjälpcenter'],
    width: 2,
    height: 2,
    externalIcon: '/ng/core-ng/gfx/storefront/storefront-icon-help.png',
    link: 'https://example.com/help',
  },
];
