/*
 * Draws the button that opens and closes the app menu. A click only dispatches an action: the
 * reducer flips the visible flag, and the flag comes back through the store as aria-expanded. The
 * icon's class comes from the base class, which works it out from the scroll position that the
 * frame binds to its inputs.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { toggleAppMenu } from '@app/core/navigation/menu.actions';
import { selectAppMenuBtnIsVisible } from '@app/core/session/front-end-env.selectors';
import { EnterLeaveAnimationWithWidth } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { Store } from '@ngrx/store';
import { selectAppMenuVisible } from '../app-menu/app-menu.selectors';
import { ScrollAwareButton } from './scroll-aware-button';

@Component({
  selector: 'vl-app-menu-button',
  imports: [AsyncPipe, EnterLeaveAnimationWithWidth, I18nKeyV2Pipe],
  template: `
    @if (isVisible()) {
      <button
        id="appmenu-button"
        type="button"
        enterLeaveAnimationWithWidth
        [attr.aria-label]="'core::menu' | i18nkeyv2 | async"
        [attr.aria-expanded]="menuIsOpen()"
        (click)="onClick()"
      >
        <svg viewBox="0 0 60 60" aria-hidden="true">
          <g [class]="strokeClass()">
            <path d="M18 21h24M18 30h24M18 39h24" />
          </g>
        </svg>
      </button>
    }
  `,
  styleUrl: './bar-button.scss',
})
export class AppMenuButtonComponent extends ScrollAwareButton {
  private readonly store = inject(Store);

  protected readonly isVisible = this.store.selectSignal(selectAppMenuBtnIsVisible);
  /**
   * Stays false while the menu's slice isn't registered, as the selector then falls back on the
   * initial state.
   */
  protected readonly menuIsOpen = this.store.selectSignal(selectAppMenuVisible);

  protected onClick(): void {
    this.store.dispatch(toggleAppMenu());
  }
}
