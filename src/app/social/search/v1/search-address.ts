import type { SearchResult } from '../search-result';
import { SEARCHED_TYPES_V1 } from '../search-types';

/** What the page looks through by the first part of its address. All else stands for everything. */
const MODULES: Record<string, string[]> = {
  news: ['NEWS'],
  filesharing: ['FILESHARING'],
  mycourses: ['SEQUENCER', 'EDUCATIONPLAN'],
  community: ['COMMUNITY'],
  quickguide: ['QUICKGUIDE'],
};

export const typesOfModule = (module: string): string[] =>
  Object.hasOwn(MODULES, module) ? MODULES[module]! : SEARCHED_TYPES_V1;

export function moduleOfTypes([type = '', ...others]: readonly string[]): string {
  const module = Object.keys(MODULES).find((name) => MODULES[name]!.includes(type));
  return (!others.length && module) || 'all';
}

/** Where the page stands when it looks for this text. */
export const addressOfSearch = (module: string, text: string): string[] => [
  '/search',
  module,
  ...(text ? [text] : []),
];

/** Where a hit opens. */
export function addressOfHit({ type, classid, instanceid, categoryid }: SearchResult) {
  switch (type) {
    case 'COMMUNITY':
      return ['/activityredirect', type, categoryid, classid];
    case 'CATALOGUE':
      return ['/coursecatalog/catalogue', classid];
    case 'QUICKGUIDE':
      return ['/quickguide/guide', classid];
    default:
      return ['/activityredirect', type, classid, instanceid];
  }
}
