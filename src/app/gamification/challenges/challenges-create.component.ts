/*
 * Fills, checks and hands over the form for a challenge. The show event decides between a new one
 * and a change, and sets days, times and limits accordingly. Days and times are edited in separate
 * fields and joined into two moments, on which validity and the saved model both rest. Saving and
 * cancelling only dispatch actions; the layer closes when a hide event arrives.
 */
import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { form, FormField, max, min, required } from '@angular/forms/signals';
import { MatFormField, MatInput, MatLabel, MatSuffix } from '@angular/material/input';
import { MatTimepicker, MatTimepickerInput } from '@angular/material/timepicker';
import { listenToEvents } from '@app/core/events/events.service';
import type { GamificationChallenge, GameMove } from '@app/core/events/game-events';
import { readCurrentUser } from '@app/core/server/current-user';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { keepTyped } from '@app/core/view/keep-typed';
import { GamificationDispatchService, GamificationService } from '@app/gamification/engine';
import { DateFieldComponent } from '@app/ui/date-field.component';
import { provideDatePickers } from '@app/ui/date-pickers';
import { GameLayerComponent } from './game-layer.component';
import { GameMessages } from './game-messages.service';

const HOUR = 60 * 60 * 1000;
/** However many points a game has, no challenge takes more. */
const MOST_POINTS = 100;

/** The form in which players set up a challenge for their colleagues, or change one. */
@Component({
  selector: 'vl-gamification-challenges-create',
  imports: [
    DateFieldComponent,
    FormField,
    GameLayerComponent,
    I18nKeyPipe,
    MatFormField,
    MatInput,
    MatLabel,
    MatSuffix,
    MatTimepicker,
    MatTimepickerInput,
  ],
  providers: [provideDatePickers()],
  templateUrl: './challenges-create.component.html',
  styleUrl: './challenges-create.component.scss',
})
export class GamificationChallengesCreateComponent {
  private readonly dispatcher = inject(GamificationDispatchService);
  private readonly game = inject(GamificationService);
  private readonly messages = inject(GameMessages);
  private readonly texts = inject(Ri18nService);
  private readonly layer = viewChild.required(GameLayerComponent);

  /** What is changed. Nothing for a new one. */
  protected readonly edited = signal<GamificationChallenge | undefined>(undefined);
  /**
   * Between 1 and 100: a game of 250 points gives 100, one of 40 gives 40, and an unknown or zero
   * maximum gives 1, so that the form's range is never empty.
   */
  protected readonly maxPointsForGame = computed(() =>
    Math.max(1, Math.min(this.game.getMaxPointsForGame() ?? 1, MOST_POINTS)),
  );
  private readonly values = signal({
    title: '',
    startTime: null as Date | null,
    endTime: null as Date | null,
    maxPoints: 1,
    rejectUsersInHours: 0,
  });
  protected readonly form = form(this.values, (path) => {
    required(path.title);
    required(path.startTime);
    required(path.endTime);
    min(path.maxPoints, 1);
    // A function, so that the limit follows the game's points when they change after the form was
    // made.
    max(path.maxPoints, () => this.maxPointsForGame());
    min(path.rejectUsersInHours, 0);
    max(path.rejectUsersInHours, 24);
  });
  /**
   * The days are kept outside the form, so its own validity says nothing about them; isValid looks
   * at the joined moments as well.
   */
  protected readonly startDay = signal<Date | null>(null);
  protected readonly endDay = signal<Date | null>(null);
  private readonly start = computed(() => at(this.startDay(), this.values().startTime));
  private readonly end = computed(() => at(this.endDay(), this.values().endTime));

  /**
   * Ending at the very moment of the start is too early as well. While either moment is missing
   * this stays false, and isValid rejects that case by itself.
   */
  protected readonly endsTooEarly = computed(() => {
    const [start, end] = [this.start(), this.end()];
    return !!start && !!end && end <= start;
  });
  protected readonly isValid = computed(
    () => this.form().valid() && !!this.start() && !!this.end() && !this.endsTooEarly(),
  );
  /** Its beginning can't be changed any more. */
  protected readonly hasStarted = signal(false);
  /** Nor can it be changed who takes part. */
  protected readonly isClosed = signal(false);

  constructor() {
    keepTyped(() => this.layer().isShown() && this.form().dirty());
    listenToEvents({
      CHALLENGES_SHOW_CREATE_CHALLENGE: (move) => this.show(move),
      CHALLENGES_HIDE_CREATE_CHALLENGE: (move) => this.layer().hide(move),
      GENERAL_ABANDON_SHIP: (move) => this.layer().hide(move),
      CHALLENGES_CHALLENGE_DID_SAVE: () => void this.messages.tell('your_challenge_was_saved'),
    });
  }

  protected save(goesToParticipants: boolean): void {
    // Nothing is dispatched then. Touching the whole form lets fields the player never visited
    // show their errors too.
    if (!this.isValid()) {
      this.form().markAsTouched();
      return;
    }
    const { title, maxPoints, rejectUsersInHours } = this.values();
    // The edited challenge comes first, so its id and other fields survive while the form's values
    // win. A new one gets -1 as owner. Both moments exist here, since isValid requires them.
    const challengeModel: GamificationChallenge = {
      ...(this.edited() ?? { ownerId: -1, ownerName: '' }),
      title,
      maxPoints,
      rejectUsersInHours,
      startDate: this.start()!.getTime(),
      endDate: this.end()!.getTime(),
    };
    const { actions } = this.dispatcher;
    // Without going on to the participants, new and changed challenges share one action. Otherwise
    // it depends on whether there is an edited one.
    const type = !goesToParticipants
      ? actions.CHALLENGES_SAVE_CHALLENGE
      : this.edited()
        ? actions.CHALLENGES_SAVE_CHALLENGE_AND_MANAGE_USERS
        : actions.CHALLENGES_CREATE_CHALLENGE_AND_MANAGE_USERS;
    this.dispatcher.dispatchAction({ type, args: { challengeModel } });
  }

  protected cancel(): void {
    const { CHALLENGES_CREATE_GO_TO_CHALLENGES: type } = this.dispatcher.actions;
    this.dispatcher.dispatchAction({ type });
  }

  private show(move: GameMove & { challengeModel?: GamificationChallenge }): void {
    const { challengeModel } = move;
    const now = new Date();
    // Date carries over what is too much: from December this leads to January of the next year,
    // and from 31 January to early March, as February has no such day.
    const inAMonth = new Date(now.getFullYear(), now.getMonth() + 1, now.getDate(), 23, 59, 59);
    // A new challenge starts at the current minute. The seconds are cut from a copy, because
    // setSeconds changes its date and now is still needed below.
    const start = new Date(challengeModel?.startDate ?? new Date(now).setSeconds(0, 0));
    const end = new Date(challengeModel?.endDate ?? inAMonth);
    this.edited.set(challengeModel);
    // A new one begins at the full minute and so mostly lies a little before now; without the
    // first check it would count as started.
    this.hasStarted.set(!!challengeModel && now > start);
    // For a start at 9:00, the beginning is fixed at 9:30, but the participants only after 10:00.
    this.isClosed.set(!!challengeModel && now.getTime() - HOUR > start.getTime());
    this.startDay.set(start);
    this.endDay.set(end);
    // Resetting with values also clears the dirty state, so what is filled in here doesn't count
    // as typed. A new challenge is offered half the points: 20 of 40, and at least 1.
    this.form().reset({
      title: challengeModel?.title ?? '',
      startTime: start,
      endTime: end,
      // A game may have fewer points by now than a challenge of it asked for.
      maxPoints: Math.min(
        challengeModel?.maxPoints ?? Math.max(1, Math.floor(this.maxPointsForGame() / 2)),
        this.maxPointsForGame(),
      ),
      rejectUsersInHours: challengeModel?.rejectUsersInHours ?? 0,
    });
    // Not awaited, so the layer opens at once and the title follows when its text has loaded.
    if (!challengeModel) void this.proposeTitle();
    this.layer().show(move);
  }

  /** Such as "Ben's daring Foot quiz". */
  private async proposeTitle(): Promise<void> {
    const key = 'gamification::create_challenge_adjectives';
    // If the text can't be loaded, splitting the empty string gives one empty adjective, which the
    // filter below drops from the title.
    const adjectives = (await this.texts.getLocalizedValueWithKey(key).catch(() => '')).split('|');
    const adjective = adjectives[Math.floor(Math.random() * adjectives.length)];
    const name = readCurrentUser()?.userdata.firstname ?? '';
    const owner = name.endsWith('s') ? `${name}'` : `${name}s`;
    const title = [owner, adjective, this.game.gameData()?.title].filter(Boolean).join(' ');
    // What the player has typed meanwhile stays.
    this.values.update((values) => ({ ...values, title: values.title || title }));
  }
}

/** The seconds stay: what ends at 23:59 has all of that minute. */
function at(day: Date | null, time: Date | null): Date | undefined {
  // What is typed may be no time.
  if (!day || !time || Number.isNaN(time.getTime())) return undefined;
  // Works on a copy, as setHours would change the picker's own date. A day at 23:59:59 with the
  // time 18:30 becomes 18:30:59.
  return new Date(new Date(day).setHours(time.getHours(), time.getMinutes()));
}
