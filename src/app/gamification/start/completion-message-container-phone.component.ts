/*
 * Shows a congratulation card on LEVEL_COMPLETION_MESSAGE_SHOW and takes it away on
 * LEVEL_COMPLETION_MESSAGE_HIDE or GENERAL_ABANDON_SHIP. The button doesn't touch the signal: it
 * hands the hide event's name to CardMoves, and the contents go when the callback given to leave
 * clears isShown.
 */
import { Component, inject, signal } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import type { GameMove } from '@app/core/events/game-events';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { StageMoves } from '@app/gamification/engine';
import { CardMoves } from './card-moves';

/** Congratulates whoever has won the main game. */
@Component({
  selector: 'vl-gamification-completion-message-container-phone',
  imports: [I18nKeyPipe],
  providers: [CardMoves, StageMoves],
  template: `
    @if (isShown()) {
      <div class="contents">
        <h2 class="part">{{ 'gamification::main_game_ingame_completion' | i18nkey }}</h2>
        <div class="part buttons">
          <button
            #button
            type="button"
            (click)="card.press(button, 'LEVEL_COMPLETION_MESSAGE_HIDE')"
          >
            {{ 'gamification::continue' | i18nkey }}
          </button>
        </div>
      </div>
    }
  `,
  styleUrl: './card.scss',
})
export class GamificationCompletionMessageContainerPhoneComponent {
  protected readonly card = inject(CardMoves);
  protected readonly isShown = signal(false);

  constructor() {
    // The signal is cleared in the callback and not at once, so the contents are still in the page
    // when leave begins.
    const hide = (move: GameMove) => this.card.leave(move, () => this.isShown.set(false));
    listenToEvents({
      LEVEL_COMPLETION_MESSAGE_SHOW: (move) => {
        this.isShown.set(true);
        this.card.enter(move);
        this.card.celebrate();
      },
      LEVEL_COMPLETION_MESSAGE_HIDE: hide,
      GENERAL_ABANDON_SHIP: hide,
    });
  }
}
