import { Component, computed, input } from '@angular/core';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ActivityProgressComponent } from '@app/ui/activity-indicators/activity-progress.component';
import { ContentElementComponent } from '@app/ui/content-element/content-element.component';
import { RecurrencyIconComponent } from '@app/ui/status-icons/recurrency-icon.component';
import { CheckmarkIconComponent, PadlockIconComponent } from '@app/ui/status-icons/status-icons';
import type { ActivityStatus, ActivityTile } from '../data';

/**
 * What a tile's picture tells of the activity: to be repeated, not open yet, passed, how far it has
 * got, and the same where what isn't begun gets an empty strip.
 */
export type TileMark = 'recurrency' | 'padlock' | 'checkmark' | 'progress' | 'progressFromStart';

export const USUAL_MARKS: readonly TileMark[] = ['recurrency', 'padlock', 'checkmark', 'progress'];

const BEGUN: (ActivityStatus | undefined)[] = ['IN_PROGRESS', 'FAILED', 'NOT_PASSED'];

/**
 * An activity as a tile in a row of front end 2. The page listens for clicks on the element itself, and
 * leaves out the marks that mean nothing there.
 */
@Component({
  selector: 'vl-activity-tile',
  imports: [
    ActivityProgressComponent,
    CheckmarkIconComponent,
    ContentElementComponent,
    PadlockIconComponent,
    RecurrencyIconComponent,
    SafePipe,
  ],
  template: `
    <vl-contentelement
      [contentElement]="activity()"
      [locked]="locked()"
      [maximizeOnPhones]="maximizeOnPhones()"
    >
      @if (shown().recurrency; as expiryHolder) {
        <vl-recurrency-icon [expiryHolder]="expiryHolder" />
      }
      @if (shown().padlock) {
        <vl-padlock-icon />
      }
      @if (shown().checkmark) {
        <vl-checkmark-icon role="img" [attr.aria-label]="activity().statusText" />
      }
      @if (shown().progress) {
        <vl-activity-progress [pct]="activity().progress" />
      }
      <span title [innerHTML]="activity().title | safe: 'html'"></span>
      <span teaser [innerHTML]="activity().teaser | safe: 'html'"></span>
    </vl-contentelement>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class ActivityTileComponent {
  readonly activity = input.required<ActivityTile>();
  readonly marks = input(USUAL_MARKS);
  /** Dims the picture. */
  readonly locked = input(false);
  /** Lets the tile take the page's whole width on phones. */
  readonly maximizeOnPhones = input(false);

  protected readonly shown = computed(() => {
    const { expiryHolder, open, status } = this.activity();
    const marks = this.marks();
    return {
      recurrency: marks.includes('recurrency') && expiryHolder,
      padlock: marks.includes('padlock') && !open,
      checkmark: marks.includes('checkmark') && status === 'PASSED',
      progress:
        (marks.includes('progress') && BEGUN.includes(status)) ||
        (marks.includes('progressFromStart') && status !== 'PASSED'),
    };
  });
}
