/*
 * Shows a title that may hold markup, as a button or as plain text. The button's ::after fills the
 * nearest positioned ancestor, so that ancestor has to be the row that is meant to react, and
 * other controls in it need a higher z-index. The ::ng-deep rule is needed because elements set
 * through innerHTML don't get the component's style scope.
 */
import { Component, input, output } from '@angular/core';
import { SafePipe } from '@app/core/view/safe.pipe';

/** An activity's title. It takes the press for all of the nearest element around it with a position. */
@Component({
  selector: 'vl-activity-title',
  imports: [SafePipe],
  template: `
    <h3>
      @if (pressable()) {
        <button type="button" [innerHTML]="text() | safe: 'html'" (click)="pressed.emit()"></button>
      } @else {
        <span [innerHTML]="text() | safe: 'html'"></span>
      }
    </h3>
  `,
  styles: `
    h3 {
      margin: 0 0 4px;
      font-size: 16px;
      line-height: 1.35;
      overflow-wrap: anywhere;
    }

    button {
      max-width: 100%;
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: left;
      cursor: pointer;
    }

    button::after {
      content: '';
      position: absolute;
      inset: 0;
    }

    button:focus-visible {
      outline: none;
    }

    button:focus-visible::after {
      outline: 2px solid var(--mat-sys-primary);
      outline-offset: -2px;
    }

    /* It may come as a heading or a paragraph. */
    h3 ::ng-deep :is(p, h1, h2, h3) {
      margin: 0;
      font-size: inherit;
    }
  `,
})
export class ActivityTitleComponent {
  /** May hold HTML. */
  readonly text = input<string | null>();
  /**
   * When false, a span replaces the button, so nothing covers the surroundings and pressed never
   * fires.
   */
  readonly pressable = input(true);
  readonly pressed = output();
}
