import { createAction, props } from '@ngrx/store';

export const I18nActions = {
  SET_START: '[I18N] Set',
  SET_SUCCESS: '[I18N] Set Success',
  PURGE: '[I18N] Purge',
} as const;

/** Asks for the text of a key such as "core::back". */
export const setText = createAction(I18nActions.SET_START, props<{ i18nKey: string }>());
export const setTextSuccess = createAction(
  I18nActions.SET_SUCCESS,
  props<{ i18nEntry: { key: string; value: string } }>(),
);
export const purgeTexts = createAction(I18nActions.PURGE);
