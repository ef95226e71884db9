import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { FeaturesState } from './features.reducer';

const selectState = createFeatureSelector<FeaturesState>('features');

export const selectStoreFrontWidget = createSelector(
  selectState,
  ({ storeFrontWidget }) => storeFrontWidget,
);
export const selectHasStoreFrontWidget = createSelector(selectStoreFrontWidget, Boolean);
export const selectStoreFrontWidgetId = createSelector(selectStoreFrontWidget, (one) => one?.id);
export const selectFeatureItems = createSelector(selectState, ({ featureItems }) => featureItems);
export const selectHasFeatureItems = createSelector(selectFeatureItems, (items) =>
  Boolean(items?.length),
);
