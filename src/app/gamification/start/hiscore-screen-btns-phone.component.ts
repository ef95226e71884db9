/*
 * Shows a challenge's title and owner, a back button and, where the run allows it, a continue
 * button. The buttons only dispatch actions and leave the rest to whoever handles them. Whether a
 * challenge is given decides both if its text shows and where the back button leads.
 */
import { Component, inject, input } from '@angular/core';
import type { ChallengeUserMapping } from '@app/core/events/game-events';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { GamificationDispatchService, GamificationService } from '@app/gamification/engine';

/** Says whose challenge a ranking belongs to, and leads on from it. */
@Component({
  selector: 'vl-gamification-hiscore-screen-btns-phone',
  imports: [I18nKeyPipe],
  template: `
    @if (challenge()?.challenge; as challenge) {
      <div class="challenge">
        <div>{{ 'gamification::challenge' | i18nkey }} : {{ challenge.title }}</div>
        <div>{{ 'gamification::owner' | i18nkey }} : {{ challenge.ownerName }}</div>
      </div>
    }
    <button type="button" (click)="userRequestedReturnToStart()">
      {{ 'core::back' | i18nkey }}
    </button>
    @if (canContinue) {
      <button type="button" (click)="userRequestedContinue()">
        {{ 'gamification::continue' | i18nkey }}
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      justify-content: end;
      gap: 8px;
      padding: 4px 8px;
      background: var(--game-dark);
      color: var(--game-light);
    }

    .challenge {
      flex: 1;
      min-width: 0;

      div {
        overflow: hidden;
        text-overflow: ellipsis;
        white-space: nowrap;
      }
    }

    button {
      min-height: 36px;
      padding: 4px 16px;
      border: 0;
      background: var(--game-light);
      color: var(--game-dark);
      font-weight: bold;
      cursor: pointer;

      &:focus-visible {
        outline: 3px solid var(--game-dark);
        outline-offset: -5px;
      }
    }

    @container (width < 590px) {
      button {
        padding: 4px 10px;
      }
    }
  `,
})
export class GamificationHiscoreScreenBtnsPhoneComponent {
  private readonly dispatcher = inject(GamificationDispatchService);
  /**
   * Must stay above canContinue, whose initializer reads it: fields are set from top to bottom.
   */
  private readonly game = inject(GamificationService);

  /**
   * Undefined for the main game's ranking. The mapping wraps the challenge proper, which is why
   * the template reads a challenge within it.
   */
  readonly challenge = input<ChallengeUserMapping>();

  /** As it is when the ranking comes. Whoever hasn't played or has won already can only go back. */
  protected readonly canContinue =
    this.game.runState().gameSessionHasBeenStarted &&
    !this.game.getPlayerHasReachedMaxPoints() &&
    !this.game.getPlayerHasFinishedChallenge();

  /**
   * The button for this neither comes nor goes during the component's life, because canContinue is
   * a plain boolean and not a signal.
   */
  protected userRequestedContinue(): void {
    this.dispatcher.dispatchAction({ type: this.dispatcher.actions.HISCORESCREEN_CONTINUE });
  }

  protected userRequestedReturnToStart(): void {
    const { HISCORESCREEN_RETURN_TO_CHALLENGE, HISCORESCREEN_RETURN_TO_START } =
      this.dispatcher.actions;
    // Chosen at the click, by the mapping itself and not by the challenge inside it: with a
    // mapping the way leads back to the challenge, without one to the start.
    this.dispatcher.dispatchAction({
      type: this.challenge() ? HISCORESCREEN_RETURN_TO_CHALLENGE : HISCORESCREEN_RETURN_TO_START,
    });
  }
}
