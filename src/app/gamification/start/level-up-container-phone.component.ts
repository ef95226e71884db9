/*
 * Shows a card for the level just reached, with its title, a row of icons, the points so far and
 * those still missing. What it shows is gathered into one signal and cleared after the card has
 * left. The continue button is locked at each showing and freed by an event of its own, so
 * LEVEL_UP_ENABLE_CONTINUE_BUTTON has an effect only if it comes after LEVEL_UP_SHOW.
 */
import { Component, type ElementRef, inject, signal, viewChild } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import type { GameMove } from '@app/core/events/game-events';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { ReplacePipe } from '@app/core/view/text.pipes';
import { type GamificationLevel, GamificationService, StageMoves } from '@app/gamification/engine';
import { CardMoves } from './card-moves';

/** Celebrates the next level. The player goes on when the server knows of it. */
@Component({
  selector: 'vl-gamification-level-up-container-phone',
  imports: [I18nKeyPipe, ReplacePipe],
  providers: [CardMoves, StageMoves],
  template: `
    @if (reached(); as reached) {
      <div class="contents">
        <h2 class="part">{{ 'gamification::you_are_now' | i18nkey }}</h2>
        <div class="part level" dir="auto">{{ reached.level.title }}</div>
        <div class="part levels">
          @for (level of reached.before; track $index) {
            <img src="gfx/level-element.svg" width="48" height="48" alt="" />
          }
          <span #newest>
            <img src="gfx/level-element.svg" width="48" height="48" alt="" />
          </span>
        </div>
        <div class="part">
          {{ 'gamification::you_have' | i18nkey }} {{ reached.points }}
          {{ 'gamification::points' | i18nkey }}. {{ 'gamification::next_level_in' | i18nkey }}
          {{ reached.level.max - reached.points }} {{ 'gamification::points' | i18nkey }}.
        </div>
        @if (reached.level.lives > 0) {
          <div class="part">
            {{
              'gamification::level_lives_info' | i18nkey | replace: ':lives' : reached.level.lives
            }}.
          </div>
        }
        <div class="part buttons">
          <button
            #button
            type="button"
            [disabled]="!levelUpButtonIsEnabled()"
            (click)="card.press(button, 'LEVEL_UP_HIDE')"
          >
            {{ 'gamification::continue' | i18nkey }}
          </button>
        </div>
      </div>
    }
  `,
  styleUrl: './card.scss',
})
export class GamificationLevelUpContainerPhoneComponent {
  protected readonly card = inject(CardMoves);
  private readonly game = inject(GamificationService);
  private readonly moves = inject(StageMoves);

  /** As it was when the card came: behind it, the next level becomes the current one. */
  protected readonly reached = signal<
    { level: GamificationLevel; before: unknown[]; points: number } | undefined
  >(undefined);
  /**
   * Apart from reached, because it changes while the card is already showing.
   */
  protected readonly levelUpButtonIsEnabled = signal(false);
  private readonly newest = viewChild<ElementRef<HTMLElement>>('newest');

  constructor() {
    const hide = (move: GameMove) => this.card.leave(move, () => this.reached.set(undefined));
    listenToEvents({
      LEVEL_UP_SHOW: (move) => this.show(move),
      LEVEL_UP_ENABLE_CONTINUE_BUTTON: () => this.levelUpButtonIsEnabled.set(true),
      LEVEL_UP_HIDE: hide,
      GENERAL_ABANDON_SHIP: hide,
    });
  }

  /**
   * Without a next level no card comes, and both signals stay as they were.
   */
  private show(move: GameMove): void {
    const level = this.game.getNextLevel();
    if (!level) return;
    // An earlier card may have left the button enabled.
    this.levelUpButtonIsEnabled.set(false);
    // Only the length matters: the template draws one icon for each entry and one more for the
    // newest level. An index of 2 gives three icons, an index of 0 the newest alone.
    const before = Array.from({ length: level.index });
    // With a level max of 500 and a total of 320, the card says that 180 points are missing.
    this.reached.set({ level, before, points: this.game.getCurrentRewardsTotal() });
    // The newest icon exists only after the view has rendered the value set above. It is therefore
    // looked up in the callback, and the ! relies on enter calling that after the rendering.
    this.card.enter(move, () => {
      const newest = this.newest()!.nativeElement;
      // Keeps the duration of the move but not its delay. The burst below is given the same 1.5,
      // so change both together.
      this.moves.appear(newest, { duration: move.duration, delay: 1.5 }, { scale: 2 });
      this.moves.burst(newest, { x: 200, y: 200 }, 1.5, 24);
    });
    this.card.celebrate();
  }
}
