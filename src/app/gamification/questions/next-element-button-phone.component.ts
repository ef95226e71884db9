/*
 * Brings in the button that leads on from an answered question, removes it when the level or the
 * player moves on, and turns a click into the LEVEL_CLICK_NEXT_ELEMENT action. It keeps no state:
 * events decide when it is seen, and what follows a click is settled where the action is handled.
 */
import { Component, type ElementRef, inject, viewChild } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import type { GameMove } from '@app/core/events/game-events';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { GamificationDispatchService, StageMoves } from '@app/gamification/engine';

/** Goes on from an answered question. */
@Component({
  selector: 'vl-gamification-next-element-button-phone',
  imports: [I18nKeyPipe],
  providers: [StageMoves],
  template: `
    <button
      #button
      type="button"
      [attr.aria-label]="'core::next' | i18nkey"
      (click)="userRequestedNextElement()"
    >
      <span class="material-icons" aria-hidden="true">arrow_forward</span>
    </button>
  `,
  styleUrl: './next-step.scss',
})
export class GamificationNextElementButtonPhoneComponent {
  private readonly dispatcher = inject(GamificationDispatchService);
  private readonly moves = inject(StageMoves);
  /**
   * Read only inside the handlers. In the constructor the view doesn't exist yet, and a required
   * viewChild would throw.
   */
  private readonly button = viewChild.required<ElementRef<HTMLElement>>('button');

  constructor() {
    // Serves both the usual hiding and leaving the game, with the timing that the event brings.
    const hide = (move: GameMove) => this.moves.vanish(this.button().nativeElement, move);
    listenToEvents({
      LEVEL_SHOW_NEXT_ELEMENT_BUTTON: (move) =>
        this.moves.appear(this.button().nativeElement, move, { scale: 1.3, ease: 'strong-out' }),
      LEVEL_HIDE_NEXT_ELEMENT_BUTTON: hide,
      GENERAL_ABANDON_SHIP: hide,
    });
  }

  protected userRequestedNextElement(): void {
    const { actions } = this.dispatcher;
    this.dispatcher.dispatchAction({ type: actions.LEVEL_CLICK_NEXT_ELEMENT });
  }
}
