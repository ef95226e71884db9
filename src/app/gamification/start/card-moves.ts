import { afterNextRender, ElementRef, inject, Injector, Service } from '@angular/core';
import type { GameMove } from '@app/core/events/game-events';
import { GamificationDispatchService, StageMoves, takeFocus } from '@app/gamification/engine';

/**
 * How the cards between questions come and go: first the card and then its parts, one after the
 * other, and the other way round, and how they lead on. Each card provides its own.
 */
@Service({ autoProvided: false })
export class CardMoves {
  private readonly dispatcher = inject(GamificationDispatchService);
  private readonly injector = inject(Injector);
  private readonly moves = inject(StageMoves);
  private readonly card = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** For a card that has just got its contents. */
  enter({ duration, delay = 0 }: GameMove, onDrawn?: () => void): void {
    const onComplete = () => takeFocus(this.card);
    this.moves.appear(this.card, { duration, delay }, { onComplete });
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

  press(
    button: HTMLElement,
    action:
      | 'LEVEL_ADVANCE_TO_HISCORE_SCREEN'
      | 'LEVEL_COMPLETION_MESSAGE_HIDE'
      | 'LEVEL_RESET'
      | 'LEVEL_UP_HIDE',
  ): void {
    this.moves.pulse(button, { duration: 0.25 }, 0.95);
    this.dispatcher.dispatchAction({ type: this.dispatcher.actions[action] });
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
