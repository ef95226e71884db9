import { Component, effect, inject, untracked } from '@angular/core';
import { TagPageComponent } from '@app/activities/tile';
import { selectRouteParam } from '@app/core/navigation/router.selectors';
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
  imports: [TagPageComponent],
  template: `
    <vl-tag-page
      [marks]="[]"
      [heading]="tag()?.title"
      [list]="list()"
      [failure]="failure()"
      (choose)="onActivityClicked($event)"
      (retry)="getActivities()"
    />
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
