/*
 * Builds a small slice from `withLoads` and `loadEffect`, and drives both through dispatched
 * actions and answered HTTP requests. A start raises a flag in the reducer, the effect takes the
 * value from the slice or asks the server, and the action that comes back lowers the flag. Each
 * test calls `start` first and then plays the user, the router and the server in turn. The order
 * of steps matters: a request can be answered only once it's out, and before a newer one cancels
 * it.
 */
import { HttpClient } from '@angular/common/http';
import { HttpTestingController } from '@angular/common/http/testing';
import { inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import {
  createAction,
  createFeatureSelector,
  createReducer,
  createSelector,
  on,
  props,
} from '@ngrx/store';
import { requestTo } from '@testing/server';
import { startSlices } from '@testing/slice';
import { EMPTY } from 'rxjs';
import { EventsService } from '../events/events.service';
import { refreshContents } from '../navigation/pull-to-refresh.actions';
import { setAuthenticated } from '../session/front-end-env.actions';
import { loadEffect } from './load-effect';
import { load, type LoadStatus, withLoads } from './load-status';

const getTags = createAction('[Shelf] Get Tags', props<{ forceUpdate?: boolean }>());
const getTagsSuccess = createAction('[Shelf] Get Tags Success', props<{ tags: string[] }>());
const getBook = createAction('[Shelf] Get Book', props<{ id: number }>());
const getBookSuccess = createAction(
  '[Shelf] Get Book Success',
  props<{ id: number; book: string }>(),
);
const search = createAction('[Shelf] Search', props<{ text: string }>());
const searchSuccess = createAction('[Shelf] Search Success', props<{ found: string }>());

/**
 * The names of the flags are also the keys given to `withLoads` and those under `failures`, so the
 * three have to agree.
 */
interface ShelfState extends LoadStatus<{
  tags: boolean;
  books: Record<number, boolean>;
  found: boolean;
}> {
  tags: string[];
  books: Record<number, string>;
  found: string;
}

const initialState: ShelfState = {
  loadingStatus: { tags: false, books: {}, found: false },
  tags: [],
  books: {},
  found: '',
};

/**
 * With an id, `getBook({ id: 2 })` touches `books[2]` alone in the flags and failures; the other
 * two loads have a single flag each.
 */
const shelfReducer = withLoads(
  {
    tags: load(getTags, getTagsSuccess),
    books: load(getBook, getBookSuccess, ({ id }) => id),
    found: load(search, searchSuccess),
  },
  createReducer(
    initialState,
    on(getTagsSuccess, (state, { tags }) => ({ ...state, tags })),
    on(getBookSuccess, (state, { id, book }) => ({
      ...state,
      books: { ...state.books, [id]: book },
    })),
    on(searchSuccess, (state, { found }) => ({ ...state, found })),
  ),
);

const selectShelf = createFeatureSelector<ShelfState>('shelf');
const selectTags = createSelector(selectShelf, ({ tags }) => tags);
const selectBook = (id: number) => createSelector(selectShelf, ({ books }) => books[id]);

class ShelfEffects {
  private readonly http = inject(HttpClient);

  readonly tags$ = loadEffect({
    on: getTags,
    refreshOn: 'v2/shelf',
    known: selectTags,
    request: () => this.http.get<string[]>('/tags'),
    success: (tags) => getTagsSuccess({ tags }),
  });
  /**
   * A pull on either screen asks anew, but only for the books that the last screen to ask has
   * asked for.
   */
  readonly book$ = loadEffect({
    on: getBook,
    refreshOn: ['v2/shelf', 'v2/desk'],
    // This function has no `projector`, which is how `loadEffect` knows to call it with the action
    // to get the selector.
    known: ({ id }) => selectBook(id),
    // An id of 0 or less gives a stream that ends without a value, for the test of a load with
    // nothing to ask.
    request: ({ id }) => (id > 0 ? this.http.get<string>(`/books/${id}`) : EMPTY),
    success: (book, { id }) => getBookSuccess({ id, book }),
  });
  /**
   * Without `known`, each search goes to the server, even for a text searched before.
   */
  readonly search$ = loadEffect({
    on: search,
    request: ({ text }) => this.http.get<string>(`/search/${text}`),
    success: (found) => searchSuccess({ found }),
    followUp: () => [getTags({ forceUpdate: true })],
    onlyLatest: true,
  });
}

/**
 * The address has to begin with 'v2/shelf' before a refresh can reach the effects. `shelf` is a
 * function, so that each call reads the state of that moment.
 */
const start = () => {
  const started = startSlices({ shelf: shelfReducer }, ShelfEffects);
  started.goTo('/v2/shelf');
  return { ...started, shelf: () => started.state().shelf };
};
/**
 * Matches whatever is still in the controller's list. Requests that a test has already picked out
 * are no longer there.
 */
const expectNoRequest = () => TestBed.inject(HttpTestingController).expectNone(() => true);
const LOST = new ProgressEvent('error');

describe('a slice', () => {
  it('is filled once, and anew when the user or the screen asks for fresh contents', () => {
    const { store, shelf, goTo } = start();
    store.dispatch(getTags({}));
    expect(shelf().loadingStatus.tags).toBe(true);
    // An empty list counts as not known, so the next `getTags({})` asks again. After ['old'] it's
    // answered from the slice.
    requestTo('/tags').flush([]);
    store.dispatch(getTags({}));
    requestTo('/tags').flush(['old']);
    store.dispatch(getTags({}));
    expectNoRequest();
    expect(shelf()).toMatchObject({ tags: ['old'], loadingStatus: { tags: false } });

    store.dispatch(getTags({ forceUpdate: true }));
    requestTo('/tags').flush(['new']);
    // `forceUpdate` is left out of the key under which a load is remembered, so the three kinds of
    // `getTags` are one entry and the pull sends one request.
    store.dispatch(refreshContents());
    requestTo('/tags').flush(['newest']);
    expect(shelf().tags).toEqual(['newest']);
    goTo('/v2/elsewhere');
    store.dispatch(refreshContents());
    expectNoRequest();
  });

  it('gets anew what the screen has asked for, with its ids', () => {
    const { store, shelf, goTo } = start();
    store.dispatch(getBook({ id: 1 }));
    requestTo('/books/1').flush('One');
    goTo('/v2/desk');
    // The first load from another address clears what was remembered, so book 1 drops out. The
    // second load of book 2 has the same key as the first and replaces it: the pull repeats 2 and
    // 3.
    for (const id of [2, 3, 2]) store.dispatch(getBook({ id }));
    // Takes the requests so far off the controller's list, so that those of the pull are the only
    // ones left for each book.
    TestBed.inject(HttpTestingController).match(() => true);
    store.dispatch(refreshContents());
    requestTo('/books/2').flush('Two');
    requestTo('/books/3').flush('Three');
    expect(shelf().books).toEqual({ 1: 'One', 2: 'Two', 3: 'Three' });
  });

  it('tells which load has failed, keeps what it has, and can try again', () => {
    const { store, shelf } = start();
    store.dispatch(getBook({ id: 1 }));
    store.dispatch(getBook({ id: 2 }));
    store.dispatch(getTags({}));
    requestTo('/books/1').flush('Lent', { status: 403, statusText: 'Forbidden' });
    expect(shelf()).toMatchObject({
      loadingStatus: { books: { 1: false, 2: true }, tags: true },
      failures: { books: { 1: { reason: 'Lent' } } },
    });

    // The failure carries the action that started the load. Dispatched again, it raises the flag
    // and clears the failure, and since the slice has no book 1, the server is asked.
    store.dispatch(shelf().failures!.books![1]!.load);
    expect(shelf()).toMatchObject({
      loadingStatus: { books: { 1: true } },
      failures: { books: { 1: undefined } },
    });
    requestTo('/books/1').flush('One');
    requestTo('/books/2').flush('Two');
    requestTo('/tags').error(LOST);
    expect(shelf()).toMatchObject({
      books: { 1: 'One', 2: 'Two' },
      loadingStatus: { books: { 1: false, 2: false }, tags: false },
    });
  });

  it('asks by itself again for an answer that has not come, once the server is there', async () => {
    vi.useFakeTimers();
    const { store, shelf } = start();
    store.dispatch(getBook({ id: 1 }));
    requestTo('/books/1').error(LOST);
    expect(shelf().failures?.books?.[1]).toBeDefined();
    // The failure is already in the state while the effect goes on waiting. It probes `/alive`,
    // and probes again after a failed try; only when that answers does the book's request go out
    // again.
    await vi.advanceTimersByTimeAsync(2_000);
    requestTo('/alive').error(LOST);
    await vi.advanceTimersByTimeAsync(5_000);
    requestTo('/alive').flush('true');
    await vi.advanceTimersByTimeAsync(0);
    requestTo('/books/1').flush('One');
    expect(shelf()).toMatchObject({ books: { 1: 'One' }, failures: { books: { 1: undefined } } });
  });

  it('does not let an older request fail what a newer one has brought', () => {
    const { store, shelf } = start();
    store.dispatch(getTags({}));
    const older = requestTo('/tags');
    // Both loads have the same key and so share a group, where `switchMap` drops the older
    // request. Were it still running, its failure could be noted after the newer success.
    store.dispatch(getTags({ forceUpdate: true }));
    expect(older.cancelled).toBe(true);
    requestTo('/tags').flush(['new']);
    expect(shelf()).toMatchObject({ tags: ['new'], failures: { tags: undefined } });
  });

  it('asks again for what the end of the session has stopped', () => {
    const { store, shelf } = start();
    store.dispatch(getBook({ id: 1 }));
    store.dispatch(getBook({ id: 2 }));
    requestTo('/books/1').flush('One');
    requestTo('/books/2').flush('Please sign in.', { status: 401, statusText: 'Unauthorized' });
    // Only book 2 was stopped by the 401. Book 1 has its answer, so its stream is over and nothing
    // repeats it.
    TestBed.inject(EventsService).broadcast('sessionIsBack');
    requestTo('/books/2').flush('Two');
    expect(shelf()).toMatchObject({
      books: { 1: 'One', 2: 'Two' },
      failures: { books: { 2: undefined } },
    });
    TestBed.inject(EventsService).broadcast('sessionIsBack');
    expectNoRequest();
  });

  it('ends a load that has nothing to ask the server for', () => {
    const { store, shelf } = start();
    store.dispatch(getBook({ id: -1 }));
    // The empty stream is turned into an error, which ends as a failure. Without that, no action
    // would follow the start and the flag would stay up.
    expect(shelf().loadingStatus.books[-1]).toBe(false);
  });

  it('takes only the latest answer where the earlier ones are worthless', () => {
    const { store, shelf } = start();
    store.dispatch(search({ text: 'a' }));
    const early = requestTo('/search/a');
    // With `onlyLatest`, all searches share one group whatever their text, so 'ab' cancels 'a'.
    // For books, another id would be another group.
    store.dispatch(search({ text: 'ab' }));
    expect(early.cancelled).toBe(true);
    requestTo('/search/ab').flush('Abacus');
    expect(shelf().found).toBe('Abacus');
    // The search's `followUp` has dispatched `getTags`, which goes through the effect for tags
    // like one from a screen.
    requestTo('/tags').flush(['follows']);
    expect(shelf().tags).toEqual(['follows']);
  });

  it('gets nothing that was asked for the user before', () => {
    const { store, shelf } = start();
    store.dispatch(getTags({}));
    const late = requestTo('/tags');
    // Signing out starts the effect's inner stream afresh, which cancels the open request and
    // forgets what a pull would repeat. That's why the refresh below asks for nothing until
    // `getTags` is dispatched again.
    store.dispatch(setAuthenticated({ authenticated: false }));
    expect(late.cancelled).toBe(true);
    store.dispatch(setAuthenticated({ authenticated: true }));
    store.dispatch(refreshContents());
    expectNoRequest();
    store.dispatch(getTags({}));
    requestTo('/tags').flush(['mine']);
    expect(shelf().tags).toEqual(['mine']);
  });
});
