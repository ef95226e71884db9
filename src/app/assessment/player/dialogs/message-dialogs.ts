/*
 * Holds the messages around taking and handing in an assessment, each a thin body inside
 * DialogFrameComponent, which supplies the heading and the buttons. AssessmentSteps runs the keys
 * of TEXTS_FOR_LATER through the text pipe ahead of time, so a text added to the hand-in, saving
 * or time limit dialog needs its key in that list as well. The status dialog alone takes data,
 * from which it picks its two sentences.
 */
import { Component, inject } from '@angular/core';
import { MAT_DIALOG_DATA } from '@angular/material/dialog';
import {
  AssessmentMaxAttemptsAction,
  type AssessmentStatusData,
  CourseTextPipe,
} from '@app/assessment/run';
import { DialogFrameComponent } from './dialog-frame.component';

/** What these dialogs say while the learner takes the test. The server may be silent by then. */
export const TEXTS_FOR_LATER = [
  'core::ok',
  'core::cancel',
  'assessment::assessmentHandIn',
  'assessment::assessmentAboutToHandIn',
  'assessment::assessmentPleaseNote',
  'assessment::assessmentCannotChangeAfterHandIn',
  'assessment::assessmentDoYouWishToHandIn',
  'assessment::pleasewait',
  'assessment::thismaytakeawhile',
  'assessment::assessmentTimeLimitReachedHeadline',
  'assessment::assessmentTimeLimitReached',
];

/** Asks whether the learner is sure; true when they are. */
@Component({
  selector: 'assessment-handin-dialog',
  imports: [CourseTextPipe, DialogFrameComponent],
  template: `
    <vl-assessment-dialog-frame heading="assessment::assessmentHandIn" [isQuestion]="true">
      <p>{{ 'assessment::assessmentAboutToHandIn' | coursetext }}</p>
      <p>
        <strong>{{ 'assessment::assessmentPleaseNote' | coursetext }}</strong>
        {{ 'assessment::assessmentCannotChangeAfterHandIn' | coursetext }}
      </p>
      <p>{{ 'assessment::assessmentDoYouWishToHandIn' | coursetext }}</p>
    </vl-assessment-dialog-frame>
  `,
})
export class AssessmentHandinDialogComponent {}

/** Shows that the answers are on their way. */
@Component({
  selector: 'assessment-issaving-dialog',
  imports: [CourseTextPipe, DialogFrameComponent],
  template: `
    <vl-assessment-dialog-frame heading="assessment::pleasewait">
      <p>{{ 'assessment::thismaytakeawhile' | coursetext }}</p>
    </vl-assessment-dialog-frame>
  `,
})
export class AssessmentIssavingDialogComponent {}

/** Says why the assessment can't be taken, and what follows. */
@Component({
  selector: 'assessment-status-dialog',
  imports: [CourseTextPipe, DialogFrameComponent],
  template: `
    <vl-assessment-dialog-frame heading="assessment::status">
      <p>{{ reason | coursetext }}</p>
      <p>{{ sequel | coursetext }}</p>
    </vl-assessment-dialog-frame>
  `,
})
export class AssessmentStatusDialogComponent {
  /**
   * Passed in by whoever opens the dialog; it has to be declared before the two fields that read
   * it.
   */
  private readonly data = inject<AssessmentStatusData>(MAT_DIALOG_DATA);

  /**
   * Every status other than IN_REVIEW falls through to the message about attempts, so a further
   * status with a reason of its own needs a case here.
   */
  protected readonly reason =
    this.data.status === 'IN_REVIEW'
      ? 'assessment::assessmentInReview'
      : 'assessment::noMoreAttempts';
  /**
   * Depends on the action alone, whatever the status: IN_REVIEW with ACTION_PROCEED announces the
   * next page, and IN_REVIEW with another action announces the last result.
   */
  protected readonly sequel =
    this.data.action === AssessmentMaxAttemptsAction.ACTION_PROCEED
      ? 'assessment::assessmentYouWIllBeDirectedToNextPage'
      : 'assessment::assessmentLastResultWillBeDisplayed';
}

/** Tells that the time is over. */
@Component({
  selector: 'assessment-timelimit-dialog',
  imports: [CourseTextPipe, DialogFrameComponent],
  template: `
    <vl-assessment-dialog-frame heading="assessment::assessmentTimeLimitReachedHeadline">
      <p>{{ 'assessment::assessmentTimeLimitReached' | coursetext }}</p>
    </vl-assessment-dialog-frame>
  `,
})
export class AssessmentTimelimitDialogComponent {}
