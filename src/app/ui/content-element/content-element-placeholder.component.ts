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
      gap: 8px;
      width: var(--tile-width);
      margin: 0 0 var(--space-below-tile) var(--tile-spacing);
      vertical-align: top;
    }

    .thumbnail {
      height: var(--tile-height);
    }

    .title {
      width: 75%;
      height: 16px;
    }
  `,
})
export class ContentElementPlaceholderComponent {}
