/*
 * Shows the back button when the history and the session state both allow it, and hands a click
 * over to BackButtonService. The component decides nothing about the way back itself.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, inject } from '@angular/core';
import { BackButtonService } from '@app/core/lifecycle/back-button.service';
import { selectIsRootView } from '@app/core/navigation/history.selectors';
import { selectBackBtnIsVisible } from '@app/core/session/front-end-env.selectors';
import { EnterLeaveAnimationWithWidth } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { Store } from '@ngrx/store';

/** Leads back to the screen before, from every screen but the start pages. */
@Component({
  selector: 'vl-navbar-back-button',
  imports: [AsyncPipe, EnterLeaveAnimationWithWidth, I18nKeyV2Pipe],
  template: `
    @if (isVisible()) {
      <button
        id="back-button"
        type="button"
        enterLeaveAnimationWithWidth
        [attr.aria-label]="'core::back' | i18nkeyv2 | async"
        (click)="backButton.leadBackInFrontEnd2()"
      >
        <svg viewBox="0 0 60 60" aria-hidden="true">
          <polyline points="35,19 24,30 35,41" />
        </svg>
      </button>
    }
  `,
  styleUrl: './bar-button.scss',
})
export class NavbarBackButtonComponent {
  protected readonly backButton = inject(BackButtonService);
  private readonly store = inject(Store);
  private readonly isRootView = this.store.selectSignal(selectIsRootView);
  private readonly backBtnIsVisible = this.store.selectSignal(selectBackBtnIsVisible);

  /**
   * Both conditions must hold. On /v2/activities, a root view, the button is absent even if the
   * session allows it, and once the session forbids it, it is absent on the other screens too. The
   * signal recomputes when the route or the session changes, so the template needs no
   * subscription.
   */
  protected readonly isVisible = computed(() => !this.isRootView() && this.backBtnIsVisible());
}
