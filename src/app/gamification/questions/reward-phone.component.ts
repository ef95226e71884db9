/*
 * Draws the star of one question from three images stacked in the same spot, all hidden by the
 * styles at first. An effect plays the moves that fit the current record, and plays again when the
 * input gets another object. A record that stays the same object therefore leaves the star
 * untouched.
 */
import {
  afterRenderEffect,
  Component,
  ElementRef,
  inject,
  input,
  untracked,
  viewChild,
} from '@angular/core';
import { StageMoves } from '@app/gamification/engine';

/** What is known of one question of the run. */
export interface Reward {
  /**
   * Counts from 0 at the left. It also sets the element's id and how long the outline waits before
   * it appears.
   */
  index: number;
  isFilled: boolean;
  /** Missing until it's answered. */
  isCorrect?: boolean;
}

/** The star of one question: an outline, until the question is answered. */
@Component({
  selector: 'vl-gamification-reward-phone',
  providers: [StageMoves],
  template: `
    <img #outline src="gfx/star-outline.svg" alt="" />
    <img #right src="gfx/star-green.svg" alt="" />
    <img #wrong src="gfx/star-red.svg" alt="" />
  `,
  styles: `
    @use 'places';

    :host {
      position: relative;
      flex: 1;
      min-width: 0;
    }

    img {
      @include places.hidden;

      position: absolute;
      top: 50%;
      left: 50%;
      width: 28px;
      height: 28px;
      margin: -14px;

      @media (width < 600px) {
        width: 18px;
        height: 18px;
        margin: -9px;
      }
    }
  `,
  host: { '[id]': "'reward' + gamificationRewardPhone().index" },
})
export class GamificationRewardPhoneComponent {
  private readonly moves = inject(StageMoves);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly outline = viewChild.required<ElementRef<HTMLElement>>('outline');
  private readonly right = viewChild.required<ElementRef<HTMLElement>>('right');
  private readonly wrong = viewChild.required<ElementRef<HTMLElement>>('wrong');

  readonly gamificationRewardPhone = input.required<Reward>();

  constructor() {
    // Runs after rendering, as the moves need the images in the page.
    afterRenderEffect(() => {
      const reward = this.gamificationRewardPhone();
      // Signals read while drawing must not trigger the effect: a new record is the one reason to
      // play the moves again.
      untracked(() => this.draw(reward));
    });
  }

  private draw({ index, isFilled, isCorrect }: Reward): void {
    const outline = this.outline().nativeElement;
    const stars = [this.right(), this.wrong()].map(({ nativeElement }) => nativeElement);
    if (!isFilled) {
      // One after the other, from the left
      this.moves.appear(outline, { duration: 0.5, delay: index * 0.025 }, { scale: 0 });
      // Clears what an earlier run left behind.
      for (const star of stars) this.moves.vanish(star, { duration: 0.25 });
      return;
    }
    // After a wrong answer the outline stays, and the red star lies over it.
    if (isCorrect) {
      this.moves.vanish(outline, { duration: 0.5 }, { scale: 1, ease: 'linear' });
      this.moves.burst(this.element, { x: 200, y: 200 });
    }
    // The right star comes first in the list. A filled record without a result counts as wrong.
    const star = stars[isCorrect ? 0 : 1]!;
    this.moves.appear(star, { duration: 2 }, { scale: 2, ease: 'elastic-out' });
  }
}
