import {
  listOf,
  numberOf,
  recordOf,
  withLists,
  withNumbers,
  withTexts,
} from '@app/core/server/answers';
import type { Activity, TocItem } from './activity';
import type { StoreFrontItem } from './store-front-item';

/**
 * An activity as the app knows it, with all that it holds. What the server doesn't know is absent, so
 * that defaults take its place: they don't for null.
 */
export function toActivity<T extends Activity>(answer: T): T {
  const lists = withLists(answer, 'children', 'tags', 'internationalizations');
  const known = withoutMissing(
    withNumbers(
      lists,
      'classid',
      'instanceid',
      'progress',
      'duration',
      'validDays',
      'timeSpent',
      'creditPoints',
      'count',
    ),
  );
  known.children = known.children!.map(toActivity);
  known.tags = toTags(known.tags);
  if (known.expiryHolder) known.expiryHolder = withoutMissing(known.expiryHolder);
  const wrapped = recordOf(known.wrappedRuntimeactivity);
  if (wrapped) known.wrappedRuntimeactivity = toActivity(wrapped);
  return known;
}

export const toActivities = <T extends Activity>(answer: T[] | null): T[] =>
  listOf(answer).map((activity) => toActivity(activity));

/** A tag without an id stands for whatever has none. */
export const toTags = <T extends { id: number; title: string }>(answer?: T[] | null): T[] =>
  listOf(answer).map((tag) => ({ ...withTexts(tag, 'title'), id: numberOf(tag.id) ?? -1 }));

export const toTocItems = (answer: TocItem[] | null): TocItem[] =>
  listOf(answer).map((item) => ({
    ...withTexts(item, 'title', 'score', 'timeSpent'),
    itemId: numberOf(item.itemId) ?? item.itemId,
    depth: numberOf(item.depth) ?? 0,
  }));

export const toStoreFrontItems = (answer: StoreFrontItem[] | null): StoreFrontItem[] =>
  listOf(answer).map((item) => {
    const { runtimeactivity, ...known } = withoutMissing(withLists(item, 'content'));
    return runtimeactivity ? { ...known, runtimeactivity: toActivity(runtimeactivity) } : known;
  });

const withoutMissing = <T extends object>(record: T): T =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value != null)) as T;
