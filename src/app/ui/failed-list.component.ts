import { Component, input, output } from '@angular/core';

/** Takes the place of a list that couldn't be loaded, and lets the user try again. */
@Component({
  selector: 'vl-failed-list',
  template: `
    <p role="alert">{{ text() }}</p>
    <button type="button" (click)="retry.emit()">{{ retryText() }}</button>
  `,
  styles: `
    :host {
      display: block;
      padding: 32px 16px;
      color: var(--mat-sys-on-surface);
      text-align: center;
    }

    p {
      margin: 8px 0 16px;
      overflow-wrap: anywhere;
    }

    button {
      min-width: 64px;
      min-height: 36px;
      padding: 6px 16px;
      border: 1px solid currentcolor;
      border-radius: var(--button-radius, 4px);
      background: none;
      color: var(--mat-sys-primary);
      font: inherit;
      font-weight: 600;
      cursor: pointer;

      &:hover {
        background: color-mix(in srgb, currentcolor 10%, transparent);
      }

      &:focus-visible {
        outline: 2px solid currentcolor;
        outline-offset: 2px;
      }

      // Room for a finger
      @media (pointer: coarse) {
        min-height: 44px;
      }
    }
  `,
})
export class FailedListComponent {
  readonly text = input.required<string | null | undefined>();
  /** The button's label. */
  readonly retryText = input.required<string | null | undefined>();
  readonly retry = output();
}
