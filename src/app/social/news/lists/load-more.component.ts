/*
 * Draws a tile-sized button that asks for more of a list, with three dots at rest and a spinner
 * during a load. It has no output: a click on the inner button bubbles up to the element, where
 * the parent listens for it. The parent also has to ignore clicks during a load, because nothing
 * is disabled here.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { selectIsPhone } from '@app/core/device/device.selectors';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { Store } from '@ngrx/store';

/** The last tile of a list of which there is more. The page listens for clicks on the element itself. */
@Component({
  selector: 'vl-load-more',
  imports: [AsyncPipe, EnterLeaveAnimation, I18nKeyV2Pipe, SpinnerComponent],
  template: `
    <button type="button" enterLeaveAnimation [class.maximized]="isMaximized()">
      {{ 'news::load_more' | i18nkeyv2 | async }}
      @if (isLoading()) {
        <vl-spinner />
      } @else {
        <svg viewBox="0 0 20 20" aria-hidden="true">
          <circle cx="10" cy="10" r="9" />
          <path d="M6 10h0M10 10h0M14 10h0" />
        </svg>
      }
    </button>
  `,
  styles: `
    @use 'app/ui/content-element/sizes';

    :host {
      @include sizes.tile-sizes;

      display: inline-block;
      margin: 0 0 var(--space-below-tile) var(--tile-spacing);
      vertical-align: top;
    }

    button {
      display: flex;
      gap: 8px;
      align-items: center;
      justify-content: center;
      width: var(--tile-width);
      height: var(--tile-height);
      padding: 0 8px;
      border: 0;
      background: radial-gradient(circle, var(--primary-100) 0%, var(--primary-140) 100%);
      color: var(--text-01);
      font: inherit;
      cursor: pointer;

      &:focus-visible {
        outline: 2px solid var(--text-01);
        outline-offset: -2px;
      }
    }

    .maximized {
      --tile-width: calc(100vw - 2 * var(--side-margin));
      --tile-height: calc(var(--tile-width) * #{sizes.$width-to-height});
    }

    svg,
    vl-spinner {
      width: 20px;
      height: 20px;
      color: inherit;
    }

    svg {
      fill: none;
      stroke: currentcolor;
      stroke-width: 1.5;

      path {
        stroke-width: 2.5;
        stroke-linecap: round;
      }
    }
  `,
})
export class LoadMoreComponent {
  /**
   * Comes from the store as a signal, so the size follows if the value changes.
   */
  private readonly isPhone = inject(Store).selectSignal(selectIsPhone);

  /**
   * Should match the setting of the tiles in the same list, or the button differs from them in
   * size on phones.
   */
  readonly maximizeOnPhones = input(false);
  /**
   * Swaps the picture only. The text and the click stay as they are.
   */
  readonly isLoading = input(false);

  /**
   * Both must be true, so on a desktop the input has no effect. When maximized, the button takes
   * the window's width less both margins: with 400px and a side margin of 20px that is 400 - 2 *
   * 20 = 360px. The height follows from the width by a fixed ratio.
   */
  protected readonly isMaximized = computed(() => this.maximizeOnPhones() && this.isPhone());
}
