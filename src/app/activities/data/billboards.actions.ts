/*
 * Defines the actions that ask for the start page's billboards, deliver them and step through
 * them. The request and the steps carry no data: an effect fetches the items, and the reducer
 * works out the next index itself.
 */
import { createAction, props } from '@ngrx/store';
import type { BillboardItem } from './billboard-item';

export const BillboardActions = {
  GET_BILLBOARDS_START: '[Billboard] Get Billboards',
  GET_BILLBOARDS_SUCCESS: '[Billboard] Get Billboards Success',
  INCREMENT_INDEX: '[Billboard] Increment Billboard index',
  DECREMENT_INDEX: '[Billboard] Decrement Billboard index',
} as const;

export const getBillboards = createAction(BillboardActions.GET_BILLBOARDS_START);
export const getBillboardsSuccess = createAction(
  BillboardActions.GET_BILLBOARDS_SUCCESS,
  props<{ billboards: { items: BillboardItem[] } }>(),
);
export const incrementBillboardIndex = createAction(BillboardActions.INCREMENT_INDEX);
export const decrementBillboardIndex = createAction(BillboardActions.DECREMENT_INDEX);
