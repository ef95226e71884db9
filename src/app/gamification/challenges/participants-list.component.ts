/*
 * Shows the participants of one challenge in a layer over the stage, and is opened and closed by
 * events. The opening event puts the challenge into `shown`, from which the loading of the
 * participants and the question whether it has ended both follow, and then lets the layer appear.
 * The back button doesn't touch the layer: it dispatches an action, and the layer goes when the
 * event of the same name arrives.
 */
import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import type { ChallengeUserMapping, GameMove } from '@app/core/events/game-events';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { GamificationDataService, GamificationDispatchService } from '@app/gamification/engine';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { PersonPictureComponent } from '@app/ui/person-picture.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { GameLayerComponent } from './game-layer.component';

/** Who takes part in a challenge, and what they have answered. */
@Component({
  selector: 'vl-gamification-challenge-participants-list',
  imports: [
    FailedListComponent,
    GameLayerComponent,
    I18nKeyPipe,
    PersonPictureComponent,
    SpinnerComponent,
  ],
  template: `
    <vl-game-layer
      #layer
      id="vl-gamification-list-participants-container"
      [heading]="'gamification::participants' | i18nkey"
    >
      <button layerButtons type="button" class="btn" (click)="userRequestedHideParticipantsList()">
        {{ 'core::back' | i18nkey }}
      </button>
      @if (layer.isShown()) {
        @if (participants.value(); as all) {
          <table class="vl-table">
            <thead>
              <tr>
                <th></th>
                <th scope="col">{{ 'gamification::participantslist_name' | i18nkey }}</th>
                <th scope="col">{{ 'gamification::participantslist_status' | i18nkey }}</th>
              </tr>
            </thead>
            <tbody>
              @for (one of all; track one.userid) {
                <tr>
                  <td><vl-person-picture [address]="prefix + '/profile/image/' + one.userid" /></td>
                  <td>{{ one.name }}</td>
                  <td>
                    @if (challengeEnded() && one.status === 'PENDING') {
                      {{ 'gamification::didNotParticipate' | i18nkey }}
                    } @else {
                      {{ one.statusText }}
                    }
                  </td>
                </tr>
              }
            </tbody>
          </table>
        } @else if (participants.error()) {
          <vl-failed-list [answer]="participants" />
        } @else {
          <vl-spinner />
        }
      }
    </vl-game-layer>
  `,
  styles: `
    th:first-child {
      width: 60px;
    }

    td {
      overflow-wrap: anywhere;
    }

    vl-person-picture {
      width: 32px;
    }

    vl-spinner {
      margin: 24px auto;
    }
  `,
})
export class GamificationChallengeParticipantsListComponent {
  private readonly data = inject(GamificationDataService);
  private readonly dispatcher = inject(GamificationDispatchService);
  /**
   * Reading it before the view exists throws, so it is read only when an event arrives, not in the
   * constructor.
   */
  private readonly layer = viewChild.required(GameLayerComponent);
  protected readonly prefix = inject(CoreWebServices).cwsUrlPrefix;

  /**
   * A signal ignores a value that is identical to its last one. The handler therefore stores a
   * copy, so that opening the same challenge twice counts as a change. Hiding leaves the value in
   * place, and the table keeps its rows while the layer vanishes.
   */
  private readonly shown = signal<ChallengeUserMapping | undefined>(undefined);
  /**
   * The type allows a challenge without an id; the `!` relies on the event bringing one that has
   * it.
   */
  protected readonly participants = reloadable(
    ({ challenge }) => this.data.getChallengeParticipants(challenge.id!),
    this.shown,
  );
  /**
   * False until a first challenge is shown. Once it is true, a participant who is still PENDING
   * reads as not having taken part, in place of the server's text.
   */
  protected readonly challengeEnded = computed(
    () => this.shown()?.challenge.launchDateAttempt === 'AFTER',
  );

  constructor() {
    // Serves both events that close the layer. GENERAL_ABANDON_SHIP may come while the list isn't
    // open; the layer's `hide` then returns at once.
    const hide = (move: GameMove) => this.layer().hide(move);
    listenToEvents({
      CHALLENGES_SHOW_PARTICIPANTS_LIST: ({ challenge, ...move }) => {
        // Each time, they are asked for anew.
        this.shown.set({ ...challenge });
        // What is left of the event without the challenge is the move for the animation. The
        // challenge is set first, so that the contents begin with the right one.
        this.layer().show(move);
      },
      CHALLENGES_HIDE_PARTICIPANTS_LIST: hide,
      GENERAL_ABANDON_SHIP: hide,
    });
  }

  protected userRequestedHideParticipantsList(): void {
    const { CHALLENGES_HIDE_PARTICIPANTS_LIST: type } = this.dispatcher.actions;
    this.dispatcher.dispatchAction({ type });
  }
}
