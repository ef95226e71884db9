import { Component, input } from '@angular/core';

/**
 * Turns while something is on its way. It's 40 pixels wide, and as thick as fits a width that a screen
 * gives it. Its colour is the theme's.
 */
@Component({
  selector: 'vl-spinner',
  template: '',
  styles: `
    :host {
      display: block;
      flex: none;
      align-self: center;
      width: 40px;
      aspect-ratio: 1;
      color: var(--mat-sys-primary);
    }

    // A part of its own, so that the element itself can be placed, and fade in and out.
    // The same circle as the host page's, which seems to turn on while the app starts.
    :host::before {
      content: '';
      display: block;
      height: 100%;
      background: currentcolor;
      mask: url("data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 66 66'%3E%3Ccircle fill='none' stroke='%23000' stroke-width='6' stroke-linecap='round' stroke-dasharray='140 50' cx='33' cy='33' r='30'/%3E%3C/svg%3E");
      animation: spin 1.4s linear infinite;
    }
  `,
  host: {
    '[attr.role]': "name() ? 'progressbar' : null",
    '[attr.aria-label]': 'name() || null',
  },
})
export class SpinnerComponent {
  /** What is on its way. Leave it out where something else tells a screen reader. */
  readonly name = input<string | null>();
}
