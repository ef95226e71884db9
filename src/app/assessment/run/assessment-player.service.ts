/*
 * Loads a run from the server, guards its start, counts down its time and ends it, on top of the
 * state that its base class holds in signals. Loading comes first: the two checks on status and
 * time limit read the loaded data, and each throws an error of its own where the run can't go on.
 * The time check also starts the countdown, which reaches the rest of the app as broadcast events.
 * Whoever leaves a run early has to call destroy, or the countdown goes on until the limit is
 * reached.
 */
import { inject, Service } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { listOf, neededRecordOf, numberOf, withNumbers, withTexts } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { CoursePlaybackHelperService } from '@app/course/chrome';
import { type SequenceItem, SequencerService } from '@app/course/sequencer';
import { type PagePlaybackData, toPage } from '@app/player/page-data';
import { firstValueFrom, map } from 'rxjs';
import {
  type AssessmentData,
  AssessmentMaxAttemptsAction,
  AssessmentPlayerState,
} from './assessment-data';
import { AssessmentStatusError, AssessmentTimeLimitError } from './assessment-errors';
import { AssessmentRun } from './assessment-run';
import { localeParametersOf } from './locale-parameters';

/** One run of an assessment: it starts, shows its elements, ends, and keeps the time. */
@Service()
export class AssessmentPlayerService extends AssessmentRun {
  private readonly events = inject(EventsService);
  private readonly helper = inject(CoursePlaybackHelperService);
  private readonly platform = inject(Platform);
  private readonly sequencer = inject(SequencerService);

  private assessmentTimer?: ReturnType<typeof setInterval>;

  /** Forgets the run before. */
  resetState(): void {
    // The assessment data stays as it is until the next run is loaded; only the position, the
    // state and the result go back to their beginnings.
    this.currentAssessmentElementIndex.set(0);
    this.assessmentPlayerState.set(AssessmentPlayerState.BUSY);
    this.assessmentResult.set(undefined);
  }

  /** From now on, the time counts for nothing. */
  destroy(): void {
    // Clearing a timer that was never set, or is cleared already, does nothing, so this can be
    // called at any time.
    clearInterval(this.assessmentTimer);
  }

  // The server

  /** "VERSION_3" is what this app plays by itself. */
  getPlayerVersion(itemId: number): Promise<string> {
    return firstValueFrom(this.platform.get<string>(`/assessment/version/${itemId}`));
  }

  async getAssessmentWithItemId(componentAccessId: number, itemId: number): Promise<void> {
    // There may be no current item. Spreading undefined adds nothing, so the request then goes
    // without locale parameters.
    const item = this.sequencer.currentSequenceItem();
    const answer = await firstValueFrom(
      this.platform.get<AssessmentData>(`/assessment/start/${componentAccessId}/${itemId}`, {
        preview: this.assessmentRunsAsPreviewAndNotInReview(),
        ...(item && localeParametersOf(item)),
      }),
    );
    const data = toAssessment(neededRecordOf(answer));
    this.assessmentData.set(data);
    // The position belongs to the list of elements just stored, and has to change along with it.
    // It is 0 where the server gives none.
    this.currentAssessmentElementIndex.set(data.startelementindex);
    this.runtime.setValueWithKey('assessmentEnableGroupingInPlayer', data.enableGroupingInPlayer);
  }

  /** The page of an element, or of the current one. */
  async getLayersWithCurrentAssessmentElement(
    item: SequenceItem,
    elementId = this.getCurrentAssessmentElement()?.elementid,
  ): Promise<PagePlaybackData> {
    const page = await firstValueFrom(
      this.platform
        .get<PagePlaybackData>(`/assessment/item/${item.id}/${elementId}`, localeParametersOf(item))
        .pipe(map(toPage)),
    );
    // The loose comparison covers null and undefined. A page without a content id leaves the value
    // of the page before in place.
    if (page.contentid != null) {
      this.runtime.setValueWithKey('AssessmentPlayerCurrentContentId', page.contentid);
    }
    return page;
  }

  async endAssessment(item: SequenceItem): Promise<void> {
    const { country, language, fallbackcountry, fallbacklanguage } = item;
    // Only a real true counts, not a text or another truthy value.
    const preview = this.runtime.getValueForKey('previewadmin') === true;
    await firstValueFrom(
      this.platform.post(`/assessment/end/${item.id}/${this.getAssessmentResultId()}`, {
        language,
        country,
        fallbacklanguage,
        fallbackcountry,
        preview,
      }),
    );
  }

  // What may keep a run from starting

  reactOnAssessmentStatus(): void {
    const { status, maxAttemptsAction: action } = this.assessmentData() ?? {};
    // Loaded data has an action in any case, since a missing one becomes ACTION_PROCEED. So the
    // action is undefined only while nothing is loaded, and then nothing is thrown.
    if ((status === 'MAX_ATTEMPTS' || status === 'IN_REVIEW') && action !== undefined) {
      throw new AssessmentStatusError({ status, action });
    }
  }

  reactOnAssessmentTimeLimit(): void {
    const { timeLimit, timeLeft = 0 } = this.assessmentData() ?? {};
    // 0 means that there is no limit, and has to be told apart before the next line, where 0 would
    // count as missing.
    if (timeLimit === 0) return;
    if (!timeLimit || timeLimit < 0) throw new AssessmentTimeLimitError();
    // Told before the countdown is set up, so that listeners hear of the limit before they may
    // hear that it's reached, even with nothing left.
    this.events.broadcast('AssessmentHasTimeLimitWithValueInSeconds', timeLeft);
    this.setupAssessmentTimeLimitTimer(timeLeft);
  }

  /**
   * Each tick measures the distance to a fixed end instead of counting down by one, so late or
   * skipped ticks don't lengthen the time. With 3 seconds left, punctual ticks tell 2 and 1, and
   * the third one finishes.
   */
  private setupAssessmentTimeLimitTimer(timeLeft: number): void {
    this.destroy();
    const end = Date.now() + timeLeft * 1000;
    const finish = () => {
      // The timer goes before the event, so that a countdown which a listener may start in reply
      // isn't cleared along with it.
      this.destroy();
      this.events.broadcast('AssessmentTimeLimitHasBeenReachedNotification');
    };
    if (timeLeft <= 0) return finish();
    // A phone that sleeps stops its timers, and a long limit is too much for a single one.
    this.assessmentTimer = setInterval(() => {
      // Not rounded: a tick that comes 10 milliseconds late tells 1.99 rather than 2.
      const seconds = (end - Date.now()) / 1000;
      if (seconds > 0) this.events.broadcast('AssessmentTimeLeftNotification', seconds);
      else finish();
    }, 1000);
  }

  // For the layers

  /** The colour of a button, half as opaque while it's disabled. */
  determineAssessmentButtonColor(color: string | undefined, isDisabled: boolean): string {
    if (!color || !isDisabled) return color ?? '';
    // Takes "#rrggbb", with or without two digits of opacity. Those begin at index 7; where
    // they're missing, ff stands in for fully opaque.
    const opacity = Number.parseInt(color.slice(7) || 'ff', 16);
    // Rounded up, so an opacity above 0 never falls to 0: 80 becomes 40, and 01 stays 01.
    const half = Math.ceil(opacity / 2).toString(16);
    return color.slice(0, 7) + half.padStart(2, '0');
  }

  /** @public */
  getLanguageWithCurrentSequenceItem(): string | undefined {
    return this.sequencer.currentSequenceItem()?.language;
  }

  /** @public */
  isRightToLeftDisplay(): Promise<boolean> {
    return this.helper.isRightToLeftDisplay();
  }
}

/** Without a time limit, it says 0. A missing one is an error. */
const toAssessment = (data: AssessmentData): AssessmentData => ({
  ...withTexts(withNumbers(data, 'timeLimit', 'diploma'), 'title'),
  timeLeft: numberOf(data.timeLeft) ?? 0,
  maxAttemptsAction: (numberOf(data.maxAttemptsAction) ??
    AssessmentMaxAttemptsAction.ACTION_PROCEED) as AssessmentMaxAttemptsAction,
  startelementindex: numberOf(data.startelementindex) ?? 0,
  elements: listOf(data.elements).map((element) =>
    withTexts(
      withNumbers(element, 'elementid', 'contenttype', 'questionIndexInGroup'),
      'groupTitle',
      'groupId',
    ),
  ),
});
