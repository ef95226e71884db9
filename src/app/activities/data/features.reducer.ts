import { createReducer, on } from '@ngrx/store';
import * as actions from './features.actions';
import type { StoreFrontItem, StoreFrontWidget } from './store-front-item';

/** The store front above the activities of front end 2. */
export interface FeaturesState {
  storeFrontWidget?: StoreFrontWidget;
  featureItems?: StoreFrontItem[];
}

const initialState: FeaturesState = {};

export const featuresReducer = createReducer(
  initialState,
  on(actions.getStoreFrontWidgetSuccess, (state, { storeFrontWidget }) => ({
    ...state,
    storeFrontWidget,
  })),
  on(actions.getStoreFrontItemsSuccess, (state, { featureItems }) => ({ ...state, featureItems })),
);
