/*
 * Declares the actions of the portfolio's three loads: the whole list, the tags, and the
 * activities of a single tag. The first two start without a payload, while the third carries its
 * tag's id from start to success, so that loads of several tags can be told apart. One more action
 * reports that a tag has intersected.
 */
import { createAction, props } from '@ngrx/store';
import type { Activity, TagRow } from './activity';

export const PortfolioActions = {
  GET_PORTFOLIO_START: '[Activity] Get Portfolio',
  GET_PORTFOLIO_SUCCESS: '[Activity] Get Portfolio Success',
  GET_TAGS_START: '[Activity] Get Portfolio Tags',
  GET_TAGS_SUCCESS: '[Activity] Get Portfolio Tags Success',
  GET_BY_TAG_ID_START: '[Activities] Get Portfolio By Tag Id',
  GET_BY_TAG_ID_SUCCESS: '[Activities] Get Portfolio By Tag Id Success',
  TAG_HAS_INTERSECTED: '[Activities] Portfolio Tag has intersected',
} as const;

/** The whole portfolio in one list. */
export const getPortfolio = createAction(PortfolioActions.GET_PORTFOLIO_START);
export const getPortfolioSuccess = createAction(
  PortfolioActions.GET_PORTFOLIO_SUCCESS,
  props<{ portfolio: Activity[] }>(),
);

export const getPortfolioTags = createAction(PortfolioActions.GET_TAGS_START);
export const getPortfolioTagsSuccess = createAction(
  PortfolioActions.GET_TAGS_SUCCESS,
  props<{ tags: TagRow[] }>(),
);
/**
 * The portfolio's reducer only marks the tag on this. Its activities are asked for separately,
 * with `getPortfolioByTagId`.
 */
export const portfolioTagHasIntersected = createAction(
  PortfolioActions.TAG_HAS_INTERSECTED,
  props<{ tagId: number }>(),
);
export const getPortfolioByTagId = createAction(
  PortfolioActions.GET_BY_TAG_ID_START,
  props<{ tagId: number }>(),
);
/**
 * The id tells which load has ended; the lists come already keyed, ready to be merged into the
 * state.
 */
export const getPortfolioByTagIdSuccess = createAction(
  PortfolioActions.GET_BY_TAG_ID_SUCCESS,
  props<{ tagId: number; activitiesByTagId: Record<string, Activity[]> }>(),
);
