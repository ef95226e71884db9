/*
 * Draws a row whose clicks reach the page by bubbling from the button or the row to the element
 * itself. The row's handler lies between, and stops them while the component is disabled. There is
 * no output.
 */
import { AsyncPipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { cancelClick } from './cancel-click';

/** A row with an X at its right end. The page listens for clicks on the element itself. */
@Component({
  selector: 'vl-close-button',
  imports: [AsyncPipe, EnterLeaveAnimation, I18nKeyV2Pipe],
  template: `
    <!-- The keyboard has the button in the row. -->
    <!-- eslint-disable-next-line @angular-eslint/template/click-events-have-key-events, @angular-eslint/template/interactive-supports-focus -->
    <div class="app-menu-close-button-container" enterLeaveAnimation (click)="onClick($event)">
      <button
        type="button"
        [attr.aria-disabled]="disabled() || null"
        [attr.aria-label]="'core::close' | i18nkeyv2 | async"
      >
        <svg class="app-menu-close-button-svg" viewBox="0 0 24.243 24.243" aria-hidden="true">
          <path d="M2.121 2.121l20 20m0-20l-20 20" />
        </svg>
      </button>
    </div>
  `,
  styles: `
    :host {
      display: block;
    }

    .app-menu-close-button-container {
      display: flex;
      align-items: center;
      justify-content: flex-end;
      width: 100%;
      height: 32px;
    }

    button {
      display: flex;
      align-items: center;
      height: 100%;
      padding: 0;
      border: 0;
      background: none;
      cursor: pointer;
    }

    button:focus-visible {
      outline: 2px solid var(--text-01);
      outline-offset: 4px;
    }

    svg {
      width: 16px;
      fill: none;
      stroke: var(--icon-01);
      stroke-width: 3;
      stroke-linecap: round;
    }
  `,
})
export class CloseButtonComponent {
  /**
   * Ends up as aria-disabled only, so the button can still be focused and still fires clicks. That
   * is why they have to be cancelled by hand.
   */
  readonly disabled = input(false);

  /**
   * Listens on the row rather than the button, so it also catches clicks beside the X. Those made
   * with the keyboard start at the button and bubble through here, too.
   */
  protected onClick(event: Event): void {
    if (this.disabled()) cancelClick(event);
  }
}
