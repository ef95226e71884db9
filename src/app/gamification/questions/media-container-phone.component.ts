/*
 * Shows the picture of the current question and takes it away when the level hides it, the time
 * runs out or the player leaves. The address comes from the game and not from the event, so the
 * current element has to be set before LEVEL_SHOW_MEDIA is told.
 */
import { Component, ElementRef, inject, signal } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import type { GameMove } from '@app/core/events/game-events';
import { GamificationService, StageMoves } from '@app/gamification/engine';

/** The question's picture, beside the answers until one is confirmed. */
@Component({
  selector: 'vl-gamification-media-container-phone',
  providers: [StageMoves],
  template: '',
  styles: `
    @use 'places';

    :host {
      @include places.screen;
      @include places.hidden;

      z-index: 2;
      top: places.$head;
      right: 0;
      bottom: calc(places.$row + 2 * places.$gap);
      width: places.$half;
      background: top left / cover no-repeat;

      // Upright, little of a wide picture would be left.
      @media (orientation: portrait) {
        background-size: contain;
      }
    }
  `,
  host: { '[style.background-image]': 'picture()' },
})
export class GamificationMediaContainerPhoneComponent {
  private readonly game = inject(GamificationService);
  private readonly moves = inject(StageMoves);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /**
   * Keeps its value when the picture is hidden, so that there is something to see while it
   * vanishes. The next LEVEL_SHOW_MEDIA replaces it.
   */
  protected readonly picture = signal<string | undefined>(undefined);

  constructor() {
    const hide = (move: GameMove) => this.moves.vanish(this.element, move);
    listenToEvents({
      LEVEL_SHOW_MEDIA: (move) => {
        // It loads while the question comes in.
        this.picture.set(`url("${this.game.getMediaURLForCurrentElement()}")`);
        // Comes after the signal is set, so the entrance doesn't wait for the picture to load.
        this.moves.appear(this.element, move, { scale: 0 });
      },
      LEVEL_HIDE_MEDIA: hide,
      LEVEL_TIME_HAS_RUN_OUT: hide,
      GENERAL_ABANDON_SHIP: hide,
    });
  }
}
