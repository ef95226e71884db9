import { Component, input } from '@angular/core';
import type { BroadcastEventsFunction, OnEventsFunction, UrlFunction } from '@app/assessment/run';
import type { SequenceItem } from '@app/course/sequencer';
import type { LayerRecord } from '@app/player/page-data';

// Stubs until the elements stand. The host functions may be left out inside the app.

/** A question with all that belongs to it, as a list. */
@Component({ selector: 'vl-assessment-std-layout-question', template: '' })
export class AssessmentStdLayoutQuestionComponent {
  readonly layer = input<LayerRecord>();
  readonly currentSequenceItem = input<SequenceItem>();
  readonly currentItemId = input<number>();
  readonly elementIndex = input<number>();
  readonly resultPage = input(false);
  readonly showCorrectAnswers = input(false);
  readonly urlWithWebservicePrefixFunc = input<UrlFunction>();
  readonly onEventsFunc = input<OnEventsFunction | null>();
  readonly broadcastEventsFunc = input<BroadcastEventsFunction | null>();
}

/** The same for a comment. */
@Component({ selector: 'vl-assessment-std-layout-comment', template: '' })
export class AssessmentStdLayoutCommentComponent extends AssessmentStdLayoutQuestionComponent {}

/** The choices of the current question. Hidden, they still mark layers as choices and post the answer. */
@Component({ selector: 'vl-assessment-question-choices', template: '' })
export class AssessmentQuestionChoicesComponent {
  readonly layer = input<LayerRecord>();
  readonly currentSequenceItem = input<SequenceItem>();
  readonly isHidden = input(false);
  readonly urlWithWebservicePrefixFunc = input<UrlFunction>();
  readonly onEventsFunc = input<OnEventsFunction | null>();
  readonly broadcastEventsFunc = input<BroadcastEventsFunction | null>();
}

/** Says on the result page whether an element was answered right. */
@Component({ selector: 'vl-assessment-resultpage-question-badge', template: '' })
export class AssessmentResultpageQuestionBadgeComponent {
  readonly correctAnswered = input<boolean>();
}
