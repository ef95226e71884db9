/*
 * Builds the entry page of the catalogue out of store signals: a strip of tags if there are at
 * least two, then the rows of activities. The tags are requested on creation and again on a retry,
 * while the content of a row is requested only when that row reports that it has been seen.
 * Answers come back through the selectors, so the component holds no data of its own. A click on a
 * tag leaves through an action, a click on an activity through the classroom service.
 */
import { Component, computed, inject } from '@angular/core';
import { ActivityRowsComponent, NoActivitiesComponent, type TileMark } from '@app/activities/tile';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { Store } from '@ngrx/store';
import {
  type CatalogueTagActivity,
  ClassroomV2Service,
  selectCatalogueRowContents,
  selectCatalogueTagCountForLayout,
  selectCatalogueTagsFailure,
  selectCatalogueTagsForLayout,
  selectCatalogueTagsLoading,
} from '../../data';
import {
  catalogueTagHasIntersected,
  getCatalogueActivitiesByTagId,
  getCatalogueTags,
  getShowCalendar,
  navigateToCatalogueTag,
} from '../../data/browsing/catalogue.actions';
import { TagsCategoryComponent } from './tags-category.component';

/** Where people look for something to learn: the subjects, and a row of tiles for each of them. */
@Component({
  imports: [
    ActivityRowsComponent,
    FailedListComponent,
    NoActivitiesComponent,
    TagsCategoryComponent,
  ],
  template: `
    @if (tagCount() > 1) {
      <tags-category [tags]="tags()" (onTagClicked)="openTag($event.id)" />
    }
    @if (failure(); as failed) {
      <vl-failed-list [failure]="failed" (retry)="getTags()" />
    } @else if (rows()?.length === 0) {
      <vl-no-activities />
    }
    <vl-activity-rows
      [hasTagPages]="true"
      [marks]="marks"
      [tags]="rows()"
      [contents]="contents()"
      (seen)="onRowSeen($event)"
      (choose)="onActivityClicked($event)"
      (chooseTag)="openTag($event)"
    />
  `,
})
export class CourseCatalogHomeComponent {
  private readonly store = inject(Store);
  private readonly classroomV2Service = inject(ClassroomV2Service);

  protected readonly marks: TileMark[] = ['padlock', 'progress'];
  protected readonly tags = this.store.selectSignal(selectCatalogueTagsForLayout);
  protected readonly tagCount = this.store.selectSignal(selectCatalogueTagCountForLayout);
  protected readonly contents = this.store.selectSignal(selectCatalogueRowContents);
  protected readonly failure = this.store.selectSignal(selectCatalogueTagsFailure);
  /**
   * Counts only as long as there are no tags: loading with a count of 0 leaves the rows undefined,
   * so the template doesn't claim that there are no activities, while loading with a count of 3
   * keeps the present rows on the page.
   */
  private readonly isLoading = this.store.selectSignal(selectCatalogueTagsLoading);
  /** Nothing while they're on their way. */
  protected readonly rows = computed(() =>
    this.isLoading() && !this.tagCount() ? undefined : this.tags(),
  );

  constructor() {
    this.getTags();
    this.store.dispatch(getShowCalendar());
  }

  /**
   * Shared by the constructor and the retry event, so a retry repeats the request for the tags but
   * not the one for the calendar setting.
   */
  protected getTags(): void {
    this.store.dispatch(getCatalogueTags());
  }

  /**
   * The first action records that the row has come into view, the second asks for its content,
   * which arrives later through `contents` and not as a result of this call.
   */
  protected onRowSeen(tagId: number): void {
    this.store.dispatch(catalogueTagHasIntersected({ tagId }));
    this.store.dispatch(getCatalogueActivitiesByTagId({ tagId }));
  }

  /**
   * The action takes text segments, hence the conversion: tag 12 gives 'v2', 'coursecatalog',
   * 'tag', '12', which the effect passes to the router unchanged.
   */
  protected openTag(tagId: number): void {
    const route = ['v2', 'coursecatalog', 'tag', `${tagId}`];
    this.store.dispatch(navigateToCatalogueTag({ route }));
  }

  protected onActivityClicked(item: CatalogueTagActivity): void {
    this.classroomV2Service.navigateToClassroomActivity(item);
  }
}
