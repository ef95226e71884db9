/*
 * Frames the list of challenges in a layer and places the form beside it. Its buttons don't open
 * or close anything themselves: they dispatch an action, and the layer moves when a show or hide
 * event arrives. The list exists only while the layer is shown, so each opening builds it anew.
 * The form is outside the layer and always present, because it has to hear its own events.
 */
import { Component, inject, viewChild } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { GamificationDispatchService } from '@app/gamification/engine';
import { GamificationChallengesCreateComponent } from './challenges-create.component';
import { GamificationChallengesListComponent } from './challenges-list.component';
import { GameLayerComponent } from './game-layer.component';

/** Where players challenge each other: the list, and the form above it. */
@Component({
  selector: 'vl-gamification-challenges-container',
  imports: [
    GameLayerComponent,
    GamificationChallengesCreateComponent,
    GamificationChallengesListComponent,
    I18nKeyPipe,
  ],
  template: `
    <vl-game-layer
      #layer
      id="vl-gamification-challenges-container"
      [heading]="'gamification::challenges' | i18nkey"
    >
      <ng-container layerButtons>
        <button type="button" class="btn" (click)="userRequestedCreateChallenge()">
          {{ 'gamification::create' | i18nkey }}
        </button>
        <button type="button" class="btn" (click)="userRequestedGoToStartPage()">
          {{ 'core::back' | i18nkey }}
        </button>
      </ng-container>
      @if (layer.isShown()) {
        <vl-gamification-challenges-list />
      }
    </vl-game-layer>
    <vl-gamification-challenges-create />
  `,
})
export class GamificationChallengesContainerComponent {
  private readonly dispatcher = inject(GamificationDispatchService);
  private readonly layer = viewChild.required(GameLayerComponent);

  constructor() {
    // Each event is passed on whole, as the layer takes the move itself. Abandoning hides the
    // layer just as the ordinary hide event does.
    listenToEvents({
      CHALLENGES_SHOW_CONTENTS: (move) => this.layer().show(move),
      CHALLENGES_HIDE_CONTENTS: (move) => this.layer().hide(move),
      GENERAL_ABANDON_SHIP: (move) => this.layer().hide(move),
    });
  }

  /**
   * The create form appears only when its own show event comes.
   */
  protected userRequestedCreateChallenge(): void {
    this.dispatcher.dispatchAction({ type: this.dispatcher.actions.CHALLENGES_GO_TO_CREATE });
  }

  protected userRequestedGoToStartPage(): void {
    this.dispatcher.dispatchAction({ type: this.dispatcher.actions.CHALLENGES_GO_TO_START });
  }
}
