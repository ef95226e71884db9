import { Component, effect, inject, untracked } from '@angular/core';
import { ActivityTilesComponent, NoActivitiesComponent } from '@app/activities/tile';
import { selectRouteParam } from '@app/core/navigation/router.selectors';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ContentElementContainerComponent } from '@app/ui/content-element/content-element-container.component';
import { ContentElementPlaceholderComponent } from '@app/ui/content-element/content-element-placeholder.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { Store } from '@ngrx/store';
import {
  type CatalogueTagActivity,
  ClassroomV2Service,
  selectRouteTag,
  selectRouteTagActivities,
  selectRouteTagActivitiesFailure,
} from '../../data';
import {
  getCatalogueActivitiesOfRouteTag,
  getCatalogueTags,
} from '../../data/browsing/catalogue.actions';

/** Everything that the catalogue has on one subject. */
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
      @if (list(); as items) {
        <vl-activity-tiles
          [marks]="[]"
          [maximizeOnPhones]="true"
          [activities]="items"
          (choose)="onActivityClicked($event)"
        />
        @if (!items.length) {
          <vl-no-activities />
        }
      } @else if (failure(); as failed) {
        <vl-failed-list [text]="failed.reason" (retry)="getActivities()" />
      } @else {
        @for (_ of [1, 2, 3]; track $index) {
          <vl-contentelement-placeholder />
        }
      }
    </vl-contentelement-container>
  `,
})
export class CourseCatalogByTagComponent {
  private readonly store = inject(Store);
  private readonly classroomV2Service = inject(ClassroomV2Service);

  private readonly tagid = this.store.selectSignal(selectRouteParam('tagid'));
  protected readonly tag = this.store.selectSignal(selectRouteTag);
  protected readonly list = this.store.selectSignal(selectRouteTagActivities);
  protected readonly failure = this.store.selectSignal(selectRouteTagActivitiesFailure);

  constructor() {
    this.store.dispatch(getCatalogueTags());
    // Also when the address leads on to another tag.
    effect(() => {
      if (this.tagid() && !this.list()) untracked(() => this.getActivities());
    });
  }

  protected getActivities(): void {
    this.store.dispatch(getCatalogueActivitiesOfRouteTag());
  }

  protected onActivityClicked(item: CatalogueTagActivity): void {
    this.classroomV2Service.navigateToClassroomActivity(item);
  }
}
