/*
 * Checks that a throwing reducer keeps its slice as it was, while the others take the action and
 * the error is reported once.
 */
import type { ActionReducerMap } from '@ngrx/store';
import { combineLastingReducers } from './lasting-reducers';

it('goes on with the other slices when a reducer throws', () => {
  const report = vi.spyOn(console, 'error').mockReturnValue();
  const count = (state = 0, { type }: { type: string }) => (type === 'count' ? state + 1 : state);
  const fragile = (state = 'whole', { type }: { type: string }) => {
    if (type === 'count') throw new Error('Unforeseen');
    return state;
  };
  const reduce = combineLastingReducers({ count, fragile } as ActionReducerMap<object>);
  // The first action builds { count: 0, fragile: 'whole' }; the second makes count 1 and fragile
  // throw.
  const state = reduce(reduce(undefined, { type: 'start' }), { type: 'count' });
  expect(state).toEqual({ count: 1, fragile: 'whole' });
  expect(report).toHaveBeenCalledOnce();
});
