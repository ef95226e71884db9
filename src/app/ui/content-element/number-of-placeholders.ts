import { createSelector } from '@ngrx/store';

const counts = new Map<number, number>();

/**
 * As many empty entries as a row shows placeholders while it loads: 1 to 4, so that a page of such
 * rows looks alive. Each key, which is mostly the id of a row's tag, keeps its number, or rows would
 * jump when one comes back to them.
 */
export const selectNumberOfPlaceholders = (key: number) =>
  createSelector(
    () => {
      const count = counts.get(key) ?? Math.floor(Math.random() * 4) + 1;
      counts.set(key, count);
      return count;
    },
    (length): undefined[] => Array.from({ length }),
  );
