/*
 * Keeps the contact text in the store, while `withLoads` wraps the reducer to follow the loading
 * between request and success.
 */
import { load, type LoadStatus, withLoads } from '@app/core/requests/load-status';
import { createReducer, on } from '@ngrx/store';
import * as actions from './contact-page.actions';

export interface ContactPageState extends LoadStatus<{ content: boolean }> {
  /** HTML, once it's there. */
  content?: string;
}

/**
 * Without content: undefined means not loaded, an empty string means loaded but blank.
 */
const initialState: ContactPageState = { loadingStatus: { content: false } };

export const contactpageReducer = withLoads(
  { content: load(actions.getContent, actions.getContentSuccess) },
  createReducer(
    initialState,
    on(actions.getContentSuccess, (state, { content }) => ({ ...state, content })),
  ),
);
