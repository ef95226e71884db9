/*
 * Takes the row that was left in the runtime store, loads the latest result for its activity
 * instance and puts the elements in order of position, with a view for each content type that has
 * one. A decision is confirmed first, then sent, then marks the review as decided, and after a
 * short pause leads back to the page before this one. The flags in the runtime store survive that
 * way back, and are deleted when the component is destroyed without it.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, computed, DestroyRef, inject, signal, type Type } from '@angular/core';
import { Router } from '@angular/router';
import { ActivityPictureComponent } from '@app/activities/entry';
import {
  AssessmentContentType,
  AssessmentService,
  type ByContentType,
  type PlayedContentType,
} from '@app/assessment/run';
import { RuntimeService } from '@app/core/events/runtime.service';
import { reloadable } from '@app/core/requests/reloadable';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe, PlainTextPipe } from '@app/core/view/text.pipes';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { ReviewCommentComponent } from './review-comment.component';
import { ReviewDragndropComponent } from './review-dragndrop.component';
import { ReviewQuestionComponent } from './review-question.component';

/** Lets the news of a decision sink in before the screen goes. */
const FAREWELL = 200;

/**
 * Hotspot and status elements have no view here, yet `VIEWS` lists them as undefined: `satisfies`
 * makes the compiler ask for an entry as soon as another played type is added.
 */
const { TYPE_COMMENT, TYPE_DRAGNDROP, TYPE_HOTSPOT, TYPE_QUESTION, TYPE_STATUS } =
  AssessmentContentType;

/** What shows an answer to each kind of element. */
const VIEWS: ByContentType<Type<unknown>> = {
  [TYPE_COMMENT]: ReviewCommentComponent,
  [TYPE_DRAGNDROP]: ReviewDragndropComponent,
  [TYPE_HOTSPOT]: undefined,
  [TYPE_QUESTION]: ReviewQuestionComponent,
  [TYPE_STATUS]: undefined,
} satisfies Record<PlayedContentType, Type<unknown> | undefined>;

/** Shows a manager what somebody has answered in an assessment, to be approved or rejected. */
@Component({
  selector: 'vl-assessment-review',
  imports: [
    ActivityPictureComponent,
    CasingPolicyPipe,
    FailedListComponent,
    I18nKeyPipe,
    NgComponentOutlet,
    PlainTextPipe,
    SpinnerComponent,
  ],
  templateUrl: './assessment-review.component.html',
  styleUrl: './assessment-review.component.scss',
})
export class AssessmentReviewComponent {
  private readonly assessments = inject(AssessmentService);
  private readonly confirmDialog = inject(ConfirmDialogService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly failureNotice = inject(FailureNotice);
  private readonly router = inject(Router);
  private readonly runtime = inject(RuntimeService);

  protected readonly views = VIEWS;
  /** Handed over by the list of learning paths. It's gone when the page has been loaded anew. */
  protected readonly learningpath = this.runtime.getValueForKey('learningpath');
  /**
   * The second function supplies the id for the first. Without a row it gives undefined, and no
   * request goes out.
   */
  protected readonly result = reloadable(
    (id) => this.assessments.getLatestResult(id),
    () => this.learningpath?.activityinstanceid,
  );
  /**
   * A score of 66.5 gives 67, and 0 stands in until a result is there.
   */
  protected readonly score = computed(() => Math.round(this.result.value()?.score ?? 0));
  /**
   * Sorts a copy, because `sort` works in place and would reorder the array inside the loaded
   * result.
   */
  protected readonly elements = computed(() =>
    [...(this.result.value()?.assessment.elements ?? [])].sort((a, b) => a.position - b.position),
  );
  /**
   * Needed beside the result, which isn't loaded again after a decision and so keeps its
   * `reviewstatus` of UNREVIEWED.
   */
  private readonly isDecided = signal(false);
  protected readonly unreviewed = computed(
    () => !this.isDecided() && this.result.value()?.reviewstatus === 'UNREVIEWED',
  );
  protected readonly saving = signal(false);
  /**
   * Tells the destroy hook that the exit came through `goBack()`, so it must be set before the
   * navigation starts.
   */
  private userRequestedGoBack = false;
  /** The page with the list. */
  private readonly origin = this.router.currentNavigation()?.previousNavigation?.finalUrl;

  constructor() {
    this.destroyRef.onDestroy(() => {
      // Who leaves by another way finds the list at its beginning next time.
      if (this.userRequestedGoBack) return;
      this.runtime.deleteWithKey('userDidReviewAssessmentViaManagementComponentV1');
      this.runtime.deleteWithKey('userDidReviewAssessmentViaManagementComponentV2');
    });
  }

  protected goBack(): void {
    this.userRequestedGoBack = true;
    // `origin` was read during construction, because the router has no current navigation any more
    // once it has ended.
    void this.router.navigateByUrl(this.origin ?? '/frontinit');
  }

  protected async decide(isApproved: boolean): Promise<void> {
    const decision = isApproved ? 'approve' : 'reject';
    const isSure = await this.confirmDialog.confirm({
      title: `activities::${decision}`,
      text: `assessment::${decision}text`,
      okText: `activities::${decision}`,
      cancelText: 'activities::close',
    });
    // Read after the dialog has closed, since the result and `saving` can change while it is open.
    // Only an explicit true goes on.
    const result = this.result.value();
    if (isSure !== true || !result || !this.learningpath || this.saving()) return;
    this.saving.set(true);
    try {
      const { actionenabled } = this.learningpath;
      // Approval is sent as 1 and rejection as 0. Rejecting result 812 for a row with
      // `actionenabled` true ends up at /review/0/812/true.
      await this.assessments.reviewAssessment(result.resultid, isApproved ? 1 : 0, actionenabled);
      // Set before `finally` clears `saving`, so there is no moment in between when the review
      // looks open for a decision.
      this.isDecided.set(true);
      setTimeout(() => {
        // The manager may have left during the pause, and going back then would pull them away
        // from their new page.
        if (!this.destroyRef.destroyed) this.goBack();
      }, FAREWELL);
    } catch (error) {
      // `isDecided` stays false on this path, so the decision can be made again.
      void this.failureNotice.tell(error);
    } finally {
      this.saving.set(false);
    }
  }
}
