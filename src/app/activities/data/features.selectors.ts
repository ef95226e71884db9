/*
 * Reads the `features` slice for the views and the effects. The selectors build on one another, so
 * a derived one is computed again only when its input has changed.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { FeaturesState } from './features.reducer';

const selectState = createFeatureSelector<FeaturesState>('features');

export const selectStoreFrontWidget = createSelector(
  selectState,
  ({ storeFrontWidget }) => storeFrontWidget,
);
/**
 * False for null as well as for undefined: it doesn't tell a dashboard without a store front from
 * one whose answer is still to come.
 */
export const selectHasStoreFrontWidget = createSelector(selectStoreFrontWidget, Boolean);
export const selectStoreFrontWidgetId = createSelector(selectStoreFrontWidget, (one) => one?.id);
export const selectFeatureItems = createSelector(selectState, ({ featureItems }) => featureItems);
export const selectHasFeatureItems = createSelector(selectFeatureItems, (items) =>
  Boolean(items?.length),
);
/** Whether there's a store front is known, or can't be found out. */
export const selectHasAskedForStoreFront = createSelector(
  selectState,
  ({ storeFrontWidget, failures }) =>
    storeFrontWidget !== undefined || failures?.storeFrontWidget !== undefined,
);
export const selectFeatureItemsLoading = createSelector(
  selectState,
  ({ loadingStatus }) => loadingStatus.featureItems,
);
/**
 * If both loads have failed, the widget's failure is the one reported.
 */
export const selectFeaturesFailure = createSelector(
  selectState,
  ({ failures }) => failures?.storeFrontWidget ?? failures?.featureItems,
);
