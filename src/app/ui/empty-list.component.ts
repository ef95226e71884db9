import { Component, input } from '@angular/core';

/** Takes the place of a list that has nothing to show, and says so. */
@Component({
  selector: 'vl-empty-list',
  template: `
    @if (icon(); as name) {
      <span class="material-icons" aria-hidden="true">{{ name }}</span>
    }
    <p role="status">{{ text() }}</p>
  `,
  styles: `
    :host {
      display: block;
      padding: 32px 16px;
      color: var(--mat-sys-on-surface-variant);
      text-align: center;
    }

    .material-icons {
      font-size: 48px;
      opacity: 0.6;
    }

    p {
      margin: 8px 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class EmptyListComponent {
  readonly text = input.required<string | null | undefined>();
  /** A name from the Material icons. */
  readonly icon = input<string>();
}
