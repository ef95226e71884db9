/*
 * Fills its place with the picture of the game at the first GENERAL_SHOW_BACKGROUND and keeps it
 * from then on. The picture signal serves twice: it is the host's background style and the mark
 * that the picture has already been shown.
 */
import { Component, ElementRef, inject, signal } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import type { GameMove } from '@app/core/events/game-events';
import { GamificationService, StageMoves } from '@app/gamification/engine';

/** The game's own picture behind all of its screens. It's fetched once. */
@Component({
  selector: 'vl-gamification-background-container-phone',
  providers: [StageMoves],
  template: '',
  styles: `
    @use 'places';

    :host {
      @include places.hidden;

      position: absolute;
      z-index: -1;
      inset: 0;
      background: center / cover;
    }
  `,
  host: {
    class: 'vl-gamification-background-container',
    '[style.background-image]': 'picture()',
  },
})
export class GamificationBackgroundContainerPhoneComponent {
  private readonly game = inject(GamificationService);
  private readonly moves = inject(StageMoves);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly picture = signal<string | undefined>(undefined);

  constructor() {
    listenToEvents({ GENERAL_SHOW_BACKGROUND: (move) => this.show(move) });
  }

  private show(move: GameMove): void {
    // The start screen tells this event each time it opens. Without the check the picture would
    // make its entrance again on every return.
    if (this.picture()) return;
    // The quotes allow for spaces and brackets in the address.
    this.picture.set(`url("${this.game.getMediaURLForCurrentGame()}")`);
    this.moves.appear(this.element, move, { ease: 'default' });
  }
}
