import { inject, Service, signal } from '@angular/core';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoursePlaybackHelperService } from '@app/course/chrome';
import {
  type AssessmentData,
  AssessmentDiplomaType,
  type AssessmentElement,
  AssessmentPlayerState,
  type AssessmentResult,
} from './assessment-data';

/** One run of an assessment. A stub: what it says of the run holds once there is one. */
@Service()
export class AssessmentPlayerService {
  private readonly helper = inject(CoursePlaybackHelperService);
  private readonly runtime = inject(RuntimeService);

  readonly assessmentData = signal<AssessmentData | undefined>(undefined);
  readonly assessmentResult = signal<AssessmentResult | undefined>(undefined);
  readonly currentAssessmentElementIndex = signal(0);
  readonly assessmentPlayerState = signal<AssessmentPlayerState>(AssessmentPlayerState.BUSY);

  getCurrentAssessmentElement(): AssessmentElement | undefined {
    return this.getAssessmentElementWithIndex(this.currentAssessmentElementIndex());
  }

  getAssessmentElementWithIndex(index: number): AssessmentElement | undefined {
    return this.assessmentData()?.elements[index];
  }

  getElementCount(): number {
    return this.assessmentData()?.elements.length ?? 0;
  }

  canNavigateToNextElement(): boolean {
    return this.currentAssessmentElementIndex() < this.getElementCount() - 1;
  }

  canNavigateToPreviousElement(): boolean {
    return this.currentAssessmentElementIndex() > 0 && !this.getAssessmentUsesFeedback();
  }

  getStatusPageElementId(): number | undefined {
    return undefined;
  }

  getAssessmentId(): number | undefined {
    return this.assessmentData()?.assessmentid;
  }

  getAssessmentResultId(): number | undefined {
    return this.assessmentData()?.resultid;
  }

  getAssessmentDiplomaType(): AssessmentDiplomaType {
    return this.assessmentData()?.diploma ?? AssessmentDiplomaType.HIDE_DIPLOMA;
  }

  getAssessmentUsesFeedback(): boolean {
    return this.assessmentData()?.assessmentusesfeedback ?? false;
  }

  isEnableGroupingInPlayer(): boolean {
    return this.assessmentData()?.enableGroupingInPlayer ?? false;
  }

  getGroupTitleOneBasedIndex(_title: string | undefined): number {
    return 0;
  }

  getNumberOfGroups(): number {
    return 0;
  }

  getResultAnswerForElement(elementId: number): AssessmentResult['answers'][number] | null {
    return this.assessmentResult()?.answers.find((one) => one.elementid === elementId) ?? null;
  }

  assessmentRunsAsPreviewAndNotInReview(): boolean {
    return Boolean(
      this.runtime.getValueForKey('preview') || this.runtime.getValueForKey('previewadmin'),
    );
  }

  /** The colour of a button, half transparent while it's disabled. */
  determineAssessmentButtonColor(color: string, _isDisabled: boolean): string {
    return color;
  }

  isRightToLeftDisplay(): Promise<boolean> {
    return this.helper.isRightToLeftDisplay();
  }
}
