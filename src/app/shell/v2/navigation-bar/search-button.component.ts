/*
 * Shows the search button while the session state allows it, and leads to the search screen on a
 * click. The address of the screen being left travels along as a query parameter. As with the menu
 * button, the base class picks the icon's class from the scroll position, and the ring has a style
 * of its own for the alternate colour.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { selectSearchBtnIsVisible } from '@app/core/session/front-end-env.selectors';
import { EnterLeaveAnimationWithWidth } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { Store } from '@ngrx/store';
import { ScrollAwareButton } from './scroll-aware-button';

/** Opens the search, which learns from which screen it was asked for. */
@Component({
  selector: 'vl-search-button',
  imports: [AsyncPipe, EnterLeaveAnimationWithWidth, I18nKeyV2Pipe],
  template: `
    @if (isVisible()) {
      <button
        id="search-button"
        type="button"
        enterLeaveAnimationWithWidth
        [attr.aria-label]="'core::search' | i18nkeyv2 | async"
        (click)="onClick()"
      >
        <svg viewBox="0 0 60 60" aria-hidden="true">
          <g [class]="strokeClass()">
            <circle class="ring" cx="28" cy="28" r="9" />
            <path d="M35 35l7 7" />
          </g>
        </svg>
      </button>
    }
  `,
  styleUrl: './bar-button.scss',
  styles: `
    .ring {
      stroke-width: 2;
    }

    .alternate-stroke-color .ring {
      stroke: var(--app-nav-bar-btn-alternate-color);
    }
  `,
})
export class SearchButtonComponent extends ScrollAwareButton {
  private readonly router = inject(Router);
  private readonly store = inject(Store);

  protected readonly isVisible = this.store.selectSignal(selectSearchBtnIsVisible);

  protected onClick(): void {
    // Without relativeTo the path starts at the root, so it is the same from every screen. On
    // /v2/news the parameter from holds '/v2/news'.
    void this.router.navigate(['v2', 'search'], { queryParams: { from: this.router.url } });
  }
}
