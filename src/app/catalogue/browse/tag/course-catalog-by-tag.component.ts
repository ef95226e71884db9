/*
 * Shows the activities of the tag named in the address, under the title of that tag. The tags are
 * requested on creation because the heading comes from them; the activities are requested by an
 * effect whenever there is a tag id without a list. The failures of both requests meet in one
 * signal, and a retry repeats both requests.
 */
import { Component, computed, effect, inject, untracked } from '@angular/core';
import { TagPageComponent } from '@app/activities/tile';
import { selectRouteParam } from '@app/core/navigation/router.selectors';
import { Store } from '@ngrx/store';
import {
  type CatalogueTagActivity,
  ClassroomV2Service,
  selectCatalogueTagsFailure,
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
      (retry)="tryAgain()"
    />
  `,
})
export class CourseCatalogByTagComponent {
  private readonly store = inject(Store);
  private readonly classroomV2Service = inject(ClassroomV2Service);

  private readonly tagid = this.store.selectSignal(selectRouteParam('tagid'));
  protected readonly tag = this.store.selectSignal(selectRouteTag);
  protected readonly list = this.store.selectSignal(selectRouteTagActivities);
  private readonly listFailure = this.store.selectSignal(selectRouteTagActivitiesFailure);
  /**
   * Counts only while the tag is unknown: a failure of the list comes first, and failed tags don't
   * matter once the heading is there.
   */
  private readonly tagsFailure = this.store.selectSignal(selectCatalogueTagsFailure);
  /** Without the tags, the page has no heading. */
  protected readonly failure = computed(
    () => this.listFailure() ?? (this.tag() ? undefined : this.tagsFailure()),
  );

  constructor() {
    this.store.dispatch(getCatalogueTags());
    // Also when the address leads on to another tag.
    effect(() => {
      // An empty array counts as loaded; only a missing list sends a request. `untracked` keeps
      // signals read during the dispatch from becoming further triggers of this effect.
      if (this.tagid() && !this.list()) untracked(() => this.getActivities());
    });
  }

  protected tryAgain(): void {
    this.store.dispatch(getCatalogueTags());
    this.getActivities();
  }

  private getActivities(): void {
    this.store.dispatch(getCatalogueActivitiesOfRouteTag());
  }

  protected onActivityClicked(item: CatalogueTagActivity): void {
    this.classroomV2Service.navigateToClassroomActivity(item);
  }
}
