/*
 * Draws a single cross and turns it by 135 degrees to show a plus while nothing is selected. The
 * button keeps no state of its own: a click only emits the opposite of `selected`, and the look
 * and the label change once the parent passes the new value back in.
 */
import { AsyncPipe } from '@angular/common';
import { Component, input, output } from '@angular/core';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';

/** A plus that chooses somebody, and the cross that it turns into, which takes the choice back. */
@Component({
  selector: 'vl-add-remove-button',
  imports: [AsyncPipe, I18nKeyV2Pipe],
  template: `
    <button
      type="button"
      [class.selected]="selected()"
      [disabled]="disabled()"
      [attr.aria-label]="
        ((selected() ? 'core::remove' : 'core::add') | i18nkeyv2 | async) + ' ' + name()
      "
      (click)="selectionChange.emit(!selected())"
    >
      <svg viewBox="0 0 24 24" aria-hidden="true"><path d="M6 6L18 18M18 6L6 18" /></svg>
    </button>
  `,
  styleUrl: './round-button.scss',
  styles: `
    button {
      background: var(--ui-01);
      color: var(--interactive-02);
    }

    .selected {
      background: var(--interactive-01);
      color: var(--vl-action-button-color);
    }

    svg {
      width: 100%;
      fill: none;
      stroke: currentcolor;
      stroke-width: 3;
      stroke-linecap: round;
      transform: rotate(-135deg);
      transition: transform 0.5s;
    }

    .selected svg {
      transform: none;
    }
  `,
})
export class AddRemoveButtonComponent {
  /** Whom it chooses, for screen readers. */
  readonly name = input.required<string>();
  /**
   * Disabled unless the parent says otherwise, so a parent that doesn't bind this gets a button
   * that can't be clicked.
   */
  readonly disabled = input(true);
  readonly selected = input(false);
  /**
   * Carries the wished state, not the present one: true asks to add, false to remove.
   */
  readonly selectionChange = output<boolean>();
}
