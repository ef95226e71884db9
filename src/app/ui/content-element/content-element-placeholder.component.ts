import { Component } from '@angular/core';
import { PlaceholderItemComponent } from '../kit/placeholder-item.component';

/** Keeps the place of a tile whose record is still on its way. */
@Component({
  selector: 'vl-contentelement-placeholder',
  imports: [PlaceholderItemComponent],
  template: '<vl-placeholder-item class="thumbnail" /><vl-placeholder-item class="title" />',
  styles: `
    @use './sizes';

    :host {
      @include sizes.tile-sizes;

      display: inline-grid;
      grid-template-rows: var(--tile-height) 1lh;
      gap: 6px;
      align-items: center;
      width: var(--tile-width);
      // Most rows have a tile with a whole teaser. With room for one, the rows below stay where they are.
      padding-bottom: calc(4 * 1.2 * var(--small-font-size));
      margin: 0 0 var(--space-below-tile) var(--tile-spacing);
      vertical-align: top;
    }

    .thumbnail {
      height: 100%;
    }

    .title {
      width: 75%;
      height: 16px;
    }
  `,
})
export class ContentElementPlaceholderComponent {}
