/*
 * Shows a card with two ways on when the lives are gone: the level once more, or the ranking.
 * Neither button hides the card directly; each hands an event name to CardMoves, and the card
 * leaves on LEVEL_HIDE_WILL_RESET or GENERAL_ABANDON_SHIP. One signal both holds the level and
 * decides whether the contents are rendered.
 */
import { Component, inject, signal } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import type { GameMove } from '@app/core/events/game-events';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { ReplacePipe } from '@app/core/view/text.pipes';
import { type GamificationLevel, GamificationService, StageMoves } from '@app/gamification/engine';
import { CardMoves } from './card-moves';

/** Ends a run whose lives are used up. The player can begin the level again. */
@Component({
  selector: 'vl-gamification-level-will-reset-container-phone',
  imports: [I18nKeyPipe, ReplacePipe],
  providers: [CardMoves, StageMoves],
  template: `
    @if (level(); as level) {
      <div class="contents">
        <h2 class="part">{{ 'gamification::level_will_reset_title' | i18nkey }}</h2>
        <div class="part">{{ 'gamification::level_will_reset_description' | i18nkey }}</div>
        <div class="part">
          {{ 'gamification::level_lives_info' | i18nkey | replace: ':lives' : level.lives }}.
        </div>
        <div class="part buttons">
          <button #again type="button" (click)="card.press(again, 'LEVEL_RESET')">
            {{ 'gamification::continue' | i18nkey }}
          </button>
          <button
            #ranking
            type="button"
            (click)="card.press(ranking, 'LEVEL_ADVANCE_TO_HISCORE_SCREEN')"
          >
            {{ 'gamification::highscores' | i18nkey }}
          </button>
        </div>
      </div>
    }
  `,
  styleUrl: './card.scss',
})
export class GamificationLevelWillResetContainerPhoneComponent {
  protected readonly card = inject(CardMoves);
  private readonly game = inject(GamificationService);

  /** The one that is lost. */
  protected readonly level = signal<GamificationLevel | undefined>(undefined);

  constructor() {
    // The level stays until the card has left, since clearing it takes the contents out of the
    // page.
    const hide = (move: GameMove) => this.card.leave(move, () => this.level.set(undefined));
    listenToEvents({
      LEVEL_SHOW_WILL_RESET: (move) => {
        // Read once and kept, so the card goes on showing this level's lives if the run state
        // changes behind it. Without a current level, no contents are rendered.
        this.level.set(this.game.runState().currentLevel);
        this.card.enter(move);
      },
      LEVEL_HIDE_WILL_RESET: hide,
      GENERAL_ABANDON_SHIP: hide,
    });
  }
}
