import { inject } from '@angular/core';
import { Actions, createEffect, type CreateEffectMetadata } from '@ngrx/effects';
import { type Action, type ActionCreator, type Selector, Store } from '@ngrx/store';
import {
  catchError,
  defer,
  groupBy,
  merge,
  mergeMap,
  type Observable,
  of,
  switchMap,
  tap,
  throwIfEmpty,
} from 'rxjs';
import { Log } from '../events/log';
import { ofTypeOrRefresh, type RefreshRoute } from './of-type-or-refresh';
import { refreshContents } from '../navigation/pull-to-refresh.actions';
import { selectUrl } from '../navigation/router.selectors';
import { UnreadableAnswer } from '../server/answers';
import { isForbidden, refusalOf } from '../server/failure';
import { ServerWatch } from '../server/server-watch.service';
import { requestFailed } from './loading.actions';
import { signedOut } from './signed-out';

/** A selector made by `createSelector`, by that which a function of the action hasn't got. */
interface Known<T> {
  projector: (...slices: never[]) => NoInfer<T> | null | undefined;
}

/** Null is no answer. Where there may be nothing, undefined says so. */
type Answer = NonNullable<unknown> | undefined;

export interface Load<C extends ActionCreator, T extends Answer> {
  /** Asks for the data. With `forceUpdate: true` it asks the server, whatever is known. */
  on: C;
  /**
   * The screens on which a pull asks the server anew: the beginning of their address, several of
   * them, or a function of the address (all without the leading "/").
   */
  refreshOn?: RefreshRoute;
  /** What the slice holds. Nothing, or an empty list, is asked for. */
  known?: Known<T> | ((action: ReturnType<C>) => Known<T>);
  request: (action: ReturnType<C>) => Observable<T>;
  success: (value: T, action: ReturnType<C>) => Action;
  /** What else an answer of the server leads to. What was known already doesn't. */
  followUp?: (value: T, action: ReturnType<C>) => Action[];
  /** Without it, `requestFailed` of the core says what has failed: see `withLoads`. */
  failure?: (error: unknown, action: ReturnType<C> & Action) => Action;
  /** What the data is about, for instance the open course. Once it's another, no answer counts. */
  about?: Selector<object, unknown>;
  /** A later load makes the answers to the earlier ones worthless, for instance in a search. */
  onlyLatest?: boolean;
}

/**
 * Fills a slice: from what it holds, else from the server, and anew when the user pulls the page down.
 * Each load ends, be it by a failure, and the next one works. What has failed is asked for again by
 * itself when that may help. Only a user who signs out gets no answer any more.
 *
 * ```ts
 * readonly newsThreadEffect$ = loadEffect({
 *   on: actions.getThread, // with { threadId }
 *   refreshOn: 'v2/news',
 *   known: ({ threadId }) => selectThread(threadId),
 *   request: ({ threadId }) => this.news.getThread$(threadId),
 *   success: (thread, { threadId }) => actions.getThreadSuccess({ threadId, thread }),
 * });
 * ```
 *
 * What depends on the state besides, such as on the route, reads a signal within `request`.
 */
export function loadEffect<C extends ActionCreator, T extends Answer>({
  on,
  refreshOn = () => false,
  known,
  request,
  success,
  followUp = () => [],
  failure = (error, load) =>
    requestFailed({ load, reason: refusalOf(error), isForbidden: isForbidden(error) }),
  about = () => undefined,
  onlyLatest = false,
}: Load<C, T>): Observable<Action> & CreateEffectMetadata {
  type Start = ReturnType<C> & Action & { forceUpdate?: boolean };
  const actions$ = inject(Actions);
  const store = inject(Store);
  const log = inject(Log);
  const watch = inject(ServerWatch);
  const state = store.selectSignal((all: object) => all);

  const whatIn = (action: Start) => JSON.stringify({ ...action, forceUpdate: undefined });

  const knownTo = (action: Start): T | null | undefined => {
    if (!known || action.forceUpdate) return undefined;
    const select = 'projector' in known ? known : known(action);
    const value = (select as unknown as Selector<object, T | null | undefined>)(state());
    return Array.isArray(value) && value.length === 0 ? undefined : value;
  };

  const load = (action: Start): Observable<Action> => {
    const value = knownTo(action);
    if (value != null) return of(success(value, action));
    const failed = (error: unknown) => {
      log.warn('Not loaded', action, error);
      return failure(error, action);
    };
    return defer(() => request(action)).pipe(
      throwIfEmpty(),
      tap((answer) => {
        if (answer === null) throw new UnreadableAnswer(answer);
      }),
      watch.keepAsking((error) => store.dispatch(failed(error))),
      mergeMap((answer) => [success(answer, action), ...followUp(answer, action)]),
      catchError((error: unknown) => of(failed(error))),
    );
  };

  const loadsAboutOneThing = (): Observable<Action> => {
    /** What the last screen that asked has asked for: a pull repeats it. */
    const asked = new Map<string, Start>();
    let screen = '';
    return actions$.pipe(
      ofTypeOrRefresh(on, refreshOn, store),
      mergeMap((action) => {
        const start = action as Start;
        if (start.type === refreshContents.type) return [...asked.values()];
        const url = selectUrl(state());
        if (onlyLatest || url !== screen) asked.clear();
        screen = url;
        asked.set(whatIn(start), { ...start, forceUpdate: true });
        return [start];
      }),
      // An older answer, or failure, says nothing about what a newer request has brought.
      groupBy((start) => (onlyLatest ? '' : whatIn(start))),
      mergeMap((starts) => starts.pipe(switchMap(load))),
    );
  };

  return createEffect(() =>
    merge(store.select(about), signedOut(actions$)).pipe(switchMap(loadsAboutOneThing)),
  );
}
