import { provideHttpClientTesting } from '@angular/common/http/testing';
import type { Signal, Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { resetOnLogoutMetaReducer } from '@app/core/session/reset-on-logout';
import { provideEffects } from '@ngrx/effects';
import {
  type ActionReducerMap,
  createAction,
  createReducer,
  on,
  props,
  provideStore,
  Store,
} from '@ngrx/store';

const goTo = createAction(
  '[Test] Go To',
  props<{ url: string; params?: Record<string, string> }>(),
);

const routerReducer = createReducer(
  { state: { url: '/', root: {} } },
  on(goTo, (_, { url, params = {} }) => ({ state: { url, root: { params } } })),
);

/**
 * Starts slices with their effects before a server that waits: `requestTo` gives what it's asked for,
 * to be answered or refused.
 *
 * ```ts
 * const { store, state, goTo } = startSlices({ news: newsReducer }, NewsEffects);
 * goTo('/v2/news/3', { classid: '3' });
 * store.dispatch(getTags());
 * requestTo('/news/tags').flush([tag]);
 * expect(state().news.tags).toEqual([tag]);
 * ```
 */
export function startSlices<Slices extends object>(
  reducers: ActionReducerMap<Slices>,
  ...effects: Type<unknown>[]
) {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClientTesting(),
      provideRouter([]),
      provideStore(
        { ...reducers, router: routerReducer },
        { metaReducers: [resetOnLogoutMetaReducer] },
      ),
      provideEffects(effects),
    ],
  });
  const store = TestBed.inject(Store);
  return {
    store,
    state: store.selectSignal((state) => state) as Signal<Slices>,
    /** Stands at an address, with what its route has for parameters. */
    goTo: (url: string, params?: Record<string, string>) => store.dispatch(goTo({ url, params })),
  };
}
