import { createReducer, on } from '@ngrx/store';
import { purgeTexts, setTextSuccess } from './i18n.actions';

/** Texts in the user's language by their keys, such as "core::back". */
export type I18nState = Record<string, string>;

export const initialI18nState: I18nState = {};

export const i18nReducer = createReducer(
  initialI18nState,
  on(setTextSuccess, (state, { i18nEntry }) => ({ ...state, [i18nEntry.key]: i18nEntry.value })),
  on(purgeTexts, () => initialI18nState),
);
