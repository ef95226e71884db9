/*
 * Fills one box with the words that fit the outcome of the current question, and has StageMoves
 * show and hide it by events. The text is worked out once, when LEVEL_SHOW_FEEDBACK comes, and
 * kept in a signal. Hiding leaves it there; the next show overwrites it.
 */
import { Component, ElementRef, inject, signal } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import type { GameMove } from '@app/core/events/game-events';
import {
  type GamificationFeedback,
  GamificationService,
  StageMoves,
} from '@app/gamification/engine';

/** What is said about an answer, or when the time was up. It takes the place of the picture. */
@Component({
  selector: 'vl-gamification-feedback-container-phone',
  providers: [StageMoves],
  template: `<div dir="auto">{{ feedbackText() }}</div>`,
  styles: `
    @use '../questions/places';

    :host {
      @include places.screen;
      @include places.hidden;

      z-index: 4;
      right: 0;
      bottom: places.$gap;
      display: grid;
      // Below the text, the button leads on.
      grid-template-rows: 2fr 1fr;
      width: places.$half;
      height: calc(3 * #{places.$row} + 2 * #{places.$gap});
      background: var(--game-light);
      color: var(--game-dark);
    }

    div {
      min-height: 0;
      padding: 16px;
      overflow: hidden auto;
      font-size: 18px;
      line-height: 1.4;

      @media (width < 600px), (height < 500px) {
        padding: 8px;
        font-size: 15px;
      }
    }
  `,
  host: { class: 'vl-gamification-feedback-container-phone' },
})
export class GamificationFeedbackContainerPhoneComponent {
  private readonly game = inject(GamificationService);
  private readonly moves = inject(StageMoves);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly feedbackText = signal('');

  constructor() {
    const hide = (move: GameMove) => this.moves.vanish(this.host, move);
    listenToEvents({
      LEVEL_SHOW_FEEDBACK: (move) => {
        // Set before the box appears, so that the former question's words don't come up first.
        this.feedbackText.set(this.feedback());
        this.moves.appear(this.host, move, { scale: 0.7 });
      },
      LEVEL_HIDE_FEEDBACK: hide,
      GENERAL_ABANDON_SHIP: hide,
    });
  }

  /**
   * Both places are asked for one outcome before the next outcome is tried. If an unanswered
   * element has only 'negative' words of its own and the game has 'noanswer' words, the game's are
   * used. The || lets an empty string fall through as well as a missing one.
   */
  private feedback(): string {
    const { currentElementIsAnswered, currentElementIsAnsweredCorrectly } = this.game.runState();
    // A question may have words of its own for some outcomes only.
    const say = (outcome: keyof GamificationFeedback) =>
      this.game.getCurrentElement()?.feedback?.[outcome] ||
      this.game.gameData()?.feedback[outcome] ||
      '';
    // Sorted out first, so that the correct flag counts for answered questions only.
    if (!currentElementIsAnswered) return say('noanswer') || say('negative');
    return say(currentElementIsAnsweredCorrectly ? 'positive' : 'negative');
  }
}
