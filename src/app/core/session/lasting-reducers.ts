import {
  type Action,
  type ActionReducer,
  type ActionReducerFactory,
  type ActionReducerMap,
  combineReducers,
} from '@ngrx/store';

/**
 * Puts the slices together. A reducer that throws would end the store, and with it every screen: its
 * slice stays as it was, and the others go on.
 */
export const combineLastingReducers: ActionReducerFactory<object, Action> = (
  reducers,
  initialState,
) => {
  const slices = Object.entries(reducers as Record<string, ActionReducer<unknown>>);
  const lasting = slices.map(([name, reducer]) => [name, keepStateOnError(reducer)]);
  return combineReducers(
    Object.fromEntries(lasting) as ActionReducerMap<object>,
    initialState as object | undefined,
  );
};

const keepStateOnError =
  <State>(reducer: ActionReducer<State>): ActionReducer<State> =>
  (state, action) => {
    try {
      return reducer(state, action);
    } catch (error) {
      console.error('A slice stays as it was', action.type, error);
      return state as State;
    }
  };
