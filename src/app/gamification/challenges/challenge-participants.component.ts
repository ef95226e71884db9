/*
 * Manages who is invited to a challenge, in three steps: search, pick, save. An event opens the
 * layer with a challenge and clears what was left of the last visit. Hits that are picked wait in
 * a list of their own until the player confirms, and only then go to the server. The search shows
 * its hits without those who take part or are already picked, so the three lists must stay in
 * step.
 */
import { LowerCasePipe } from '@angular/common';
import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { MatFormField, MatHint, MatInput, MatLabel, MatSuffix } from '@angular/material/input';
import { PhoneBridge } from '@app/core/bridge/phone-bridge';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import type { GamificationChallenge, GameMove } from '@app/core/events/game-events';
import { reloadable } from '@app/core/requests/reloadable';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { attempt } from '@app/core/requests/attempt';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { keepTyped } from '@app/core/view/keep-typed';
import {
  type ChallengeUserSearchHit,
  GamificationDataService,
  GamificationDispatchService,
} from '@app/gamification/engine';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { GameLayerComponent } from './game-layer.component';
import { GameMessages } from './game-messages.service';

/**
 * In characters. Two are too few, three will do.
 */
const SHORTEST_QUERY = 3;
/** For more than these at once, the player is asked. */
const MANY = 20;

/** Lets the owner of a challenge find colleagues and invite them. */
@Component({
  selector: 'vl-gamification-challenge-participants',
  imports: [
    FailedListComponent,
    GameLayerComponent,
    I18nKeyPipe,
    LowerCasePipe,
    MatFormField,
    MatHint,
    MatInput,
    MatLabel,
    MatSuffix,
    SpinnerComponent,
  ],
  templateUrl: './challenge-participants.component.html',
  styleUrl: './challenge-participants.component.scss',
})
export class GamificationChallengeParticipantsComponent {
  private readonly bridge = inject(PhoneBridge);
  private readonly data = inject(GamificationDataService);
  private readonly dispatcher = inject(GamificationDispatchService);
  private readonly events = inject(EventsService);
  private readonly messages = inject(GameMessages);
  private readonly questions = inject(ConfirmDialogService);
  private readonly texts = inject(Ri18nService);
  private readonly layer = viewChild.required(GameLayerComponent);

  private readonly challenge = signal<GamificationChallenge | undefined>(undefined);
  protected readonly participants = reloadable(
    ({ id }) => this.data.getChallengeParticipants(id!),
    this.challenge,
  );

  protected readonly query = signal('');
  protected readonly isTooShort = computed(() => this.query().length < SHORTEST_QUERY);
  /**
   * What was last searched for, apart from what stands in the field, so that typing alone starts
   * no search.
   */
  protected readonly searched = signal<{ query: string } | undefined>(undefined);
  protected readonly found = reloadable(({ query }) => this.data.userSearch(query), this.searched);
  protected readonly tobeadded = signal<readonly ChallengeUserSearchHit[]>([]);
  /**
   * With hits 1, 2 and 3, where 2 takes part and 3 is picked, only 1 is left. Lists that haven't
   * loaded count as empty.
   */
  protected readonly searchresult = computed(() => {
    const known = [...(this.participants.value() ?? []), ...this.tobeadded()];
    return (this.found.value() ?? []).filter(
      (hit) => !known.some(({ userid }) => userid === hit.userid),
    );
  });

  private readonly saving = attempt(
    async (challenge: GamificationChallenge, sendsInvitations: boolean) => {
      // The picks as they are now. The player may pick more while the request runs, and those must
      // be neither reported nor removed as saved.
      const users = this.tobeadded();
      const ids = users.map(({ userid }) => userid);
      this.events.broadcast('GENERAL_DATA_WILL_LOAD');
      // The end is broadcast in finally, so a failed request doesn't leave the loading state on.
      const all = await this.data
        .addParticipantsToChallenge(challenge.id!, ids, sendsInvitations)
        .finally(() => this.events.broadcast('GENERAL_DATA_DID_LOAD'));
      void this.messages.tell('new_participants_saved', { before: String(users.length) });
      // Another challenge may have been opened during the request, and its lists must not be
      // touched. The message above comes before this check, as the saving did succeed.
      if (challenge !== this.challenge()) return;
      this.participants.set(all);
      // Whoever was added meanwhile waits for another press.
      this.tobeadded.update((left) => left.filter((one) => !users.includes(one)));
      // If A and B were sent and C was picked meanwhile, C is still here and the player stays on
      // this layer.
      if (this.tobeadded().length) return;
      const { CHALLENGES_SAVE_USERS_GO_TO_CHALLENGES: type } = this.dispatcher.actions;
      this.dispatcher.dispatchAction({ type });
    },
    () => this.participants.reload(),
  );

  constructor() {
    keepTyped(() => this.layer().isShown() && this.tobeadded().length > 0);
    const hide = (move: GameMove) => this.layer().hide(move);
    listenToEvents({
      CHALLENGES_SHOW_MANAGE_PARTICIPANTS: ({ challengeModel, ...move }) => {
        // The copy makes every opening a new object, even for the same challenge. So the signal
        // changes each time, and a save from an earlier opening fails the comparison in saving.
        this.challenge.set({ ...challengeModel });
        this.query.set('');
        this.searched.set(undefined);
        this.tobeadded.set([]);
        this.layer().show(move);
      },
      CHALLENGES_HIDE_MANAGE_PARTICIPANTS: hide,
      GENERAL_ABANDON_SHIP: hide,
    });
  }

  protected userRequestedSearch(): void {
    if (this.isTooShort()) return;
    this.bridge.plugins.keyboard?.hide();
    // A new object each time, so that searching for the same words again still counts as a change;
    // an equal string wouldn't.
    this.searched.set({ query: this.query() });
  }

  protected addUser(user: ChallengeUserSearchHit): void {
    this.tobeadded.update((users) => [...users, user]);
    void this.messages.tell('was_added', { before: user.name });
  }

  protected removeUser(user: ChallengeUserSearchHit): void {
    this.tobeadded.update((users) => users.filter((one) => one !== user));
    // A search under way brings its own result, and nobody picked is filtered out of it any more,
    // so there is nothing to put back.
    if (this.found.isLoading()) return;
    // Whatever was looked for meanwhile, another press can add this one again.
    const others = (this.found.value() ?? []).filter(({ userid }) => userid !== user.userid);
    // The user may still be among the hits, merely hidden while picked. Taking them out first
    // avoids a duplicate, and they end up last.
    this.found.set([...others, user]);
    void this.messages.tell('was_removed', { before: user.name });
  }

  protected async userRequestedAddAll(): Promise<void> {
    // Taken before the question, so that exactly those who were counted get added, whatever the
    // search shows by the time of the answer.
    const users = this.searchresult();
    // Twenty are added without a question, twenty-one are not.
    if (users.length > MANY && !(await this.isSureOf(users.length))) return;
    this.tobeadded.update((others) => [...others, ...users]);
    void this.messages.tell('users_were_added', { before: String(users.length) });
  }

  protected async askToSave(): Promise<void> {
    const challenge = this.challenge();
    if (!challenge) return;
    const answer = await this.questions.confirm(
      {
        text: 'gamification::send_invitation_to_users',
        okText: 'gamification::yes_send',
        showNoBtn: true,
        noText: 'gamification::no_dont_send',
        cancelText: 'gamification::cancel',
        disableClose: true,
      },
      { width: '450px' },
    );
    // The answer has three outcomes: true saves and sends invitations, any other truthy value
    // saves without them, and a falsy one saves nothing.
    if (answer) await this.saving.run(challenge, answer === true);
  }

  protected userRequestedCancelManageParticipants(): void {
    // Comes before the check, so that it happens even without a challenge.
    this.saving.giveUp();
    const challengeModel = this.challenge();
    if (!challengeModel) return;
    const { CHALLENGES_MANAGE_PARTICIPANTS_GO_TO_CREATE_CHALLENGE: type } = this.dispatcher.actions;
    this.dispatcher.dispatchAction({ type, args: { challengeModel } });
  }

  private async isSureOf(count: number): Promise<boolean> {
    const text = await this.texts.getLocalizedValueWithKey('gamification::confirm_add_all_users');
    const answer = await this.questions.confirm(
      {
        title: 'gamification::confirm',
        htmltext: text.replace(':number_of_users', String(count)),
        okText: 'gamification::add',
        cancelText: 'core::cancel',
      },
      { width: '350px' },
    );
    // Strictly true, so closing the dialog without an answer counts as no.
    return answer === true;
  }
}
