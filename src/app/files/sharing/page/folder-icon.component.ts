/*
 * Draws a white folder as inline SVG, hidden from screen readers, so the text beside it must name
 * it.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'vl-folder-icon',
  template: `
    <svg width="36" viewBox="0 0 36 30" fill="white" aria-hidden="true">
      <path
        d="M3 0h9.5a3 3 0 0 1 2.2 1L17.4 4H33a3 3 0 0 1 3 3v20a3 3 0 0 1-3 3H3a3 3 0 0 1-3-3V3a3 3 0 0 1 3-3Z"
      />
    </svg>
  `,
  styles: `
    svg {
      display: block;
    }
  `,
})
export class FolderIconComponent {}
