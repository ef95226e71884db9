import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { HistoryState, RouteStackEntry } from './history.reducer';
import { selectUrl } from './router.selectors';

/** On these routes the back button is hidden. */
export const rootViews = [['v2', 'activities']];
/** Where back navigation leads when nothing else applies. */
export const defaultRootView = ['v2', 'activities'];

const selectHistory = createFeatureSelector<HistoryState>('history');
export const selectRouteStack = createSelector(selectHistory, ({ routeStack }) => routeStack);
/** A query doesn't make another screen of it. */
const selectCurrentPath = createSelector(selectUrl, (url) => url.replace(/\?.*/, ''));
const selectSegments = createSelector(selectCurrentPath, (path) => path.slice(1).split('/'));

const startsWith = (segments: string[], rootView: string[]) =>
  rootView.every((segment, index) => segments[index] === segment);

/** The latest visited route that isn't the current one; the empty path when there is none. */
export const selectBackTarget = createSelector(
  selectRouteStack,
  selectCurrentPath,
  (stack, current): RouteStackEntry =>
    stack.findLast(({ path }) => path !== '' && path !== current) ?? { path: '', params: {} },
);

export const selectIsRootView = createSelector(selectSegments, (segments) =>
  rootViews.some((view) => view.length === segments.length && startsWith(segments, view)),
);

export const selectRootViewForUrl = createSelector(
  selectSegments,
  (segments) => rootViews.find((view) => startsWith(segments, view)) ?? defaultRootView,
);

/** The session's slice says whose front page is front end 1's: it isn't among the root views. */
const selectIsFrontEnd1User = (state: { frontEndEnv?: { hasFrontEndV2?: boolean } }) =>
  state.frontEndEnv?.hasFrontEndV2 === false;

/** Where the way back ends. */
export const selectStartView = createSelector(
  selectRootViewForUrl,
  selectIsFrontEnd1User,
  (rootView, isFrontEnd1User) => (isFrontEnd1User ? ['frontinit'] : rootView),
);

/** The app was opened directly on this screen. */
export const selectIsFirstNavigation = createSelector(
  selectHistory,
  ({ navigationId }) => navigationId <= 2,
);
