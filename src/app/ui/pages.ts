import { computed, type Signal, signal } from '@angular/core';

/** A list of which a card shows one page at a time. */
export interface Pages<T> {
  /** The rows of the page. */
  readonly rows: Signal<readonly T[]>;
  /** Where the page begins in the list, counted from 0. */
  readonly begin: Signal<number>;
  /** Where the next page begins, or the end of the list. */
  readonly end: Signal<number>;
  /** How long the list is. */
  readonly count: Signal<number>;
  /** Turns so many pages forward, or back. */
  turn(pages: number): void;
}

/**
 * Cuts a list into pages, for a card that has room for so many entries. A list that has got shorter
 * shows its last page rather than an empty one.
 *
 *     protected readonly pages = pagesOf(this.sessions.value, 3);
 *
 *     @for (one of pages.rows(); track one.id) { … }
 *     <vl-pager [pages]="pages" />
 */
export function pagesOf<T>(list: () => readonly T[] | undefined, size: number): Pages<T> {
  const wanted = signal(0);
  const count = computed(() => list()?.length ?? 0);
  const lastBegin = computed(() => Math.floor(Math.max(0, count() - 1) / size) * size);
  const begin = computed(() => Math.min(wanted(), lastBegin()));
  const end = computed(() => Math.min(begin() + size, count()));
  return {
    rows: computed(() => list()?.slice(begin(), end()) ?? []),
    begin,
    end,
    count,
    turn: (pages) => wanted.set(Math.max(0, begin() + pages * size)),
  };
}
