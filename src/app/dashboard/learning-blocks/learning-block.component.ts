import { Component, computed, input } from '@angular/core';
import { SpinnerComponent } from '@app/ui/spinner.component';
import type { LearningBlock } from './learning-blocks';

/** How long a door takes to swing open and to fall, in milliseconds. */
export const OPENING_TIME = 2000;

/** One door of the calendar, with its label as content, and behind it the picture of the activity. */
@Component({
  selector: 'button[vlLearningBlock]',
  imports: [SpinnerComponent],
  template: `
    @if (block().opened || isOpening()) {
      <img alt="" [src]="activityPicture()" />
      @if (framePicture(); as picture) {
        <img alt="" [src]="picture" />
      }
      <ng-content select="[caption]" />
    }
    @if (block().opened && isRequested()) {
      <vl-spinner />
    }
    @if (!block().opened) {
      <span class="door">
        <img alt="" [src]="doorPicture()" />
        <span class="label"><ng-content /></span>
      </span>
    }
  `,
  styleUrl: './learning-block.component.scss',
  host: {
    type: 'button',
    '[disabled]': '!block().open',
    '[class.opening]': 'isOpening()',
    '[style.--turn]': 'turn',
    '[style.--tilt]': 'tilt',
  },
})
export class LearningBlockComponent {
  readonly block = input.required<LearningBlock>();
  /** The user has pressed it, and doesn't see the activity yet. */
  readonly isRequested = input.required<boolean>();
  readonly doorPicture = input.required<string>();
  readonly activityPicture = input.required<string>();
  /** Lies over the activity's picture. */
  readonly framePicture = input<string>();

  protected readonly isOpening = computed(() => this.isRequested() && !this.block().opened);

  /** No two doors fall alike. */
  protected readonly turn = randomAngle();
  protected readonly tilt = randomAngle();
}

const randomAngle = (): string => `${Math.round(180 * Math.random())}deg`;
