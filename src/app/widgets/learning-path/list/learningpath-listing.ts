import { computed, type Signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { type Reloadable, reloadable } from '@app/core/requests/reloadable';
import {
  catchError,
  EMPTY,
  exhaustMap,
  map,
  type Observable,
  startWith,
  switchMap,
  timer,
} from 'rxjs';
import type { LearningpathUserRow } from '../learningpath-user-row';

/** How often the server is asked how far it is with a list, in milliseconds. */
const POLLING = 1500;

/** A list of a manager's people, which the server may have to put together for a while. */
export interface LearningpathListing {
  /** Again: the user wants the list that is there already anew. */
  getRows(isAgain: boolean): Observable<LearningpathUserRow[]>;
  /** How far the server is with it: a number is in per cent, a text is for the user. */
  getProgress(): Observable<number | string>;
  /** When the server put the list together, if it says so. */
  getGenerated(): Observable<Date | null>;
}

/** What there is to know of a list: how far it is while it is on its way, and later how old. */
interface ListNews {
  progress?: number | string;
  generated?: Date | null;
}

/** Asks for a list, and meanwhile how far the server is with it. All of it ends with the component. */
export class LearningpathDataBase {
  readonly rows: Reloadable<LearningpathUserRow[]>;
  readonly news: Signal<ListNews>;

  constructor(listing: () => LearningpathListing) {
    this.rows = reloadable(
      (from: LearningpathListing) => from.getRows(this.rows.value() !== undefined),
      listing,
    );
    const state = computed(() => {
      if (this.rows.isLoading()) return 'loading';
      return this.rows.error() ? 'failed' : 'there';
    });
    const newsOf = { loading: progressOf, failed: () => EMPTY, there: ageOf };
    this.news = toSignal(
      toObservable(state).pipe(switchMap((now) => newsOf[now](listing()).pipe(startWith({})))),
      { initialValue: {} },
    );
  }
}

const progressOf = (listing: LearningpathListing): Observable<ListNews> =>
  timer(POLLING, POLLING).pipe(
    exhaustMap(() => listing.getProgress().pipe(catchError(() => EMPTY))),
    map((progress) => ({ progress })),
  );

const ageOf = (listing: LearningpathListing): Observable<ListNews> =>
  listing.getGenerated().pipe(
    map((generated) => ({ generated })),
    catchError(() => EMPTY),
  );
