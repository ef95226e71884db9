import { Component, ElementRef, inject, signal, viewChild } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import type { ChallengeUserMapping, GameMove } from '@app/core/events/game-events';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import {
  type GamificationHiscoreData,
  GamificationService,
  StageMoves,
  takeFocus,
} from '@app/gamification/engine';
import { GamificationHiscoreScreenBtnsPhoneComponent } from './hiscore-screen-btns-phone.component';
import { GamificationHiscoreScreenContainerInnerPhoneComponent } from './hiscore-screen-container-inner-phone.component';

/**
 * What one showing of the screen needs, read in one go so that both belong together.
 */
interface Ranking {
  /** The main game's has none. */
  challenge?: ChallengeUserMapping;
  /**
   * Undefined when there is no hiscore data; the table then shows its head only.
   */
  users?: GamificationHiscoreData;
}

/** The ranking of a game or of a challenge. */
@Component({
  selector: 'vl-gamification-hiscore-screen-container-phone',
  imports: [
    CasingPolicyPipe,
    GamificationHiscoreScreenBtnsPhoneComponent,
    GamificationHiscoreScreenContainerInnerPhoneComponent,
    I18nKeyPipe,
  ],
  providers: [StageMoves],
  template: `
    @if (ranking(); as ranking) {
      <h1>{{ 'gamification::highscores' | i18nkey | casingpolicy }}</h1>
      <vl-gamification-hiscore-screen-btns-phone [challenge]="ranking.challenge" />
      <vl-gamification-hiscore-screen-container-inner-phone #list [users]="ranking.users" />
    }
  `,
  styles: `
    :host {
      position: absolute;
      z-index: 6;
      inset: 0;
      display: flex;
      flex-direction: column;
      align-items: center;
      container-type: size;
      visibility: hidden;
      opacity: 0;
    }

    h1 {
      display: grid;
      flex: none;
      align-items: center;
      justify-content: center;
      width: 100%;
      height: 85px;
      margin: 0;
      background: var(--game-dark);
      color: var(--game-light);
      font-size: 32px;
      font-weight: bold;
    }

    vl-gamification-hiscore-screen-btns-phone,
    vl-gamification-hiscore-screen-container-inner-phone {
      width: min(100%, 590px);
    }

    vl-gamification-hiscore-screen-btns-phone {
      flex: none;
    }

    @container (width < 590px) or (height < 500px) {
      h1 {
        justify-content: start;
        height: 44px;
        padding: 0 8px;
        font-size: 20px;
      }
    }
  `,
})
export class GamificationHiscoreScreenContainerPhoneComponent {
  private readonly game = inject(GamificationService);
  private readonly moves = inject(StageMoves);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** As it was when the screen came: the game has gone on before the screen has left. */
  protected readonly ranking = signal<Ranking | undefined>(undefined);
  /**
   * Read as an ElementRef, since the name on a component would otherwise give its instance, which
   * can't be scrolled. Undefined while there is no ranking.
   */
  private readonly list = viewChild('list', { read: ElementRef<HTMLElement> });

  constructor() {
    const hide = (move: GameMove) =>
      this.moves.vanish(this.host, move, {
        scale: 0.8,
        // Cleared at the end of the move; any sooner, the screen would lose its contents while
        // still in sight.
        onComplete: () => this.ranking.set(undefined),
      });
    listenToEvents({
      HISCORESCREEN_SHOW_CONTENTS: (move) => {
        this.ranking.set({
          challenge: this.game.getCurrentChallenge(),
          users: this.game.hiscoreData(),
        });
        // The focus waits for the end of the move because the host starts out with visibility
        // hidden, and nothing hidden like that can take focus.
        this.moves.appear(this.host, move, { onComplete: () => takeFocus(this.host) });
      },
      HISCORESCREEN_HIDE_CONTENTS: hide,
      GENERAL_ABANDON_SHIP: hide,
      HISCORESCREEN_GO_TO_USER: () => this.showPlayer(),
      HISCORESCREEN_GO_TO_TOP: () => this.scrollTo(0),
    });
  }

  /**
   * Brings the top of the highlighted row to the middle of the list. A row at 600 in a list 300
   * high gives 600 - 150 = 450. A row near the top gives a negative number, which the browser
   * treats as 0. Without a highlighted row, the list stays where it is.
   */
  private showPlayer(): void {
    const list: HTMLElement | undefined = this.list()?.nativeElement;
    const row = list?.querySelector<HTMLElement>('.vl-gamification-hiscore-current-user-phone');
    // offsetTop counts from the table, which begins where the scrolled content begins, so it can
    // serve as a scroll position.
    if (list && row) this.scrollTo(row.offsetTop - list.clientHeight / 2);
  }

  private scrollTo(top: number): void {
    this.list()?.nativeElement.scrollTo({ top, behavior: 'smooth' });
  }
}
