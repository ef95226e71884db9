import { afterNextRender, ElementRef, inject, Injector, Service } from '@angular/core';
import type { GameMove } from '@app/core/events/game-events';
import { StageMoves } from '@app/gamification/engine';

/**
 * How the cards between questions come and go: first the card and then its parts, one after the
 * other, and the other way round. Each card provides its own.
 */
@Service({ autoProvided: false })
export class CardMoves {
  private readonly injector = inject(Injector);
  private readonly moves = inject(StageMoves);
  private readonly card = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** For a card that has just got its contents. */
  enter({ duration, delay = 0 }: GameMove, onDrawn?: () => void): void {
    this.moves.appear(this.card, { duration, delay });
    const enterParts = () => {
      this.parts().forEach((part, index) =>
        this.moves.appear(part, { duration, delay: delay + (index + 1) / 4 }),
      );
      onDrawn?.();
    };
    afterNextRender(enterParts, { injector: this.injector });
  }

  celebrate(): void {
    this.moves.burst(this.card, { x: 400, y: 300 }, 0, 24);
  }

  leave({ duration, delay = 0 }: GameMove, onComplete: () => void): void {
    this.parts().forEach((part, index) =>
      this.moves.vanish(part, { duration, delay: delay + index / 4 }, { scale: 0.8 }),
    );
    this.moves.vanish(this.card, { duration, delay: delay + 1 }, { scale: 0.8, onComplete });
  }

  private parts(): HTMLElement[] {
    return [...this.card.querySelectorAll<HTMLElement>('.part')];
  }
}
