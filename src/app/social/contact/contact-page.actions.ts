/*
 * Names the two steps of loading the contact text: the request, which carries nothing, and the
 * success, which carries the text.
 */
import { createAction, props } from '@ngrx/store';

export const ContactPageActions = {
  GET_CONTENT: '[Contact] Get Content',
  GET_CONTENT_SUCCESS: '[Contact] Get Content Success',
} as const;

export const getContent = createAction(ContactPageActions.GET_CONTENT);
export const getContentSuccess = createAction(
  ContactPageActions.GET_CONTENT_SUCCESS,
  props<{ content: string }>(),
);
