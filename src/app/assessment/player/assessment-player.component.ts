import { NgComponentOutlet } from '@angular/common';
import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { AssessmentQuestionChoicesComponent } from '@app/assessment/elements';
import {
  AssessmentAnswersService,
  AssessmentDiplomaType,
  AssessmentHasAlreadyBeenPassedError,
  AssessmentMaxAttemptsAction,
  AssessmentPlayerResultService,
  AssessmentPlayerService,
  AssessmentPlayerState,
  type AssessmentResult,
  type AssessmentStatusData,
  AssessmentStatusError,
  AssessmentTimeLimitError,
  isPassed,
  unfinishedHandIns,
} from '@app/assessment/run';
import { listenToEvents } from '@app/core/events/events.service';
import { failureOf, unlessRefused } from '@app/core/server/failure';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { CoursePlaybackComponent, CourseStageComponent } from '@app/player/authoring';
import { assessmentPlayerProviders } from './assessment-player-providers';
import { AssessmentSteps } from './assessment-steps.service';
import { AssessmentCommentFilePreviewDialog } from './dialogs/comment-file-preview-dialog.component';
import { feedbackOf } from './dialogs/feedback';
import { AssessmentFeedbackDialogComponent } from './dialogs/feedback-dialog.component';
import {
  AssessmentHandinDialogComponent,
  AssessmentIssavingDialogComponent,
  AssessmentStatusDialogComponent,
  AssessmentTimelimitDialogComponent,
} from './dialogs/message-dialogs';
import { type Exercise, exerciseOf } from './exercise';
import { AssessmentResultpageComponent } from './result-page/assessment-resultpage.component';

const {
  BUSY,
  NAVIGATING_TO_NEXT_PAGE,
  NAVIGATING_TO_PREV_PAGE,
  READY,
  RESULT_PAGE_BUSY,
  RESULT_PAGE_READY,
} = AssessmentPlayerState;

/**
 * Plays an assessment: each of its elements is a page. Before the learner moves on, the page's answer is
 * posted; after the last one, the result takes the place of the pages.
 */
@Component({
  selector: 'vl-assessment-player',
  imports: [
    AssessmentQuestionChoicesComponent,
    AssessmentResultpageComponent,
    CourseStageComponent,
    EnterLeaveAnimation,
    NgComponentOutlet,
  ],
  providers: assessmentPlayerProviders,
  templateUrl: './assessment-player.component.html',
  styleUrl: './assessment-player.component.scss',
  host: { '(document:visibilitychange)': 'saveWhenHidden()' },
})
export class AssessmentPlayerComponent extends CoursePlaybackComponent {
  private readonly answers = inject(AssessmentAnswersService);
  private readonly assessment = inject(AssessmentPlayerService);
  private readonly results = inject(AssessmentPlayerResultService);
  private readonly steps = inject(AssessmentSteps);

  private readonly state = this.assessment.assessmentPlayerState;
  private isHandingIn = false;
  /** The learner is asked whether they are sure. What is on the page is still a draft. */
  private isBeingAsked = false;
  /** The learner goes to something else, and the page no further. */
  private isLeft = false;
  private isHandedIn = false;
  /** While the test is handed in, and the course hears of its result. */
  private report?: Promise<void>;

  /** One at most. A list, so that each page gets its own. */
  protected readonly exercises = signal<Exercise[]>([]);
  protected readonly exerciseInputs = computed(() => {
    const item = this.currentSequenceItem() ?? undefined;
    return {
      layers: this.layers(),
      events: this.events(),
      triggers: this.triggers(),
      currentSequenceItem: item,
      currentItemId: item?.id,
      elementIndex: this.exercises()[0]?.index,
    };
  });
  protected readonly showsResult = computed(() => this.state() >= RESULT_PAGE_BUSY);
  protected readonly elementTitle = computed(() =>
    this.showsResult() ? undefined : this.assessment.getCurrentAssessmentElement()?.title,
  );
  protected readonly isBusy = computed(
    () =>
      !this.itemHasUnfulfilledPrerequisites() &&
      this.state() !== READY &&
      this.state() !== RESULT_PAGE_READY,
  );

  constructor() {
    super();
    // Before anything is drawn: the run before has left its result.
    this.assessment.resetState();
    this.runtime.setValueWithKey('CoursePlaybackPlayerType', 'Assessment');
    listenToEvents({
      userRequestedNextButtonNotification: () => this.goForward(),
      userRequestedPreviousButtonNotification: () => this.goBack(),
      navigateToElementIdNotification: (id) => this.goTo(id),
      answerHasBeenPostedForElementNotification: (reply) => this.goOn(reply),
      AssessmentTimeLimitHasBeenReachedNotification: () => this.handleTimeLimit(),
      UserRequestedPreviewAssessmentCommentFileNotification: (file) =>
        this.steps.show(AssessmentCommentFilePreviewDialog, file),
    });
    inject(DestroyRef).onDestroy(() => {
      this.assessment.destroy();
      this.runtime.deleteWithKey('CoursePlaybackPlayerType');
      this.runtime.deleteWithKey('AssessmentCurrentElementContentType');
      this.runtime.deleteWithKey('adl.nav.request');
    });
  }

  /** A phone ends an app in the background without another word. A window that closes is hidden, too. */
  protected saveWhenHidden(): void {
    if (document.hidden) this.answers.saveWithWindow();
  }

  override initialize(): Promise<void> {
    this.steps.startAnew();
    this.isHandingIn = this.isHandedIn = this.isBeingAsked = this.isLeft = false;
    this.report = undefined;
    this.exercises.set([]);
    this.assessment.resetState();
    return super.initialize();
  }

  override reset(isFinishing: boolean): unknown {
    this.steps.startAnew();
    this.isLeft = true;
    return super.reset(isFinishing);
  }

  protected override async getData(): Promise<void> {
    const { currentComponentAccessId, currentItemId } = this.sequencer;
    if (currentComponentAccessId === null || currentItemId === null) return;
    if (await this.resumeHandIn(currentComponentAccessId, currentItemId)) return;
    await this.steps.take(() =>
      this.assessment.getAssessmentWithItemId(currentComponentAccessId, currentItemId),
    );
    try {
      this.assessment.reactOnAssessmentStatus();
      this.assessment.reactOnAssessmentTimeLimit();
    } catch (error) {
      if (error instanceof AssessmentStatusError) return this.reactOnStatus(error.statusData);
      if (error instanceof AssessmentTimeLimitError) return this.handleTimeLimit();
      throw error;
    }
    // No time may have been left.
    if (this.isHandingIn) return;
    await this.showElement(this.assessment.currentAssessmentElementIndex());
    this.eventBus.broadcast('AssessmentStateNotification', READY);
    this.steps.fetchTexts();
  }

  protected override async unloadPage(): Promise<void> {
    this.assessment.destroy();
    try {
      await this.answers.saveDraft();
      // Without its result, the course would never know of a test that is handed in.
      if (this.isLeft) await this.report?.catch(() => this.endAndReport());
    } catch (error) {
      if (failureOf(error) !== 'refused') throw error;
      this.trouble.warnOfLoss();
    }
    // From now on, nothing on the page is an answer.
    if (this.assessment.isReady()) this.state.set(BUSY);
    if (this.showsResult()) {
      this.runtime.setValueWithKey('ASSESSMENT_PLAYER_WILL_DISPLAY_RESULT_PAGE', true);
    }
    await this.scorm.unloadPage(() => this.results.unloadAssessment(this.isLeft));
  }

  // From element to element

  private async goForward(): Promise<void> {
    if (!this.assessment.isReady() || this.isBeingAsked) return;
    this.eventBus.broadcast('playbackShouldPause');
    const isHandIn =
      !this.assessment.canNavigateToNextElement() && !this.assessment.getAssessmentUsesFeedback();
    if (isHandIn && !this.assessment.disableConfirmHandin()) {
      this.isBeingAsked = true;
      const isSure = await this.steps.ask(AssessmentHandinDialogComponent);
      this.isBeingAsked = false;
      if (isSure !== true) {
        this.eventBus.broadcast('playbackShouldResume');
        return;
      }
    }
    this.state.set(NAVIGATING_TO_NEXT_PAGE);
    this.eventBus.broadcast('questionsShouldPostAnswersNotification');
  }

  private goBack(): void {
    if (!this.assessment.isReady() || !this.assessment.canNavigateToPreviousElement()) return;
    this.state.set(NAVIGATING_TO_PREV_PAGE);
    this.eventBus.broadcast('playbackShouldPause');
    this.eventBus.broadcast('questionsShouldPostAnswersNotification');
  }

  /** Whoever asks for this has the answer posted first. */
  private async goTo(elementId: number): Promise<void> {
    const index = this.assessment.getAssessmentElementIndex(elementId);
    if (index < 0 || !this.assessment.isReady()) return;
    this.state.set(BUSY);
    if (await this.answers.areSaved()) await this.showElement(index);
    else this.state.set(READY);
  }

  /** The answer is posted. */
  private async goOn(reply: unknown): Promise<void> {
    if (this.isHandingIn || this.isLeft) return;
    const index = this.assessment.currentAssessmentElementIndex();
    if (this.state() === NAVIGATING_TO_PREV_PAGE) {
      await this.showElement(index - 1);
    } else if (this.state() === NAVIGATING_TO_NEXT_PAGE) {
      if (!this.assessment.canNavigateToNextElement()) return this.handIn(reply);
      await this.showFeedback(reply);
      await this.showElement(index + 1);
    }
  }

  private async showElement(index: number): Promise<void> {
    const item = this.currentSequenceItem();
    const element = this.assessment.getAssessmentElementWithIndex(index);
    if (!item || !element || this.isLeft || this.isHandingIn) return;
    this.timelinePause();
    this.resetPlayerHandles();
    this.triggerService.resetState();
    const page = await this.steps.take(() =>
      this.assessment.getLayersWithCurrentAssessmentElement(item, element.elementid),
    );
    this.assessment.currentAssessmentElementIndex.set(index);
    this.prepareExercise(exerciseOf(element, index, page.layers));
    this.initializePlayerAndHandles();
    this.onGetPlaybackData(page);
    this.state.set(READY);
  }

  private prepareExercise(exercise: Exercise | undefined): void {
    this.exercises.set(exercise ? [exercise] : []);
    this.additionalNumberOfRegisteringObjects = exercise?.view ? 1 : 0;
    // The page's own hotspots then leave the clicks to the exercise.
    if (exercise?.view) {
      this.runtime.setValueWithKey('AssessmentCurrentElementContentType', exercise.type);
    } else this.runtime.deleteWithKey('AssessmentCurrentElementContentType');
  }

  private async showFeedback(reply: unknown): Promise<void> {
    const feedback = this.assessment.getAssessmentUsesFeedback() && feedbackOf(reply);
    if (feedback) await this.steps.ask(AssessmentFeedbackDialogComponent, feedback);
  }

  // The end

  private async handleTimeLimit(): Promise<void> {
    if (this.isHandingIn) return;
    this.isHandingIn = true;
    this.steps.startAnew();
    // What is on the page counts, too, however long the learner takes to read the message.
    const isDraft = this.assessment.isReady();
    const save = async () => {
      if (isDraft || !(await this.answers.areSaved())) await this.answers.post();
    };
    const isSaved = save().then(
      () => true,
      () => false,
    );
    await this.steps.ask(AssessmentTimelimitDialogComponent);
    await this.steps.take(async () => {
      if (!(await isSaved)) await save();
    });
    await this.handIn();
  }

  private async handIn(reply?: unknown): Promise<void> {
    this.isHandingIn = true;
    this.state.set(NAVIGATING_TO_NEXT_PAGE);
    // The course has the result before the learner reads anything: they may close the app then.
    await this.steps.take(
      () => (this.report = this.endAndReport()),
      AssessmentIssavingDialogComponent,
    );
    this.triggerService.resetState();
    await this.showFeedback(reply);
    await this.finish();
  }

  /** The app was closed during the hand-in. False where there is none to finish. */
  private async resumeHandIn(accessId: number, itemId: number): Promise<boolean> {
    const data = unfinishedHandIns.find(accessId, itemId);
    if (!data) return false;
    this.assessment.assessmentData.set(data);
    const report = async () => {
      try {
        await this.endAndReport();
      } catch (error) {
        // The server may have dropped that run since. The learner then takes the test as usual.
        if (failureOf(error) !== 'refused') throw error;
        unfinishedHandIns.forget(accessId, itemId);
        this.isHandedIn = false;
      }
    };
    await this.steps.take(() => (this.report = report()), AssessmentIssavingDialogComponent);
    if (this.isHandedIn) await this.finish();
    return this.isHandedIn;
  }

  private async reactOnStatus(statusData: AssessmentStatusData): Promise<void> {
    await this.steps.ask(AssessmentStatusDialogComponent, statusData);
    const showsResult = statusData.action === AssessmentMaxAttemptsAction.ACTION_SHOW_LAST_RESULT;
    await this.steps.take(async () => {
      const result = await (showsResult
        ? this.fetchResult()
        : unlessRefused(this.results.getAssessmentResultWithResultId()));
      // The course has heard of it already, and perhaps of a manager's decision since. But no pass is lost
      // because its report was: there is no attempt left to make up for it.
      if (result && result.reviewstatus !== 'UNREVIEWED' && isPassed(result)) {
        await this.reportResult(result);
      }
    });
    await this.finish();
  }

  /** After a failure, it goes on where it was. */
  private async endAndReport(): Promise<void> {
    const item = this.currentSequenceItem();
    const data = this.assessment.assessmentData();
    const accessId = this.sequencer.currentComponentAccessId;
    if (!item || !data || accessId === null) return;
    const isSecondTry = unfinishedHandIns.find(accessId, item.id)?.resultid === data.resultid;
    unfinishedHandIns.keep(accessId, item.id, data);
    try {
      if (!this.isHandedIn) await this.assessment.endAssessment(item);
    } catch (error) {
      if (failureOf(error) !== 'refused') throw error;
      // The first try may have closed the run, and only its answer was lost. There's a result then.
      if (!isSecondTry) {
        unfinishedHandIns.forget(accessId, item.id);
        throw error;
      }
    }
    this.isHandedIn = true;
    await this.reportResult(await this.fetchResult());
  }

  private async fetchResult(): Promise<AssessmentResult> {
    const result = await this.results.getAssessmentResultWithResultId();
    this.assessment.assessmentResult.set(result);
    return result;
  }

  /** The learner sees their result, also where the course won't take it. */
  private async reportResult(result: AssessmentResult): Promise<void> {
    try {
      await this.results.registerAssessmentResultWithSCORM(result);
    } catch (error) {
      if (error instanceof AssessmentHasAlreadyBeenPassedError) return;
      if (failureOf(error) !== 'refused') throw error;
      this.trouble.warnOfLoss();
    }
  }

  /** Ends the session. The course goes on then, unless there is a result to see. */
  private async finish(): Promise<void> {
    const { currentComponentAccessId, currentItemId } = this.sequencer;
    // Whoever has left before this sees their result when they come back.
    unfinishedHandIns.forget(currentComponentAccessId!, currentItemId!);
    const { HIDE_DIPLOMA } = AssessmentDiplomaType;
    const isHidden = this.assessment.getAssessmentDiplomaType() === HIDE_DIPLOMA;
    if (!isHidden && this.assessment.assessmentResult()) {
      this.resetPlayerHandles();
      this.exercises.set([]);
      this.layers.set([]);
      this.state.set(RESULT_PAGE_BUSY);
    }
    if (this.runtime.isApiInUse()) await this.steps.take(() => this.unloadPage());
    if (!this.showsResult()) return;
    this.isLoading.set(false);
    this.state.set(RESULT_PAGE_READY);
    this.eventBus.broadcast('AssessmentStateNotification', RESULT_PAGE_READY);
    // A result that comes without any page before it can be left, too.
    this.eventBus.broadcast('DelayedOrNoApiInitializationNotification');
  }
}
