/*
 * Declares the NgRx actions that load a store front in two steps, first the widget and then its
 * items, and one more that asks for a navigation. A load is a pair: a start action without a
 * payload, and a success action that carries the answer. The effects lead from one to the other,
 * and the reducer stores what the success actions bring.
 */
import { createAction, props } from '@ngrx/store';
import type { StoreFrontItem, StoreFrontWidget } from './store-front-item';

export const FeaturesActions = {
  GET_WIDGET_START: '[Features] Get Widget',
  GET_WIDGET_SUCCESS: '[Features] Get Widget Success',
  GET_ITEMS_START: '[Features] Get StoreFront Items',
  GET_ITEMS_SUCCESS: '[Features] Get StoreFront Items Success',
  NAVIGATE_TO_ITEM_ROUTE: '[Features] Navigate to Item Route',
} as const;

export const getStoreFrontWidget = createAction(FeaturesActions.GET_WIDGET_START);
/** Not every dashboard has a store front. */
export const getStoreFrontWidgetSuccess = createAction(
  FeaturesActions.GET_WIDGET_SUCCESS,
  props<{ storeFrontWidget?: StoreFrontWidget }>(),
);
export const getStoreFrontItems = createAction(FeaturesActions.GET_ITEMS_START);
export const getStoreFrontItemsSuccess = createAction(
  FeaturesActions.GET_ITEMS_SUCCESS,
  props<{ featureItems: StoreFrontItem[] }>(),
);
export const navigateToItemRoute = createAction(
  FeaturesActions.NAVIGATE_TO_ITEM_ROUTE,
  props<{ route: string | (string | number)[] }>(),
);
