import { load, type LoadStatus, withLoads } from '@app/core/requests/load-status';
import { createReducer, on } from '@ngrx/store';
import { contentHasEnded } from './activities.actions';
import type { BillboardItem } from './billboard-item';
import * as actions from './billboards.actions';

export interface BillboardsState extends LoadStatus<{ items: boolean }> {
  /** Outlives the page, so that each visit shows the next billboard. */
  currentIndex: number;
  items: BillboardItem[];
  /** The learner has worked on something, which may no longer be advertised. */
  isOutOfDate?: boolean;
}

const initialState: BillboardsState = {
  loadingStatus: { items: true },
  currentIndex: 0,
  items: [],
};

/** Steps through the billboards, and from the last one to the first. */
const step = (state: BillboardsState, by: number): BillboardsState => {
  const count = state.items.length || 1;
  return { ...state, currentIndex: (state.currentIndex + by + count) % count };
};

export const billboardsReducer = withLoads(
  { items: load(actions.getBillboards, actions.getBillboardsSuccess) },
  createReducer(
    initialState,
    on(actions.getBillboardsSuccess, (state, { billboards: { items } }) => ({
      ...state,
      items,
      // There may be fewer than before.
      currentIndex: state.currentIndex < items.length ? state.currentIndex : 0,
      isOutOfDate: false,
    })),
    on(contentHasEnded, (state) => ({ ...state, isOutOfDate: true })),
    on(actions.incrementBillboardIndex, (state) => step(state, 1)),
    on(actions.decrementBillboardIndex, (state) => step(state, -1)),
  ),
);
