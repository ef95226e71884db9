/*
 * Adds the forward direction to PageMoveButton: the base class decides when to ask, this class
 * answers from the sequencer and makes the move.
 */
import { Component } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { PageMoveButton } from './page-move-button';

@Component({
  selector: 'vl-navigate-to-next',
  imports: [I18nKeyPipe],
  template: `
    @if (isShown()) {
      <button
        type="button"
        [attr.aria-label]="'core::next' | i18nkey"
        [disabled]="!isEnabled()"
        (click)="navigateToNextPage()"
      >
        <span class="material-icons" aria-hidden="true">fast_forward</span>
      </button>
    }
  `,
  styleUrl: './control-button.scss',
})
export class NavigateToNextComponent extends PageMoveButton {
  constructor() {
    super();
    // Comes on top of the events the base class listens to; the button still stays disabled if the
    // sequencer finds no next page.
    listenToEvents({
      // Its result decides which page comes next.
      assessmentPlayerHasItemIdentifierForNextPageNotification: () => this.enable(),
    });
  }

  protected canNavigate(): boolean {
    return this.sequencer.canNavigateToNextPage();
  }

  protected navigateToNextPage(): void {
    this.moves.next();
  }
}
