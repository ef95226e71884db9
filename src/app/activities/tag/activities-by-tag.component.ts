import { Component, effect, inject, input, numberAttribute, untracked } from '@angular/core';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ContentElementContainerComponent } from '@app/ui/content-element/content-element-container.component';
import { ContentElementPlaceholderComponent } from '@app/ui/content-element/content-element-placeholder.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { Store } from '@ngrx/store';
import {
  type Activity,
  ActivitiesV2Service,
  selectActivitiesOfRouteTag,
  selectActivitiesOfRouteTagFailure,
  selectActivitiesTagOfRoute,
} from '../data';
import { getActivitiesByTagId, getActivitiesTags } from '../data/activities.actions';
import { ActivityTilesComponent, NoActivitiesComponent } from '../tile';

/** All activities of a tag. */
@Component({
  imports: [
    ActivityTilesComponent,
    ContentElementContainerComponent,
    ContentElementPlaceholderComponent,
    FailedListComponent,
    NoActivitiesComponent,
    SafePipe,
  ],
  template: `
    <vl-contentelement-container [displayScrollButtons]="false">
      <h2 vl-contentelement-container-title [innerHTML]="tag()?.title | safe: 'html'"></h2>
      @if (list(); as activities) {
        <vl-activity-tiles
          [maximizeOnPhones]="true"
          [activities]="activities"
          (choose)="onActivityClicked($event)"
        />
        @if (!activities.length) {
          <vl-no-activities />
        }
      } @else if (failure(); as failure) {
        <vl-failed-list [text]="failure.reason" (retry)="getActivities(tagid())" />
      } @else {
        @for (_ of [1, 2, 3]; track $index) {
          <vl-contentelement-placeholder />
        }
      }
    </vl-contentelement-container>
  `,
})
export class ActivitiesByTagComponent {
  readonly tagid = input.required({ transform: numberAttribute });

  private readonly store = inject(Store);
  private readonly activities = inject(ActivitiesV2Service);

  protected readonly tag = this.store.selectSignal(selectActivitiesTagOfRoute);
  protected readonly list = this.store.selectSignal(selectActivitiesOfRouteTag);
  protected readonly failure = this.store.selectSignal(selectActivitiesOfRouteTagFailure);

  constructor() {
    this.store.dispatch(getActivitiesTags());
    // Also when the list has been dropped, since the learner has worked on something.
    effect(() => {
      const tagId = this.tagid();
      if (!this.list()) untracked(() => this.getActivities(tagId));
    });
  }

  protected getActivities(tagId: number): void {
    this.store.dispatch(getActivitiesByTagId({ tagId }));
  }

  protected onActivityClicked(activity: Activity): void {
    this.activities.onActivityClicked(activity);
  }
}
