import type { Action, ActionCreator, ActionReducer } from '@ngrx/store';
import { type LoadFailure, requestFailed } from './loading.actions';

/** The part of a slice that tells how its loads are doing. `withLoads` keeps it. */
export interface LoadStatus<Flags extends object> {
  /** One flag for each load, or a record of flags where a load comes with an id. */
  loadingStatus: Flags;
  /** Whatever failed at its last try, under the same names. What the slice holds stays. */
  failures?: {
    [Name in keyof Flags]?: Flags[Name] extends boolean
      ? LoadFailure
      : Partial<Record<string, LoadFailure>>;
  };
}

type Id = string | number;

interface TrackedLoad {
  start: string;
  success: string;
  idOf?: (action: Action) => Id;
}

/** Names the two ends of a load and, where there's one flag for each id, the id in both. */
export const load = <Start extends ActionCreator, Success extends ActionCreator>(
  start: Start,
  success: Success,
  idOf?: (action: ReturnType<Start> | ReturnType<Success>) => Id,
): TrackedLoad => ({
  start: start.type,
  success: success.type,
  idOf: idOf as TrackedLoad['idOf'],
});

/**
 * Keeps a slice's flags and failures: a start raises the flag and forgets the last failure, the success
 * or the failure lowers it.
 *
 * ```ts
 * export interface NewsState extends LoadStatus<{ tags: boolean; threads: Record<number, boolean> }> {
 *   tags: NewsTag[];
 *   …
 * }
 * export const newsReducer = withLoads(
 *   {
 *     tags: load(actions.getTags, actions.getTagsSuccess),
 *     threads: load(actions.getThread, actions.getThreadSuccess, ({ threadId }) => threadId),
 *   },
 *   createReducer(initialState, on(actions.getTagsSuccess, …), …),
 * );
 * ```
 *
 * The screen offers to try again by dispatching the failure's own `load`:
 *
 * ```ts
 * export const selectTagsFailure = createSelector(selectNews, ({ failures }) => failures?.tags);
 * …
 * protected tryAgain({ load }: LoadFailure) { this.store.dispatch(load); }
 * ```
 */
export function withLoads<State extends LoadStatus<object>>(
  loads: { [Name in keyof State['loadingStatus']]?: TrackedLoad },
  reducer: ActionReducer<State>,
): ActionReducer<State> {
  const tracked = Object.entries<TrackedLoad | undefined>(loads);
  return (state, action) => {
    const next = reducer(state, action);
    const failure = isFailure(action) ? action : undefined;
    const { load, reason, isForbidden }: Partial<LoadFailure> = failure ?? {};
    const { type } = load ?? action;
    const [name, ends] =
      tracked.find(([, one]) => one?.start === type || one?.success === type) ?? [];
    if (!name || !ends) return next;

    const id = ends.idOf?.(load ?? action);
    const put = (all: object | undefined, value: unknown) => {
      const held = (all as Record<string, object> | undefined)?.[name];
      return { ...all, [name]: id === undefined ? value : { ...held, [id]: value } };
    };
    return {
      ...next,
      loadingStatus: put(next.loadingStatus, !failure && type === ends.start),
      failures: put(next.failures, failure && { load, reason, isForbidden }),
    };
  };
}

const isFailure = (action: Action): action is ReturnType<typeof requestFailed> =>
  action.type === requestFailed.type;
