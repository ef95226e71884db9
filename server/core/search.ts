import type { SearchResult } from '../../src/app/social/search/search-result.ts';
import type { Person } from '../company/person.ts';

/** All that an area has to be found, as this person sees it. The search picks what fits. */
export type SearchSource = (person: Person) => SearchResult[];

const sources: SearchSource[] = [];

export function addSearchSource(source: SearchSource): void {
  sources.push(source);
}

/** What this person finds: every word has to stand somewhere in it. Titles that fit come first. */
export function search(person: Person, query: string): SearchResult[] {
  const words = wordsOf(query);
  const fits = (text = '') => words.every((word) => text.includes(word));
  const found = sources
    .flatMap((source) => source(person))
    .filter((result) => fits(textOf(result)));
  const isNamed = ({ title }: SearchResult) => fits(readable(title));
  return [...found.filter(isNamed), ...found.filter((result) => !isNamed(result))];
}

const wordsOf = (query: string): string[] => query.toLowerCase().split(/\s+/).filter(Boolean);

const textOf = ({ title, teaser, description, additionalSearchFields = [] }: SearchResult) =>
  [title, teaser, description, ...additionalSearchFields.map(({ value }) => value)]
    .map(readable)
    .join(' ');

/** Nobody looks for what stands in the tags of a text. */
const readable = (html = ''): string =>
  html
    .replace(/<[^>]*>/g, ' ')
    .replaceAll('&lt;', '<')
    .replaceAll('&amp;', '&')
    .toLowerCase();
