/*
 * Holds one flag in the store: the toggle action flips it, the reducer keeps it, and the selector
 * gives it to the views.
 */
import {
  createAction,
  createFeatureSelector,
  createReducer,
  createSelector,
  on,
} from '@ngrx/store';

export const TagsContainerActions = { TOGGLE: '[TagsContainer] Toggle' } as const;

export const tagsContainerToggle = createAction(TagsContainerActions.TOGGLE);

/** Whether the tag area of the file-sharing screens is expanded. */
export interface TagsContainerState {
  isExpanded: boolean;
}

export const initialTagsContainerState: TagsContainerState = { isExpanded: false };

export const tagsContainerReducer = createReducer(
  initialTagsContainerState,
  on(tagsContainerToggle, ({ isExpanded }) => ({ isExpanded: !isExpanded })),
);

/**
 * The reducer has to be registered under this same key, since the selector finds the state by that
 * name.
 */
export const selectTagsContainerIsExpanded = createSelector(
  createFeatureSelector<TagsContainerState>('tagsContainer'),
  ({ isExpanded }) => isExpanded,
);
