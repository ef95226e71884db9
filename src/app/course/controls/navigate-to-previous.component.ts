/*
 * Adds the backward direction to PageMoveButton, which keeps the state of the button and asks
 * canNavigate whenever an event may enable it. On the first page the answer is no, so the button
 * is shown but disabled.
 */
import { Component } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { PageMoveButton } from './page-move-button';

@Component({
  selector: 'vl-navigate-to-previous',
  imports: [I18nKeyPipe],
  template: `
    @if (isShown()) {
      <button
        type="button"
        [attr.aria-label]="'core::previous' | i18nkey"
        [disabled]="!isEnabled()"
        (click)="navigateToPreviousPage()"
      >
        <span class="material-icons" aria-hidden="true">fast_rewind</span>
      </button>
    }
  `,
  styleUrl: './control-button.scss',
})
export class NavigateToPreviousComponent extends PageMoveButton {
  protected canNavigate(): boolean {
    return this.sequencer.canNavigateToPreviousPage();
  }

  protected navigateToPreviousPage(): void {
    this.moves.previous();
  }
}
