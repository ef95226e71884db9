import { Component, computed, inject, input, output } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import type { LoadFailure } from '@app/core/requests/loading.actions';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ContentElementContainerComponent } from '@app/ui/content-element/content-element-container.component';
import { ContentElementPlaceholderComponent } from '@app/ui/content-element/content-element-placeholder.component';
import { selectNumberOfPlaceholders } from '@app/ui/content-element/number-of-placeholders';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { IntersectionObserverDirective } from '@app/ui/intersection-observer.directive';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { ChevronRightComponent } from '@app/ui/status-icons/status-icons';
import { Store } from '@ngrx/store';
import { type Activity, activityKey, type RowContents, tagKey, type TagRow } from '../data';
import { ActivityTileComponent, USUAL_MARKS } from './activity-tile.component';

/**
 * A row of tiles for each tag. The page loads a row's activities when it's told that the row is `seen`;
 * so it is again when the list of a row in view has been dropped.
 */
@Component({
  selector: 'vl-activity-rows',
  imports: [
    ActivityTileComponent,
    BitByBitPipe,
    ChevronRightComponent,
    ContentElementContainerComponent,
    ContentElementPlaceholderComponent,
    FailedListComponent,
    IntersectionObserverDirective,
    PlaceholderItemComponent,
    SafePipe,
  ],
  templateUrl: './activity-rows.component.html',
  styleUrl: './activity-rows.component.scss',
})
export class ActivityRowsComponent {
  /** While they're on their way, placeholders keep their place. */
  readonly tags = input.required<readonly TagRow[] | undefined>();
  readonly contents = input.required<RowContents>();
  readonly marks = input(USUAL_MARKS);
  /** The headings lead on to a page of their tag. */
  readonly hasTagPages = input(false);

  readonly seen = output<number>();
  readonly choose = output<Activity>();
  readonly chooseTag = output<number>();

  protected readonly activityKey = activityKey;
  private readonly store = inject(Store);
  private readonly told = new Set<number>();
  private readonly waiting = computed(() =>
    this.tags()
      ?.filter(({ id }) => !this.listOf(id))
      .map(({ id }) => id)
      .join(),
  );
  /** Whenever other rows lack their lists, those in view are reported anew. */
  protected readonly waiting$ = toObservable(this.waiting);

  protected readonly onSeen = ({ target }: IntersectionObserverEntry): void => {
    const id = Number(target.getAttribute('data-tagid'));
    const { loading, failures } = this.contents();
    if (loading[id] || !this.tags()?.some((tag) => tag.id === id)) return;
    // A failed list waits for the user, but has another chance at the next visit.
    if (this.told.has(id) && (this.listOf(id) || failures[id])) return;
    this.told.add(id);
    this.seen.emit(id);
  };

  protected listOf(tagId: number): Activity[] | undefined {
    return this.contents().lists[tagKey(tagId)];
  }

  protected placeholdersOf(tagId: number): undefined[] {
    return selectNumberOfPlaceholders(tagId)({});
  }

  protected tryAgain({ load }: LoadFailure): void {
    this.store.dispatch(load);
  }
}
