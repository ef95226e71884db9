/*
 * Draws a tag's heading and activities from its inputs alone, and leaves clicks and retries to its
 * parent. The list decides on the body: an array gives tiles, an empty one the notice that nothing
 * is here, and undefined gives three placeholders unless there's a failure.
 */
import { Component, input, output } from '@angular/core';
import type { LoadFailure } from '@app/core/requests/loading.actions';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ContentElementContainerComponent } from '@app/ui/content-element/content-element-container.component';
import { ContentElementPlaceholderComponent } from '@app/ui/content-element/content-element-placeholder.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { type Activity, activityKey } from '../data';
import { ActivityTileComponent, USUAL_MARKS } from './activity-tile.component';
import { NoActivitiesComponent } from './no-activities.component';

/** All that there is under a tag, as tiles on as many lines as they need. */
@Component({
  selector: 'vl-tag-page',
  imports: [
    ActivityTileComponent,
    BitByBitPipe,
    ContentElementContainerComponent,
    ContentElementPlaceholderComponent,
    FailedListComponent,
    NoActivitiesComponent,
    SafePipe,
  ],
  template: `
    <vl-contentelement-container [displayScrollButtons]="false">
      <h1 vl-contentelement-container-title [innerHTML]="heading() | safe: 'html'"></h1>
      @if (failure(); as failed) {
        <vl-failed-list [failure]="failed" (retry)="retry.emit()" />
      }
      @if (list(); as activities) {
        @for (activity of activities | bitByBit; track activityKey(activity)) {
          <vl-activity-tile
            [activity]="activity"
            [marks]="marks()"
            [maximizeOnPhones]="true"
            (click)="choose.emit(activity)"
          />
        } @empty {
          <vl-no-activities />
        }
      } @else if (!failure()) {
        @for (_ of [1, 2, 3]; track $index) {
          <vl-contentelement-placeholder />
        }
      }
    </vl-contentelement-container>
  `,
})
export class TagPageComponent {
  /** HTML. */
  readonly heading = input.required<string | undefined>();
  /** While it's on its way, placeholders keep its place. */
  readonly list = input.required<readonly Activity[] | undefined>();
  /**
   * Doesn't hide a list that is there: with both, the notice stands above the tiles. Without a
   * list it takes the place of the placeholders, so nothing looks as if it were still loading.
   */
  readonly failure = input.required<LoadFailure | undefined>();
  readonly marks = input(USUAL_MARKS);

  /**
   * The click is caught on the tile's element, since the tile has no output of its own.
   */
  readonly choose = output<Activity>();
  /**
   * Carries no value, so the parent has to know what to load again.
   */
  readonly retry = output();

  /**
   * Templates reach only members of the class, hence this field for the imported function. A tile
   * whose key stays the same keeps its element when the list is replaced.
   */
  protected readonly activityKey = activityKey;
}
