import { Component, DestroyRef, ElementRef, inject, signal, viewChild } from '@angular/core';
import { Animations } from '@app/core/animation/animations';
import type { Timeline } from '@app/core/animation/timeline';
import { listenToEvents } from '@app/core/events/events.service';
import type { GameMove } from '@app/core/events/game-events';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import {
  GamificationDispatchService,
  GamificationService,
  StageMoves,
} from '@app/gamification/engine';

/**
 * The question that is asked, the time that is left for it, and the way out of the level. While the
 * player thinks, it stands at the upper edge and leaves the room to the answers.
 */
@Component({
  selector: 'vl-gamification-question-phone',
  imports: [I18nKeyPipe],
  providers: [StageMoves],
  templateUrl: './question-phone.component.html',
  styleUrl: './question-phone.component.scss',
  host: { id: 'vl-gamification-question-container', '(window:resize)': 'slideAnew()' },
})
export class GamificationQuestionPhoneComponent {
  private readonly animations = inject(Animations);
  private readonly dispatcher = inject(GamificationDispatchService);
  private readonly game = inject(GamificationService);
  private readonly moves = inject(StageMoves);
  private readonly bar = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly strip = viewChild.required<ElementRef<HTMLElement>>('strip');
  private readonly paper = viewChild.required<ElementRef<HTMLElement>>('paper');
  private readonly mark = viewChild.required<ElementRef<HTMLElement>>('mark');
  private readonly exit = viewChild.required<ElementRef<HTMLElement>>('exit');

  /** A new one each time, so that a long text begins to slide anew. */
  protected readonly asked = signal<{ text: string; slideDuration: number }[]>([]);
  /** In seconds. Missing for questions without a time limit. */
  protected readonly remainingTime = signal<number | undefined>(undefined);

  private countdown?: Timeline;
  private hasEntered = false;
  private takesExit = false;

  constructor() {
    const settle = (move: GameMove) => {
      this.noteTimeSpent();
      this.stopCountdown();
      this.moveTo(0, '100%', move.delay);
    };
    const hide = (move: GameMove) => {
      this.stopCountdown();
      this.hide(move);
    };
    listenToEvents({
      LEVEL_SHOW_QUESTION: (move) => this.showQuestion(move),
      LEVEL_CLICK_CHECK_ANSWER: settle,
      LEVEL_TIME_HAS_RUN_OUT: settle,
      LEVEL_HIDE_QUESTION_TEXT: ({ delay = 0 }) => this.foldText(delay + 0.5),
      LEVEL_HIDE_QUESTION: hide,
      GENERAL_ABANDON_SHIP: hide,
    });
    inject(DestroyRef).onDestroy(() => this.stopCountdown());
  }

  protected userRequestedEndGame(): void {
    if (!this.takesExit) return;
    this.takesExit = false;
    const { actions } = this.dispatcher;
    this.dispatcher.dispatchAction({ type: actions.LEVEL_USER_REQUESTED_EXIT });
  }

  /** A text that slides keeps the way that it had to go before the device was turned. */
  protected slideAnew(): void {
    this.asked.update((questions) => questions.map((question) => ({ ...question })));
  }

  private showQuestion({ delay = 0 }: GameMove): void {
    const { question: text = '', timeLimit = 0 } = this.game.getCurrentElement() ?? {};
    const limit = Math.max(timeLimit > 0 ? timeLimit : (this.game.gameData()?.timeLimit ?? 0), 0);
    // As long as it takes to read it
    this.asked.set([{ text, slideDuration: Math.max(4, text.length / 15) }]);
    this.remainingTime.set(limit || undefined);
    this.takesExit = true;

    if (!this.hasEntered) {
      this.hasEntered = true;
      this.moves.appear(this.exit().nativeElement, { duration: 0.5, delay });
      this.moves.appear(this.mark().nativeElement, { duration: 0.5, delay: delay + 0.75 });
    }
    this.moves.lead({
      target: this.strip().nativeElement,
      from: { scaleX: 0, opacity: 0, origin: 'right' },
      to: { scaleX: 1, opacity: 1, origin: 'right' },
      duration: 0.5,
      delay: delay + 0.5,
      ease: 'back-out',
    });
    this.moveTo(-this.bar.offsetTop, '40px', delay + 1);
    this.stopCountdown();
    if (limit) this.startCountdown(limit, delay + 1.5);
  }

  /** Counts down to 0, and gives the player that last second, too. */
  private startCountdown(limit: number, delay: number): void {
    const { actions } = this.dispatcher;
    const target = this.mark().nativeElement;
    this.countdown = this.animations.timeline({
      delay,
      complete: () => this.dispatcher.dispatchAction({ type: actions.LEVEL_TIME_HAS_RUN_OUT }),
    });
    for (let tick = 0; tick <= limit; tick++) {
      this.countdown.add([
        {
          target,
          // The less time is left, the stronger it beats.
          from: { scale: 1 + (0.5 * (tick + 1)) / limit },
          to: { scale: 1 },
          duration: 1,
          onStart: () => this.remainingTime.set(limit - tick),
        },
      ]);
    }
    this.countdown.play();
  }

  /** The first second belongs to reading. */
  private noteTimeSpent(): void {
    if (!this.countdown) return;
    const milliseconds = Math.round(this.countdown.time * 1000 - 1000);
    this.game.change({ timeSpentMillisecondsForCurrentAnswer: Math.max(milliseconds, 0) });
  }

  private stopCountdown(): void {
    this.countdown?.kill();
    this.countdown = undefined;
  }

  private moveTo(y: number, height: string, delay?: number): void {
    const how = { duration: 0.5, delay, ease: 'strong-in-out' } as const;
    this.moves.lead({ target: this.bar, to: { y }, ...how });
    this.moves.lead({ target: this.paper().nativeElement, to: { height }, ...how });
  }

  private foldText(delay: number): void {
    const target = this.strip().nativeElement;
    const to = { scaleX: 0, opacity: 0, origin: 'left' };
    this.moves.lead({ target, to, duration: 0.5, delay, ease: 'strong-in' });
  }

  private hide({ delay = 0 }: GameMove): void {
    this.hasEntered = false;
    this.takesExit = false;
    this.foldText(delay);
    const move = { duration: 0.5, delay: delay + 0.5 };
    for (const badge of [this.mark(), this.exit()]) {
      this.moves.vanish(badge.nativeElement, move, { scale: 0.8 });
    }
    // Where the next question finds it
    this.moveTo(0, '100%', delay + 1);
  }
}
