/*
 * Picks one text out of the store's `i18n` slice, undefined until it has come.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { I18nState } from './i18n.reducer';

const selectI18n = createFeatureSelector<I18nState>('i18n');

export const selectI18nText = (textKey: string) =>
  createSelector(selectI18n, (texts) => texts[textKey]);
