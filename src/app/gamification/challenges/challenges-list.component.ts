import { Component, computed, inject } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import type { GameChallengeOfUser } from '@app/core/events/game-events';
import { attempt } from '@app/core/view/attempt';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { GamificationDispatchService, GamificationService } from '@app/gamification/engine';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { canPlay, isOwner, timeLeft } from './challenge-rules';
import { GameMessages } from './game-messages.service';

type Status = GameChallengeOfUser['status'];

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
  private readonly messages = inject(GameMessages);
  private readonly questions = inject(ConfirmDialogService);

  protected readonly isOwner = isOwner;
  protected readonly canPlay = canPlay;
  protected readonly timeLeft = timeLeft;

  /** The latest first. */
  protected readonly groups = computed(() => {
    const all = (this.game.gameData()?.challenges ?? []).toSorted(
      (one, other) => other.id - one.id,
    );
    return (['PENDING', 'ACCEPTED', 'REJECTED'] as const)
      .map((status) => ({
        status,
        heading: `gamification::${status.toLowerCase()}`,
        challenges: all.filter((one) => one.status === status),
      }))
      .filter(({ challenges }) => challenges.length);
  });

  protected readonly removal = attempt(async (challenge: GameChallengeOfUser) => {
    const isOwn = isOwner(challenge);
    const answer = await this.questions.confirm(
      {
        title: 'gamification::confirm',
        text: `gamification::confirm_delete_${isOwn ? 'own' : 'joined'}_challenge`,
        okText: 'gamification::delete',
        okBtnClass: 'btn-danger',
        cancelText: 'core::cancel',
      },
      { width: '350px' },
    );
    if (answer !== true) return;
    if (!isOwn) {
      this.userRequestedChangeChallengeStatus(challenge, 'DELETED');
      return;
    }
    const { actions } = this.dispatcher;
    this.dispatcher.dispatchAction({ type: actions.CHALLENGES_ACTIONS_START_DELETE_OWN_CHALLENGE });
    try {
      await this.game.deleteOwnedChallengeWithId(challenge.challenge.id!);
    } finally {
      this.dispatcher.dispatchAction({
        type: actions.CHALLENGES_ACTIONS_COMPLETE_DELETE_OWN_CHALLENGE,
      });
    }
    this.tellOf(challenge, 'DELETED');
  });

  constructor() {
    listenToEvents({
      CHALLENGES_DATA_CHANGED: ({ challenge, status }) => this.tellOf(challenge, status),
    });
  }

  protected userRequestedChangeChallengeStatus(
    challenge: GameChallengeOfUser,
    status: Status,
  ): void {
    const { CHALLENGES_ACTIONS_CLICK_CHANGE_STATUS: type } = this.dispatcher.actions;
    this.dispatcher.dispatchAction({ type, args: { challenge, status } });
  }

  protected userRequestedStartChallenge(challenge: GameChallengeOfUser): void {
    const { CHALLENGE_CLICK_START: type } = this.dispatcher.actions;
    this.dispatcher.dispatchAction({ type, args: { challenge } });
  }

  protected userRequestedHighscoresWithChallenge(challenge: GameChallengeOfUser): void {
    const { CHALLENGES_ACTIONS_CLICK_GO_TO_HIGHSCORES: type } = this.dispatcher.actions;
    this.dispatcher.dispatchAction({ type, args: { challenge } });
  }

  protected userRequestedParticipantsListForChallenge(challenge: GameChallengeOfUser): void {
    const { CHALLENGES_SHOW_PARTICIPANTS_LIST: type } = this.dispatcher.actions;
    this.dispatcher.dispatchAction({ type, args: { challenge } });
  }

  protected userRequestedEditChallenge({ challenge: challengeModel }: GameChallengeOfUser): void {
    const { CHALLENGES_GO_TO_EDIT: type } = this.dispatcher.actions;
    this.dispatcher.dispatchAction({ type, args: { challengeModel } });
  }

  private tellOf({ challenge }: GameChallengeOfUser, status: Status): void {
    void this.messages.tell(`you_have_${status.toLowerCase()}`, { after: challenge.title });
  }
}
