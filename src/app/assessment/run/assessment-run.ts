/*
 * Holds the state of a run in signals and answers questions about it: the current element, its
 * neighbours and group, and the settings of the assessment. Almost everything derives from the
 * assessment data and the current index, so readers follow when either one is set. Before data is
 * loaded, the methods fall back to empty lists, undefined or defaults instead of failing. On a
 * designer page, the page's own element and grouping setting take precedence over those of the
 * run.
 */
import { inject, signal } from '@angular/core';
import { RuntimeService } from '@app/core/events/runtime.service';
import {
  type AssessmentData,
  AssessmentContentType,
  AssessmentDiplomaType,
  type AssessmentElement,
  AssessmentPlayerState,
  type AssessmentResult,
} from './assessment-data';
import { designerPage } from './designer-page';

/** What there is to know of an assessment while somebody takes it, and where in it they are. @public */
export class AssessmentRun {
  protected readonly runtime = inject(RuntimeService);

  readonly assessmentData = signal<AssessmentData | undefined>(undefined);
  /** There is one when the attempt is over. */
  readonly assessmentResult = signal<AssessmentResult | undefined>(undefined);
  /**
   * Counts from 0 into the elements of the assessment data.
   */
  readonly currentAssessmentElementIndex = signal(0);
  readonly assessmentPlayerState = signal<AssessmentPlayerState>(AssessmentPlayerState.BUSY);
  /**
   * This and the next field are plain values, not signals: a change to them doesn't by itself
   * update what has read them. Both belong to the service, so they last from one run to the next
   * unless they're set again.
   */
  private displayResultPageProceedButton = true;
  private fetchRequiresPreviewSetting = false;

  /** A page is shown and takes input. */
  isReady(): boolean {
    return this.assessmentPlayerState() === AssessmentPlayerState.READY;
  }

  // Elements

  getCurrentAssessmentElementIndex(): number {
    return this.currentAssessmentElementIndex();
  }

  /**
   * Takes the index unchecked. One outside of the list leaves the run without a current element,
   * unless a designer page provides it.
   */
  setCurrentElementIndex(index: number): void {
    this.currentAssessmentElementIndex.set(index);
  }

  /**
   * With three elements, this holds at 0 and 1 but not at 2. With none, 0 is compared with -1, so
   * there's no way on.
   */
  canIncCurrentAssessmentElementIndex(): boolean {
    return this.currentAssessmentElementIndex() < this.getElementCount() - 1;
  }

  /**
   * At the last element this does nothing and reports nothing. Callers that need to know ask the
   * check first.
   */
  incCurrentAssessmentElementIndex(): void {
    if (this.canIncCurrentAssessmentElementIndex()) {
      this.currentAssessmentElementIndex.update((index) => index + 1);
    }
  }

  canDecCurrentAssessmentElementIndex(): boolean {
    return this.currentAssessmentElementIndex() > 0;
  }

  decCurrentAssessmentElementIndex(): void {
    if (this.canDecCurrentAssessmentElementIndex()) {
      this.currentAssessmentElementIndex.update((index) => index - 1);
    }
  }

  getCurrentAssessmentElement(): AssessmentElement | undefined {
    return this.getAssessmentElementWithIndex(this.currentAssessmentElementIndex());
  }

  getAssessmentElementWithIndex(index: number): AssessmentElement | undefined {
    // The designer's element is given whatever the index. The count and the search by id still go
    // by the run's own list.
    return designerPage()?.element ?? this.elements[index];
  }

  /** -1 where there is no such element. */
  getAssessmentElementIndex(elementId: number): number {
    return this.elements.findIndex(({ elementid }) => elementid === elementId);
  }

  getElementCount(): number {
    return this.elements.length;
  }

  getCurrentElementIsFirst(): boolean {
    return this.currentAssessmentElementIndex() === 0;
  }

  /**
   * False while there are no elements, since the index is then compared with -1.
   */
  getCurrentElementIsLast(): boolean {
    return this.currentAssessmentElementIndex() === this.getElementCount() - 1;
  }

  canNavigateToNextElement(): boolean {
    return !this.getCurrentElementIsLast();
  }

  /**
   * With feedback in use there's no way back. Stepping back by decCurrentAssessmentElementIndex
   * heeds only the index, so this is the check to ask before offering it.
   */
  canNavigateToPreviousElement(): boolean {
    return !this.getCurrentElementIsFirst() && !this.getAssessmentUsesFeedback();
  }

  /** Of the overview of all answers, if there is one. */
  getStatusPageElementId(): number | undefined {
    const { TYPE_STATUS } = AssessmentContentType;
    // The first one counts, should there be several.
    return this.elements.find(({ contenttype }) => contenttype === TYPE_STATUS)?.elementid;
  }

  getCorrectFeedbackIdWithCurrentElement(): number | undefined {
    return this.getCurrentAssessmentElement()?.correctfeedbackid;
  }

  getFalseFeedbackIdWithCurrentElement(): number | undefined {
    return this.getCurrentAssessmentElement()?.falsefeedbackid;
  }

  // Groups of elements

  isEnableGroupingInPlayer(): boolean {
    // A false from the designer page holds, since only null and undefined pass on to the next
    // source.
    return (
      designerPage()?.isGroupingEnabled ?? this.assessmentData()?.enableGroupingInPlayer ?? false
    );
  }

  getElementIsInGroup(): boolean {
    return Boolean(this.getCurrentAssessmentElement()?.groupTitle);
  }

  /** In the order of their first elements. */
  getGroupTitles(): string[] {
    // An empty or missing title turns into an empty list, which flatMap drops. A set keeps the
    // order of first insertion, so A, none, B, A gives A and B.
    return [...new Set(this.elements.flatMap(({ groupTitle }) => groupTitle || []))];
  }

  /** 0 outside of all groups. */
  getGroupTitleOneBasedIndex(title: string | undefined): number {
    // With the groups A and B, B gives 2. An unknown title also gives 0, as indexOf says -1.
    return title ? this.getGroupTitles().indexOf(title) + 1 : 0;
  }

  getNumberOfGroups(): number {
    return this.getGroupTitles().length;
  }

  // The assessment

  getData(): AssessmentData | undefined {
    return this.assessmentData();
  }

  setData(data: AssessmentData): void {
    this.assessmentData.set(data);
  }

  getAssessmentTitle(): string {
    return this.assessmentData()?.title ?? '';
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

  disableConfirmHandin(): boolean {
    return this.assessmentData()?.disableConfirmHandin === true;
  }

  getIsBeingReviewed(): boolean {
    return this.assessmentData()?.status === 'IN_REVIEW';
  }

  /** The name of the course's item that follows a passed attempt. */
  getPassedItemIdentifier(): string | undefined {
    // An empty name becomes undefined, so callers have just one case of "none" to check.
    return this.assessmentData()?.passeditemidentifier || undefined;
  }

  getFailedItemIdentifier(): string | undefined {
    return this.assessmentData()?.faileditemidentifier || undefined;
  }

  /**
   * Null while there's no result yet, and also where the result has no answer for the element.
   */
  getResultAnswerForElement(elementId: number): AssessmentResult['answers'][number] | null {
    return this.assessmentResult()?.answers.find((one) => one.elementid === elementId) ?? null;
  }

  // Settings

  getDisplayResultPageProceedButton(): boolean {
    return this.displayResultPageProceedButton;
  }

  setDisplayResultPageProceedButton(isDisplayed: boolean): void {
    this.displayResultPageProceedButton = isDisplayed;
  }

  /**
   * Tells what setFetchRequiresPreviewSetting was given. Whether the attempt itself has the status
   * of being in review is told by getIsBeingReviewed.
   */
  getIsReview(): boolean {
    return this.fetchRequiresPreviewSetting;
  }

  /** Has the server take this run for a preview, whatever the page says. */
  setFetchRequiresPreviewSetting(isRequired: boolean): void {
    this.fetchRequiresPreviewSetting = isRequired;
  }

  /**
   * One of the three is enough. The runtime values have to be true itself; a text such as "true"
   * doesn't count.
   */
  assessmentRunsAsPreviewAndNotInReview(): boolean {
    return (
      this.fetchRequiresPreviewSetting ||
      this.runtime.getValueForKey('preview') === true ||
      this.runtime.getValueForKey('previewadmin') === true
    );
  }

  /**
   * Reads the signal on every access, so whatever is computed from the elements follows newly
   * loaded data.
   */
  private get elements(): readonly AssessmentElement[] {
    return this.assessmentData()?.elements ?? [];
  }
}
