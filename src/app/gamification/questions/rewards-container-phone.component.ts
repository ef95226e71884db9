/*
 * Shows the score as a bar of stars at the top of the stage, driven by the game's events. The
 * first showing builds one empty star for each reward of the game, and the bar then slides up out
 * of view. It comes back when an answer is checked or time runs out, and the reward event fills
 * the next star with the result from the run state. Hiding the bar ends the run, and the next
 * showing builds it anew.
 */
import { Component, ElementRef, inject, signal } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import type { GameMove } from '@app/core/events/game-events';
import { GamificationService, StageMoves } from '@app/gamification/engine';
import { GamificationRewardPhoneComponent, type Reward } from './reward-phone.component';

/** How the run has gone so far: a star for each of its questions. */
@Component({
  selector: 'vl-gamification-rewards-container-phone',
  imports: [GamificationRewardPhoneComponent],
  providers: [StageMoves],
  template: `
    <span>DIN SCORE</span>
    @for (reward of rewards(); track reward.index) {
      <vl-gamification-reward-phone [gamificationRewardPhone]="reward" />
    }
  `,
  styles: `
    @use 'places';

    :host {
      @include places.hidden;

      position: absolute;
      z-index: 5;
      inset: 0 0 auto;
      display: flex;
      height: places.$stars;
      padding: 0 10px;
      background: var(--game-light);
      color: var(--game-dark);
      font-weight: bold;
      pointer-events: none;
    }

    span {
      align-self: center;
      margin-right: 22px;
      white-space: nowrap;
    }
  `,
})
export class GamificationRewardsContainerPhoneComponent {
  private readonly game = inject(GamificationService);
  private readonly moves = inject(StageMoves);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** A new record for each change of a star. */
  protected readonly rewards = signal<Reward[]>([]);
  /**
   * True from the first showing until the bar is told to hide. Resets and marks that come outside
   * that time are ignored.
   */
  private isBuilt = false;

  constructor() {
    const comeBack = ({ delay }: GameMove) => this.slideTo(0, delay);
    const hide = (move: GameMove) => {
      // Set at once, though the stars stay until the move is over, so a late mark can't change a
      // bar that is going.
      this.isBuilt = false;
      this.moves.vanish(this.element, move, {
        ease: 'strong-out',
        // Emptied at the end, or the stars would be gone before the bar is.
        onComplete: () => this.rewards.set([]),
      });
    };
    listenToEvents({
      LEVEL_SHOW_REWARDS: () => this.showRewards(),
      LEVEL_RESET_REWARDS_DISPLAY: () => {
        if (this.isBuilt) this.empty();
      },
      LEVEL_CLICK_CHECK_ANSWER: comeBack,
      LEVEL_TIME_HAS_RUN_OUT: comeBack,
      LEVEL_TEST_ADD_REWARD: () => this.markReward(),
      LEVEL_HIDE_REWARDS: hide,
      GENERAL_ABANDON_SHIP: hide,
    });
  }

  private showRewards(): void {
    if (!this.isBuilt) {
      this.isBuilt = true;
      // Without old records to keep, `empty` makes new ones for all stars, and each plays its
      // entrance.
      this.rewards.set([]);
      this.empty();
      this.moves.appear(this.element, { duration: 0.5 }, { scale: 0.7 });
      // Takes half a second, so it's over before the slide out of view below starts, which waits
      // for 2 seconds.
      this.slideTo(0);
    }
    // Out of the way of the question
    this.slideTo(-this.element.offsetHeight, 2);
  }

  /** Stars that are empty already stay as they are. */
  private empty(): void {
    // Without game data there are no stars.
    const { maxrewards = 0 } = this.game.gameData() ?? {};
    this.rewards.update((before) =>
      Array.from({ length: maxrewards }, (_, index) => {
        // Handing back the same object keeps the star from playing its entrance again. With two of
        // three questions answered, the first two get new records and the third keeps its own.
        const reward = before[index];
        return reward && !reward.isFilled ? reward : { index, isFilled: false };
      }),
    );
  }

  private markReward(): void {
    if (!this.isBuilt) return;
    // A result that isn't known yet counts as wrong.
    const isCorrect = this.game.runState().currentElementIsAnsweredCorrectly === true;
    this.rewards.update((before) => {
      // Stars fill from the left without gaps, so the number of filled ones is also the index of
      // the next: with two filled, the record at index 2 is replaced.
      const answered = before.filter(({ isFilled }) => isFilled).length;
      return before.toSpliced(answered, 1, { index: answered, isFilled: true, isCorrect });
    });
  }

  private slideTo(y: number, delay?: number): void {
    this.moves.run({
      target: this.element,
      to: { y },
      duration: 0.5,
      delay,
      ease: 'strong-in-out',
    });
  }
}
