/*
 * Brings in, pulses and removes the button that confirms an answer as the level's events ask for
 * it, and turns a click into the LEVEL_CLICK_CHECK_ANSWER action. The click itself animates
 * nothing: the pulse waits for the event of the same name. Whether the button is already there is
 * remembered between events and decides how a further show event looks.
 */
import { Component, type ElementRef, inject, viewChild } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import type { GameMove } from '@app/core/events/game-events';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { GamificationDispatchService, StageMoves } from '@app/gamification/engine';

/** Confirms the answer. It comes when one is chosen. */
@Component({
  selector: 'vl-gamification-answer-button-phone',
  imports: [I18nKeyPipe],
  providers: [StageMoves],
  template: `
    <button
      #button
      type="button"
      class="vl-gamification-answer-button-phone"
      [attr.aria-label]="'core::ok' | i18nkey"
      (click)="checkAnswer()"
    >
      <span class="material-icons" aria-hidden="true">check</span>
    </button>
  `,
  styleUrl: './next-step.scss',
})
export class GamificationAnswerButtonPhoneComponent {
  private readonly dispatcher = inject(GamificationDispatchService);
  private readonly moves = inject(StageMoves);
  private readonly button = viewChild.required<ElementRef<HTMLElement>>('button');

  /**
   * Without it, each further LEVEL_SHOW_CHECK_ANSWER_BUTTON would make a visible button enter anew
   * instead of pulsing.
   */
  private isShown = false;

  constructor() {
    const hide = (move: GameMove) => {
      // Cleared as the button begins to go, so that a show event during its exit lets it enter
      // again.
      this.isShown = false;
      this.moves.vanish(this.button().nativeElement, move);
    };
    listenToEvents({
      LEVEL_SHOW_CHECK_ANSWER_BUTTON: (move) => this.show(move),
      LEVEL_CLICK_CHECK_ANSWER: (move) => this.moves.pulse(this.button().nativeElement, move, 0.95),
      LEVEL_HIDE_CHECK_ANSWER_BUTTON: hide,
      GENERAL_ABANDON_SHIP: hide,
    });
  }

  protected checkAnswer(): void {
    const { actions } = this.dispatcher;
    this.dispatcher.dispatchAction({ type: actions.LEVEL_CLICK_CHECK_ANSWER });
  }

  private show(move: GameMove): void {
    const button = this.button().nativeElement;
    if (this.isShown) {
      this.moves.pulse(button, move, 1.1);
    } else {
      this.isShown = true;
      this.moves.appear(button, move, { scale: 0.7, ease: 'default' });
    }
  }
}
