/*
 * Picks the contact text and the failure of its loading out of the slice `contactpage`; each may
 * be undefined.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { ContactPageState } from './contact-page.reducer';

const selectContactPage = createFeatureSelector<ContactPageState>('contactpage');

export const selectContactContent = createSelector(selectContactPage, ({ content }) => content);
export const selectContactFailure = createSelector(
  selectContactPage,
  ({ failures }) => failures?.content,
);
