/*
 * Holds the whole portfolio, its tags and the lists of single tags, each with the status of its
 * load. `withLoads` gets the pairs of actions, and for the lists also a function that picks the
 * tag's id, so that they're tracked one by one. The inner reducer stores the payloads, and goes
 * back to the initial state when content has ended.
 */
import { load, type LoadStatus, withLoads } from '@app/core/requests/load-status';
import { createReducer, on } from '@ngrx/store';
import { withIntersection } from './activities-tags.reducer';
import { contentHasEnded } from './activities.actions';
import type { Activity, TagRow } from './activity';
import * as actions from './portfolio.actions';

export interface PortfolioState extends LoadStatus<{
  portfolio: boolean;
  tags: boolean;
  /**
   * Keyed by the tag's plain id, unlike the lists themselves.
   */
  activitiesByTagId: Record<number, boolean>;
}> {
  portfolio?: Activity[];
  tags?: TagRow[];
  /** By `tagKey`. */
  activitiesByTagId: Record<string, Activity[]>;
}

/**
 * The portfolio and the tags count as loading before their first request, while a tag's list has
 * no status until it is asked for.
 */
const initialState: PortfolioState = {
  activitiesByTagId: {},
  loadingStatus: { portfolio: true, tags: true, activitiesByTagId: {} },
};

/**
 * A new list replaces that of its own tag and leaves the others alone. An intersection reported
 * before the tags have come changes nothing, as `tags` stays undefined.
 */
export const portfolioReducer = withLoads(
  {
    portfolio: load(actions.getPortfolio, actions.getPortfolioSuccess),
    tags: load(actions.getPortfolioTags, actions.getPortfolioTagsSuccess),
    activitiesByTagId: load(
      actions.getPortfolioByTagId,
      actions.getPortfolioByTagIdSuccess,
      ({ tagId }) => tagId,
    ),
  },
  createReducer(
    initialState,
    on(actions.getPortfolioSuccess, (state, { portfolio }) => ({ ...state, portfolio })),
    on(actions.getPortfolioTagsSuccess, (state, { tags }) => ({ ...state, tags })),
    on(actions.portfolioTagHasIntersected, (state, { tagId }) => ({
      ...state,
      tags: state.tags && withIntersection(state.tags, tagId),
    })),
    on(actions.getPortfolioByTagIdSuccess, (state, { activitiesByTagId }) => ({
      ...state,
      activitiesByTagId: { ...state.activitiesByTagId, ...activitiesByTagId },
    })),
    // What has been passed may belong in it now.
    on(contentHasEnded, () => initialState),
  ),
);
