/** @public */

import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { BillboardItem } from './billboard-item';
import type { BillboardsState } from './billboards.reducer';

export const selectBillboards = createFeatureSelector<BillboardsState>('billboards');

/**
 * True from the start, as the initial state sets it before anything has been requested.
 */
export const selectBillboardsLoading = createSelector(
  selectBillboards,
  ({ loadingStatus }) => loadingStatus.items,
);
export const selectBillboardsFailure = createSelector(
  selectBillboards,
  ({ failures }) => failures?.items,
);
export const selectBillboardIndex = createSelector(
  selectBillboards,
  ({ currentIndex }) => currentIndex,
);
export const selectBillboardItems = createSelector(selectBillboards, ({ items }) => items);
/** What needn't be asked for. */
export const selectCurrentBillboardItems = createSelector(
  selectBillboards,
  ({ items, isOutOfDate }) => (isOutOfDate ? undefined : items),
);
/**
 * The current index stays below this number, as the reducer wraps each step and goes back to 0
 * when a new list is too short. With no items both are 0.
 */
export const selectBillboardCount = createSelector(selectBillboardItems, ({ length }) => length);

/** The billboard that is shown. */
export const selectBillboardItem = createSelector(
  selectBillboards,
  ({ items, currentIndex }): BillboardItem | undefined => items[currentIndex],
);
/**
 * These fields follow the current index, so a step changes them all together. They are undefined
 * while no billboard stands at that index, as before the first answer.
 */
const selectField = <K extends keyof BillboardItem>(key: K) =>
  createSelector(selectBillboardItem, (item) => item?.[key]);

export const selectBillboardTitle = selectField('title');
export const selectBillboardVisibilityType = selectField('visibilityType');
export const selectBillboardOpen = selectField('open');
export const selectBillboardDuration = selectField('duration');
/**
 * Falls back to SEQUENCER without a billboard or a type, so readers always get a type.
 */
export const selectBillboardType = createSelector(
  selectBillboardItem,
  (item) => item?.type ?? 'SEQUENCER',
);

/**
 * May be absent as a whole or in parts, so the selectors built on it put in an empty text or
 * IMAGE.
 */
const selectMedia = selectField('billboardMedia');
export const selectBillboardImageUrl = createSelector(
  selectMedia,
  (media) => media?.imageUrl ?? '',
);
export const selectBillboardVideoUrl = createSelector(
  selectMedia,
  (media) => media?.videoUrl ?? '',
);
export const selectBillboardMediaType = createSelector(
  selectMedia,
  (media) => media?.mediaType ?? 'IMAGE',
);
