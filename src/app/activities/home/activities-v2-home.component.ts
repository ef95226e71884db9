/*
 * Brings together three parts that load on their own: the billboards, the store front and the rows
 * of activities by tag. This component asks for the tags, and the two child components ask for
 * theirs; all results come back through the store. From these it works out what has failed,
 * whether the rows are known yet and whether there is nothing to show. A row's contents are
 * requested when the row is seen.
 */
import { Component, computed, inject } from '@angular/core';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { Store } from '@ngrx/store';
import * as data from '../data';
import {
  getActivitiesByTagId,
  getActivitiesTags,
  tagHasIntersected,
} from '../data/activities.actions';
import { navigateToItemRoute } from '../data/features.actions';
import { ActivityRowsComponent, NoActivitiesComponent } from '../tile';
import { ActivitiesBillboardComponent } from './activities-billboard.component';
import { FeaturesContainerComponent } from './features-container.component';

/** The start page of front end 2: what is advertised to the learner, and all that they have to learn. */
@Component({
  imports: [
    ActivitiesBillboardComponent,
    ActivityRowsComponent,
    FailedListComponent,
    FeaturesContainerComponent,
    NoActivitiesComponent,
  ],
  template: `
    <vl-activities-billboard />
    <vl-features-container />
    @if (failures().length) {
      <vl-failed-list [failure]="failures()[0]!" (retry)="tryAgain()" />
    }
    @if (isEmpty()) {
      <vl-no-activities />
    }
    <vl-activity-rows
      [hasTagPages]="true"
      [tags]="rows()"
      [contents]="contents()"
      (seen)="onRowSeen($event)"
      (choose)="onActivityClicked($event)"
      (chooseTag)="onTagClicked($event)"
    />
  `,
})
export class ActivitiesV2HomeComponent {
  private readonly store = inject(Store);
  private readonly activities = inject(data.ActivitiesV2Service);

  private readonly tags = this.store.selectSignal(data.selectActivitiesTags);
  protected readonly contents = this.store.selectSignal(data.selectActivityRowContents);
  private readonly tagsLoading = this.store.selectSignal(data.selectActivitiesTagsLoading);
  private readonly tagsFailure = this.store.selectSignal(data.selectActivitiesTagsFailure);
  private readonly billboardsLoading = this.store.selectSignal(data.selectBillboardsLoading);
  private readonly billboardsFailure = this.store.selectSignal(data.selectBillboardsFailure);
  private readonly billboardCount = this.store.selectSignal(data.selectBillboardCount);
  private readonly hasFeatureItems = this.store.selectSignal(data.selectHasFeatureItems);
  private readonly featuresFailure = this.store.selectSignal(data.selectFeaturesFailure);
  private readonly featuresLoading = this.store.selectSignal(data.selectFeatureItemsLoading);
  private readonly hasAskedForFeatures = this.store.selectSignal(data.selectHasAskedForStoreFront);

  /**
   * The order matters, as the template shows the first failure alone: if tags and billboards both
   * fail, the tags' failure is the one on display.
   */
  protected readonly failures = computed(() =>
    [this.tagsFailure(), this.billboardsFailure(), this.featuresFailure()].filter(
      (failure) => failure !== undefined,
    ),
  );

  /**
   * Undefined means that the tags aren't known yet, while an empty list means there are none. Tags
   * that are already there stay on the page during a reload.
   */
  protected readonly rows = computed(() =>
    this.tagsLoading() && !this.tags().length ? undefined : this.tags(),
  );

  /**
   * Before the store front has been asked for, nothing of it is loading and nothing is there,
   * which would pass for empty; hasAskedForFeatures rules that out. A failure also counts against
   * it, since what is missing then is unknown.
   */
  protected readonly isEmpty = computed(
    () =>
      !this.failures().length &&
      !this.tagsLoading() &&
      !this.billboardsLoading() &&
      this.hasAskedForFeatures() &&
      !this.featuresLoading() &&
      !this.tags().length &&
      !this.billboardCount() &&
      !this.hasFeatureItems(),
  );

  constructor() {
    this.store.dispatch(getActivitiesTags());
  }

  protected onRowSeen(tagId: number): void {
    this.store.dispatch(tagHasIntersected({ tagId }));
    this.store.dispatch(getActivitiesByTagId({ tagId }));
  }

  protected onActivityClicked(activity: data.Activity): void {
    this.activities.onActivityClicked(activity);
  }

  /**
   * Tag 5 leads to v2/activities/tag/5.
   */
  protected onTagClicked(tagId: number): void {
    this.store.dispatch(navigateToItemRoute({ route: ['v2', 'activities', 'tag', `${tagId}`] }));
  }

  /**
   * Every failure carries the action that repeats its request, so one click covers them all,
   * including those not on display. The list is read once, before the first dispatch can change
   * it.
   */
  protected tryAgain(): void {
    for (const { load } of this.failures()) this.store.dispatch(load);
  }
}
