/*
 * Shows the activities of one tag, whose id comes in through `tagid`. Two actions fill the store,
 * one for the tags and one for this tag's list; selectors hand the results on to the tag page as
 * its heading, list and failure. Clicks go to the activities service, and a retry dispatches both
 * actions anew.
 */
import {
  Component,
  computed,
  effect,
  inject,
  input,
  numberAttribute,
  untracked,
} from '@angular/core';
import { Store } from '@ngrx/store';
import {
  type Activity,
  ActivitiesV2Service,
  selectActivitiesOfRouteTag,
  selectActivitiesOfRouteTagFailure,
  selectActivitiesTagOfRoute,
  selectActivitiesTagsFailure,
} from '../data';
import { getActivitiesByTagId, getActivitiesTags } from '../data/activities.actions';
import { TagPageComponent } from '../tile';

/** All activities of a tag. */
@Component({
  imports: [TagPageComponent],
  template: `
    <vl-tag-page
      [heading]="tag()?.title"
      [list]="list()"
      [failure]="failure()"
      (choose)="onActivityClicked($event)"
      (retry)="tryAgain()"
    />
  `,
})
export class ActivitiesByTagComponent {
  /**
   * A string such as '12' becomes the number 12; text that isn't a number becomes NaN.
   */
  readonly tagid = input.required({ transform: numberAttribute });

  private readonly store = inject(Store);
  private readonly activities = inject(ActivitiesV2Service);

  protected readonly tag = this.store.selectSignal(selectActivitiesTagOfRoute);
  protected readonly list = this.store.selectSignal(selectActivitiesOfRouteTag);
  private readonly listFailure = this.store.selectSignal(selectActivitiesOfRouteTagFailure);
  private readonly tagsFailure = this.store.selectSignal(selectActivitiesTagsFailure);
  /** Without the tags, the page has no heading. */
  protected readonly failure = computed(
    () => this.listFailure() ?? (this.tag() ? undefined : this.tagsFailure()),
  );

  constructor() {
    this.store.dispatch(getActivitiesTags());
    // Also when the list has been dropped, since the learner has worked on something.
    effect(() => {
      const tagId = this.tagid();
      // Reading `list` makes the effect run again once it turns undefined, while an empty array
      // counts as loaded. `untracked` keeps signals read during the dispatch from becoming
      // dependencies.
      if (!this.list()) untracked(() => this.getActivities(tagId));
    });
  }

  /** The heading may be missing, too. */
  protected tryAgain(): void {
    this.store.dispatch(getActivitiesTags());
    this.getActivities(this.tagid());
  }

  protected onActivityClicked(activity: Activity): void {
    this.activities.onActivityClicked(activity);
  }

  private getActivities(tagId: number): void {
    this.store.dispatch(getActivitiesByTagId({ tagId }));
  }
}
