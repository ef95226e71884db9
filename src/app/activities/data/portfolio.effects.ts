/*
 * Ties each of the portfolio's start actions to a request of the service and to the success action
 * for its answer. All three loads name the same address for refreshing, and a selector for what
 * the store already holds. For the lists of single tags, that selector and the request depend on
 * the action's tag.
 */
import { inject } from '@angular/core';
import { loadEffect } from '@app/core/requests/load-effect';
import { createSelector } from '@ngrx/store';
import { tagKey } from './activity';
import * as actions from './portfolio.actions';
import {
  selectPortfolio,
  selectPortfolioActivitiesByTagIdMap,
  selectPortfolioTags,
} from './portfolio.selectors';
import { PortfolioService } from './portfolio.service';

const ROUTE = 'v2/activities/portfolio';

export class PortfolioEffects {
  private readonly portfolio = inject(PortfolioService);

  readonly getPortfolioEffect$ = loadEffect({
    on: actions.getPortfolio,
    refreshOn: ROUTE,
    known: selectPortfolio,
    request: () => this.portfolio.getPortfolio$(),
    success: (portfolio) => actions.getPortfolioSuccess({ portfolio }),
  });

  readonly getPortfolioTagsEffect$ = loadEffect({
    on: actions.getPortfolioTags,
    refreshOn: ROUTE,
    known: selectPortfolioTags,
    request: () => this.portfolio.getPortfolioTags$(),
    success: (tags) => actions.getPortfolioTagsSuccess({ tags }),
  });

  readonly getPortfolioActivitiesByTagIdEffect$ = loadEffect({
    on: actions.getPortfolioByTagId,
    refreshOn: ROUTE,
    // Made anew for each action, because what is known differs from tag to tag. It gives a record
    // with one key, the same shape as the request's answer, and not the bare list.
    known: ({ tagId }) =>
      createSelector(selectPortfolioActivitiesByTagIdMap, (lists) => {
        const list = lists[tagKey(tagId)];
        // Without a list this is undefined rather than a record around undefined. An empty list is
        // truthy, so a tag without activities still counts as known.
        return list && { [tagKey(tagId)]: list };
      }),
    request: ({ tagId }) => this.portfolio.getPortfolioActivitiesByTagId$(tagId),
    success: (activitiesByTagId, { tagId }) =>
      actions.getPortfolioByTagIdSuccess({ tagId, activitiesByTagId }),
  });
}
