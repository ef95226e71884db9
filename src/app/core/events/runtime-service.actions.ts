/*
 * Defines the action by which store code writes to the registry; its payload ties each value's
 * type to its key.
 */
import { createAction } from '@ngrx/store';
import type { RuntimeKey, RuntimeValues } from './runtime-keys';

export const RuntimeServiceActions = { RUNTIMESERVICE_SET: '[RuntimeService] Set' } as const;

/** Writes a value to the runtime registry. */
export const setRuntimeValue = createAction(
  RuntimeServiceActions.RUNTIMESERVICE_SET,
  <K extends RuntimeKey>(payload: { key: K; value: RuntimeValues[K] }) => payload,
);
