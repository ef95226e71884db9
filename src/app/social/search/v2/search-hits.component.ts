import { Component, computed, input, linkedSignal, output } from '@angular/core';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ActivityProgressComponent } from '@app/ui/activity-indicators/activity-progress.component';
import { ContentElementComponent } from '@app/ui/content-element/content-element.component';
import { ListEndComponent } from '@app/ui/list-end.component';
import { PadlockIconComponent } from '@app/ui/status-icons/status-icons';
import type { SearchResult } from '../search-result';

const TYPES_WITH_PROGRESS = ['SEQUENCER', 'EDUCATIONPLAN', 'LEARNINGSPACE'];
/** So many are drawn at a time. */
const PART = 12;

/** The hits of one kind as tiles, for a row of front end 2. */
@Component({
  selector: 'vl-search-hits',
  imports: [
    ActivityProgressComponent,
    ContentElementComponent,
    ListEndComponent,
    PadlockIconComponent,
    SafePipe,
  ],
  template: `
    @for (hit of drawn(); track hit) {
      <vl-contentelement [contentElement]="hit" (click)="onClick($event, hit)">
        @if (!hit.open) {
          <vl-padlock-icon />
        }
        @if (typesWithProgress.includes(hit.type)) {
          <vl-activity-progress [pct]="hit.progress" />
        }
        <span title [innerHTML]="hit.title | safe: 'html'"></span>
        <span teaser [innerHTML]="hit.teaser | safe: 'html'"></span>
      </vl-contentelement>
    }
    @if (drawn().length < hits().length) {
      <vl-list-end (near)="count.set(count() + part)" />
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class SearchHitsComponent {
  readonly hits = input.required<readonly SearchResult[]>();
  readonly choose = output<SearchResult>();

  protected readonly typesWithProgress = TYPES_WITH_PROGRESS;
  protected readonly part = PART;
  protected readonly count = linkedSignal({ source: this.hits, computation: () => PART });
  protected readonly drawn = computed(() => this.hits().slice(0, this.count()));

  /** The whole tile is one link, whatever links stand in its texts. */
  protected onClick(event: Event, hit: SearchResult): void {
    event.preventDefault();
    this.choose.emit(hit);
  }
}
