/*
 * Renders a headline with a row of buttons and reports a press by the button's position. It keeps
 * no choice of its own: the parent hands the chosen index back in, and `aria-pressed`, which the
 * highlight also hangs on, follows from it. An index outside the list, such as -1, marks no
 * button.
 */
import { Component, input, output } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { SafePipe } from '@app/core/view/safe.pipe';

export interface FilterChoice {
  /** May hold HTML. */
  text: string | null | undefined;
  /**
   * Class names for the button, separated by spaces. `vl-activitieslistfilter-status` among them
   * gives border and text the colour of the status.
   */
  styles?: string;
}

/** One row of choices in the filter panel, of which one can be chosen. It's only there with choices. */
@Component({
  selector: 'vl-filter-choices',
  imports: [EnterLeaveAnimation, SafePipe],
  template: `
    @if (choices().length) {
      <h2>{{ headline() }}</h2>
      <div class="vl-buttons">
        @for (choice of choices(); track $index) {
          <button
            type="button"
            enterLeaveAnimation
            [class]="choice.styles"
            [attr.aria-pressed]="$index === index()"
            [innerHTML]="choice.text | safe: 'html'"
            (click)="chosen.emit($index)"
          ></button>
        }
      </div>
    }
  `,
  styles: `
    h2 {
      margin: 16px 0 8px;
      font-size: 14px;
    }

    button {
      --colour: var(--status-readable, var(--mat-sys-primary));

      min-height: 40px;
      max-width: 100%;
      padding: 6px 14px;
      border: 1px solid var(--mat-sys-outline);
      border-radius: 20px;
      background: none;
      color: inherit;
      font: inherit;
      cursor: pointer;
    }

    .vl-activitieslistfilter-status {
      border-color: var(--status);
      color: var(--colour);
    }

    [aria-pressed='true'] {
      border-color: var(--colour);
      background: var(--colour);
      color: #fff;
    }

    button:focus-visible {
      outline: 2px solid var(--mat-sys-primary);
      outline-offset: 2px;
    }
  `,
})
export class FilterChoicesComponent {
  readonly headline = input<string | null>();
  readonly choices = input.required<readonly FilterChoice[]>();
  /** Of the chosen one. */
  readonly index = input.required<number>();
  /**
   * Also told for the button that is already chosen, which is how the parent learns that a choice
   * is let go. A parent that puts an extra choice in front of its entries has to take one off the
   * index.
   */
  readonly chosen = output<number>();
}
