/*
 * Shows an open question and holds the learner's answer to it in a CommentDraft. Loading fills the
 * draft, the text field and the answer options change it, and the methods called from outside ask
 * it whether something has changed and let it post. There are two ways to post: one that uploads
 * drawing and files first, and one that sends the answer in a single request.
 */
import { Component, computed, type ElementRef, inject, viewChild } from '@angular/core';
import {
  AssessmentCommentMimeTypeToMatIconMapping,
  CourseDirectionDirective,
} from '@app/assessment/run';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { MUST_BE_ANSWERED } from '@app/core/view/lazy-dialogs';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { AnsweringPart } from '../answering-part';
import { SpeechToTextDialogComponent } from '../dictation/speech-to-text-dialog.component';
import { DrawingThumbnailComponent } from '../drawing/drawing-thumbnail.component';
import { elementDialogs } from '../element-dialogs';
import { AssessmentResultpageQuestionBadgeComponent } from '../result-badge.component';
import { AnswerOptionsComponent } from './answer-options.component';
import { CommentDraft } from './comment-draft';

/** An open answer: a text, typed or dictated, or a drawing, with files that go with it. */
@Component({
  selector: 'vl-assessment-comment',
  imports: [
    AnswerOptionsComponent,
    AssessmentResultpageQuestionBadgeComponent,
    CourseDirectionDirective,
    DrawingThumbnailComponent,
    FailedListComponent,
    I18nKeyPipe,
    PlainTextPipe,
  ],
  providers: [CommentDraft],
  templateUrl: './comment.component.html',
  host: {
    class: 'vl-assessment-fills-layer',
    '(window:beforeunload)': 'askBeforeWindowCloses($event)',
  },
})
export class AssessmentCommentComponent extends AnsweringPart {
  private readonly open = elementDialogs();
  private readonly field = viewChild<ElementRef<HTMLTextAreaElement>>('field');

  /**
   * Provided by this component, so each question has a draft of its own, and the answer options
   * inside it get the same one.
   */
  protected readonly draft = inject(CommentDraft);
  protected readonly icons = AssessmentCommentMimeTypeToMatIconMapping;

  protected readonly state = this.load((context) => this.draft.load(context));
  override readonly isReady = computed(() => !this.state.isLoading());

  /** On the result page: whoever has answered anything at all has answered right. */
  protected readonly isCorrect = computed(
    () =>
      this.draft.text() !== '' ||
      this.draft.drawing() !== undefined ||
      this.draft.uploadedFiles().length > 0,
  );
  protected readonly isEvaluated = computed(() => {
    const { index, isResult, showsCorrectAnswers } = this.context();
    // Compared with undefined because 0 is a valid index. Without an index there's no element, and
    // the question doesn't count as evaluated.
    const element =
      index === undefined ? undefined : this.player.getAssessmentElementWithIndex(index);
    return isResult && showsCorrectAnswers && element?.evaluate === true;
  });

  override hasChanged(): boolean {
    return this.draft.hasChanged();
  }

  override post(): Promise<unknown> {
    return this.draft.post(this.context());
  }

  /**
   * Makes one request and waits for no upload. Picked files stay behind, and so does a sheet still
   * being drawn, as only post() takes that over.
   */
  postAtOnce(): Promise<unknown> {
    return this.draft.postWithoutFiles(this.context());
  }

  /** The text still gets out then, but files and drawings are too much. */
  protected askBeforeWindowCloses(closing: Event): void {
    // Preventing the default makes the browser ask before it leaves. A changed text alone doesn't
    // lead to the question.
    if (this.isKnown() && this.draft.hasFilesToSend()) closing.preventDefault();
  }

  /**
   * The draft's load resolves with the question itself, so a value means that there is something
   * to answer.
   */
  protected override isLoaded(): boolean {
    return this.state.value() !== undefined;
  }

  protected override onReady(): void {
    super.onReady();
    this.eventBus.broadcast('AssessmentResultLoadedForElementNotification');
  }

  /** What is said takes the place of the selected text, or goes where the caret stands. */
  protected async dictate(): Promise<void> {
    const field = this.field()?.nativeElement;
    if (!field) return;
    // Read before the dialog opens, so that the words go where the learner was when they asked for
    // it.
    const { selectionStart, selectionEnd } = field;
    const spoken = await this.open<string | false>(SpeechToTextDialogComponent, {
      ...MUST_BE_ANSWERED,
      width: '75%',
    });
    // False when the dialog was cancelled, an empty string when nothing was said. Going on would
    // delete the selected text and put nothing in its place.
    if (!spoken) return;
    // With 'I like tea', a selection from 7 to 10 and 'Milk.' spoken, the text becomes 'I like
    // Milk.' Without a selection both ends are equal and nothing is cut out. No blanks are added
    // around the words.
    this.draft.text.update(
      (text) => text.slice(0, selectionStart) + spoken + text.slice(selectionEnd),
    );
  }
}
