/*
 * Keeps the player's challenges in groups and turns what is pressed on them into actions for the
 * game's dispatcher. The groups derive from the game data alone, so no method here moves a
 * challenge: a press dispatches, and the list changes when the game data does. Two events lead
 * back: one ends a deletion that is under way, the other tells the player about the new status and
 * gives the focus back to the surrounding layer.
 */
import {
  afterNextRender,
  Component,
  computed,
  inject,
  Injector,
  input,
  signal,
} from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import type { ChallengeUserMapping } from '@app/core/events/game-events';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import {
  GamificationDispatchService,
  GamificationService,
  isOwner,
} from '@app/gamification/engine';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { canPlay, timeLeft } from './challenge-rules';
import { GameLayerComponent } from './game-layer.component';
import { GameMessages } from './game-messages.service';

type Status = ChallengeUserMapping['status'];

/** The player's challenges by what the player has answered, and all that can be done with them. */
@Component({
  selector: 'vl-gamification-challenges-list',
  imports: [I18nKeyPipe],
  templateUrl: './challenges-list.component.html',
  styleUrl: './challenges-list.component.scss',
})
export class GamificationChallengesListComponent {
  private readonly dispatcher = inject(GamificationDispatchService);
  private readonly game = inject(GamificationService);
  private readonly injector = inject(Injector);
  /**
   * Found by way of the elements around this one: the list has to stand inside a game layer, or it
   * can't be created.
   */
  private readonly layer = inject(GameLayerComponent);
  private readonly messages = inject(GameMessages);
  private readonly questions = inject(ConfirmDialogService);

  /** Only the screen of challenges has a heading above those that the player has rejected. */
  readonly displayContext = input('CHALLENGES_VIEW');

  /**
   * A template reaches only members of its class, so these imported functions are handed on as
   * fields.
   */
  protected readonly isOwner = isOwner;
  protected readonly canPlay = canPlay;
  protected readonly timeLeft = timeLeft;

  /** The one that the player deletes or leaves, from the press until the server has answered. */
  protected readonly challengeSelectedForDeletion = signal<ChallengeUserMapping | undefined>(
    undefined,
  );

  /** The latest first. */
  protected readonly groups = computed(() => {
    // `toSorted` makes a copy, which matters because the array belongs to the game data. Before
    // there is any game data, the list is empty.
    const all = (this.game.gameData()?.challenges ?? []).toSorted(
      (one, other) => other.id - one.id,
    );
    // This order is the order of the groups. Challenges 1 PENDING, 2 and 3 ACCEPTED and 5 DELETED
    // give two groups, [1] and [3, 2]: DELETED is in no group, and the empty REJECTED one is
    // dropped.
    return (['PENDING', 'ACCEPTED', 'REJECTED'] as const)
      .map((status) => ({
        status,
        heading: `gamification::${status.toLowerCase()}`,
        challenges: all.filter((one) => one.status === status),
      }))
      .filter(({ challenges }) => challenges.length);
  });

  /**
   * The status ACCEPTED becomes the text `you_have_accepted`, followed by the title. The handler
   * runs long after construction, outside of the injection context, so `afterNextRender` has to be
   * given the injector.
   */
  constructor() {
    listenToEvents({
      GENERAL_DATA_DID_LOAD: () => this.challengeSelectedForDeletion.set(undefined),
      CHALLENGES_DATA_CHANGED: ({ challenge: { challenge }, status }) => {
        void this.messages.tell(`you_have_${status.toLowerCase()}`, { after: challenge.title });
        // The button that was pressed has gone from its place.
        afterNextRender(() => this.layer.takeFocus(), { injector: this.injector });
      },
    });
  }

  /** A second press in the same place would meet the challenge that has moved there. */
  protected answer(
    { detail: presses }: MouseEvent,
    challenge: ChallengeUserMapping,
    status: Status,
  ): void {
    // The browser counts quick clicks in `detail`: 1 for the first, 2 for the second. A press by
    // keyboard has 0 and passes too.
    if (presses < 2) this.userRequestedChangeChallengeStatus(challenge, status);
  }

  protected async userRequestedDeleteChallenge(challenge: ChallengeUserMapping): Promise<void> {
    if (this.challengeSelectedForDeletion()) return;
    // Set before the wait for the answer, so that a second request can't open another question
    // meanwhile.
    this.challengeSelectedForDeletion.set(challenge);
    const isOwn = isOwner(challenge);
    const answer = await this.questions.confirm(
      {
        title: 'gamification::confirm',
        text: `gamification::confirm_delete_${isOwn ? 'own' : 'joined'}_challenge`,
        okText: 'gamification::delete',
        okBtnClass: 'btn btn-danger',
        cancelText: 'core::cancel',
      },
      { width: '350px' },
    );
    // Anything but `true` counts as a no and frees the list for the next deletion. After a yes the
    // selection stays, and GENERAL_DATA_DID_LOAD clears it.
    if (answer !== true) {
      this.challengeSelectedForDeletion.set(undefined);
    } else if (isOwn) {
      // The owner's deletion is an action of its own. Whoever has only joined gets the status
      // DELETED instead.
      const { CHALLENGES_ACTIONS_START_DELETE_OWN_CHALLENGE: type } = this.dispatcher.actions;
      this.dispatcher.dispatchAction({ type, args: { challenge } });
    } else this.userRequestedChangeChallengeStatus(challenge, 'DELETED');
  }

  protected userRequestedStartChallenge(challenge: ChallengeUserMapping): void {
    const { CHALLENGE_CLICK_START: type } = this.dispatcher.actions;
    this.dispatcher.dispatchAction({ type, args: { challenge } });
  }

  protected userRequestedHighscoresWithChallenge(challenge: ChallengeUserMapping): void {
    const { CHALLENGES_ACTIONS_CLICK_GO_TO_HIGHSCORES: type } = this.dispatcher.actions;
    this.dispatcher.dispatchAction({ type, args: { challenge } });
  }

  protected userRequestedParticipantsListForChallenge(challenge: ChallengeUserMapping): void {
    const { CHALLENGES_SHOW_PARTICIPANTS_LIST: type } = this.dispatcher.actions;
    this.dispatcher.dispatchAction({ type, args: { challenge } });
  }

  /**
   * Passes on the challenge itself, without the player's status and score around it.
   */
  protected userRequestedEditChallenge({ challenge: challengeModel }: ChallengeUserMapping): void {
    const { CHALLENGES_GO_TO_EDIT: type } = this.dispatcher.actions;
    this.dispatcher.dispatchAction({ type, args: { challengeModel } });
  }

  private userRequestedChangeChallengeStatus(
    challenge: ChallengeUserMapping,
    status: Status,
  ): void {
    const { CHALLENGES_ACTIONS_CLICK_CHANGE_STATUS: type } = this.dispatcher.actions;
    this.dispatcher.dispatchAction({ type, args: { challenge, status } });
  }
}
