/*
 * Keeps the store front's widget and items, together with the status of their loads. `withLoads`
 * is told which start and success actions belong to which key, so the inner reducer has only the
 * payloads to store.
 */
import { load, type LoadStatus, withLoads } from '@app/core/requests/load-status';
import { createReducer, on } from '@ngrx/store';
import * as actions from './features.actions';
import type { StoreFrontItem, StoreFrontWidget } from './store-front-item';

/** The store front above the activities of front end 2. */
export interface FeaturesState extends LoadStatus<{
  storeFrontWidget: boolean;
  featureItems: boolean;
}> {
  /** Null for a dashboard that has none. */
  storeFrontWidget?: StoreFrontWidget | null;
  featureItems?: StoreFrontItem[];
}

/**
 * The widget counts as loading before anyone has asked for it; the items don't, as they wait for a
 * widget.
 */
const initialState: FeaturesState = {
  loadingStatus: { storeFrontWidget: true, featureItems: false },
};

/**
 * A missing widget is stored as null, so that undefined keeps meaning "no answer yet". The items
 * are dropped along with it, whereas a new widget keeps the present ones until their successors
 * arrive.
 */
export const featuresReducer = withLoads(
  {
    storeFrontWidget: load(actions.getStoreFrontWidget, actions.getStoreFrontWidgetSuccess),
    featureItems: load(actions.getStoreFrontItems, actions.getStoreFrontItemsSuccess),
  },
  createReducer(
    initialState,
    on(actions.getStoreFrontWidgetSuccess, (state, { storeFrontWidget }) => ({
      ...state,
      storeFrontWidget: storeFrontWidget ?? null,
      featureItems: storeFrontWidget && state.featureItems,
    })),
    on(actions.getStoreFrontItemsSuccess, (state, { featureItems }) => ({
      ...state,
      featureItems,
    })),
  ),
);
