/*
 * Draws one group of search hits as tiles and hands a chosen hit to the parent, which decides
 * where it leads. The hits arrive as an input and pass through the bitByBit pipe before the loop;
 * neither the store nor the router is touched here. A padlock marks each hit whose open flag is
 * false or absent.
 */
import { Component, input, output } from '@angular/core';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ActivityProgressComponent } from '@app/ui/activity-indicators/activity-progress.component';
import { ContentElementComponent } from '@app/ui/content-element/content-element.component';
import { PadlockIconComponent } from '@app/ui/status-icons/status-icons';
import type { SearchResult } from '../search-result';

/**
 * Compared with the type of a hit exactly, capitals included. Hits of other types get no progress
 * bar.
 */
const TYPES_WITH_PROGRESS = ['SEQUENCER', 'EDUCATIONPLAN', 'LEARNINGSPACE'];

/** The hits of one kind as tiles, for a row of front end 2. */
@Component({
  selector: 'vl-search-hits',
  imports: [
    ActivityProgressComponent,
    BitByBitPipe,
    ContentElementComponent,
    PadlockIconComponent,
    SafePipe,
  ],
  template: `
    @for (hit of hits() | bitByBit; track hit) {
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

  /** The whole tile is one link, whatever links stand in its texts. */
  protected onClick(event: Event, hit: SearchResult): void {
    // Without this, the browser would also follow a link in the title or teaser that was clicked.
    event.preventDefault();
    this.choose.emit(hit);
  }
}
