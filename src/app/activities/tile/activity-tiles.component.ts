import { Component, computed, input, output, signal } from '@angular/core';
import { ListEndComponent } from '@app/ui/list-end.component';
import { type Activity, activityKey } from '../data';
import { ActivityTileComponent, USUAL_MARKS } from './activity-tile.component';

/** Few enough that drawing them never holds up the scrolling */
const PART = 12;

/** The tiles of a list, which may be long: those far beyond the display are drawn when they're needed. */
@Component({
  selector: 'vl-activity-tiles',
  imports: [ActivityTileComponent, ListEndComponent],
  template: `
    @for (activity of drawn(); track activityKey(activity)) {
      <vl-activity-tile
        [activity]="activity"
        [marks]="marks()"
        [maximizeOnPhones]="maximizeOnPhones()"
        (click)="choose.emit(activity)"
      />
    }
    @if (drawn().length < activities().length) {
      <vl-list-end (near)="count.set(count() + part)" />
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class ActivityTilesComponent {
  readonly activities = input.required<readonly Activity[]>();
  readonly marks = input(USUAL_MARKS);
  readonly maximizeOnPhones = input(false);
  readonly choose = output<Activity>();

  protected readonly activityKey = activityKey;
  protected readonly part = PART;
  protected readonly count = signal(PART);
  protected readonly drawn = computed(() => this.activities().slice(0, this.count()));
}
