/*
 * Connects the store with the server: asking for the tags yields one row for each tag, and asking
 * for a tag's list yields tiles under that tag's key. Both loads come with a selector for what the
 * store already holds, which gives undefined once that is out of date. The end of a course feeds
 * into this through contentHasEnded, on which the reducers mark the rows and empty the lists.
 */
import { inject } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { loadEffect } from '@app/core/requests/load-effect';
import { createEffect } from '@ngrx/effects';
import { createSelector } from '@ngrx/store';
import { fromEventPattern, map, merge } from 'rxjs';
import { ActivitiesV2Service } from './activities-v2.service';
import * as actions from './activities.actions';
import { selectActivitiesByTagIdMap, selectCurrentActivitiesTags } from './activities.selectors';
import { type Activity, tagKey, type TagRow } from './activity';
import { toTile } from './activity-tile';

/** With each of these, the server has results that the lists don't know. */
const ENDS_OF_CONTENT = [
  'SCORMDidTerminateNotification',
  'SCORMDidTerminateWithAdlNavRequestNotification',
  'LegacySCORMDidTerminateNotification',
] as const;

/** Loads the rows of activities of front end 2, and their contents when they come into view. */
export class ActivitiesEffects {
  private readonly activities = inject(ActivitiesV2Service);
  private readonly events = inject(EventsService);

  readonly activitiesTagsEffect$ = loadEffect({
    on: actions.getActivitiesTags,
    refreshOn: (address) => address === 'v2/activities',
    known: selectCurrentActivitiesTags,
    // New rows start as not seen. The reducer puts the mark back on those that had been seen
    // before.
    request: () =>
      this.activities
        .getTags$()
        .pipe(
          map((tags): TagRow[] =>
            tags.map(({ id, title }) => ({ id, title, hasIntersected: false })),
          ),
        ),
    success: (activitiesTags) => actions.getActivitiesTagsSuccess({ activitiesTags }),
  });

  readonly activitiesByTagIdEffect$ = loadEffect({
    on: actions.getActivitiesByTagId,
    // Fits v2/activities and v2/activities/tag/5, but not v2/activities/readmore.
    refreshOn: (address) => /^v2\/activities($|\/tag\/)/.test(address),
    known: ({ tagId }) =>
      createSelector(selectActivitiesByTagIdMap, (lists) => {
        // The key is looked up with "in", so an empty list counts as known. The result has the
        // same shape as that of the request.
        const key = tagKey(tagId);
        return key in lists ? { [key]: lists[key]! } : undefined;
      }),
    request: ({ tagId }) =>
      this.activities
        .getActivitiesByTagId$(tagId)
        .pipe(map((list): Record<string, Activity[]> => ({ [tagKey(tagId)]: list.map(toTile) }))),
    success: (activitiesByTagId, { tagId }) =>
      actions.getActivitiesByTagIdSuccess({ tagId, activitiesByTagId }),
  });

  /**
   * What events.on returns is the function that ends the subscription, and fromEventPattern hands
   * it back as the second argument on release.
   */
  readonly contentEndEffect$ = createEffect(() =>
    merge(
      ...ENDS_OF_CONTENT.map((name) =>
        fromEventPattern(
          (handler: () => void) => this.events.on(name, () => handler()),
          (_, release: () => void) => release(),
        ),
      ),
    ).pipe(map(() => actions.contentHasEnded())),
  );
}
