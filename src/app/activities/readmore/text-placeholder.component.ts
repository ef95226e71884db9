import { Component } from '@angular/core';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';

/** Keeps the place of a heading with some lines of text. */
@Component({
  selector: 'vl-text-placeholder',
  imports: [PlaceholderItemComponent],
  template: `
    <vl-placeholder-item class="heading" />
    @for (line of [1, 2, 3, 4]; track line) {
      <vl-placeholder-item />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: 12px;
      margin: 20px 0;
    }

    vl-placeholder-item {
      width: 250px;
      height: 18px;
    }

    .heading {
      width: 300px;
    }
  `,
})
export class TextPlaceholderComponent {}
