/*
 * Opens the drawing dialog on a click, provided that it isn't disabled and the parent's check
 * allows it, and hands a saved picture on through an output.
 */
import { Component, inject, Injector, input, output } from '@angular/core';
import { MUST_BE_ANSWERED } from '@app/core/view/lazy-dialogs';
import { elementDialogs } from '../element-dialogs';
import {
  AnswerByDrawingDialogComponent,
  type DrawingResult,
} from './answer-by-drawing-dialog.component';

/** Lets the learner draw when they click what stands between its tags. */
@Component({
  selector: 'vl-answer-by-drawing',
  template: '<ng-content />',
  host: { '(click)': 'draw()' },
})
export class AnswerByDrawingComponent {
  /**
   * Passed to the dialog so that it finds the CommentDraft of the question this component stands
   * in.
   */
  private readonly injector = inject(Injector);
  private readonly open = elementDialogs();

  /** The picture to start from. */
  readonly imageAsBase64String = input<string>();
  readonly disabled = input(false);
  /** Asked before each drawing. */
  readonly mayDraw = input<() => Promise<boolean>>(() => Promise.resolve(true));
  readonly onAnswerByDrawingResult = output<DrawingResult>();

  protected async draw(): Promise<void> {
    // Disabled is checked first, so the learner isn't asked for nothing. The first call reads the
    // input, the second runs the check.
    if (this.disabled() || !(await this.mayDraw()())) return;
    const result = await this.open<DrawingResult | false>(AnswerByDrawingDialogComponent, {
      ...MUST_BE_ANSWERED,
      injector: this.injector,
      data: this.imageAsBase64String(),
      width: '1072px',
    });
    // Cancelling gives false, and then the parent hears nothing and keeps its picture.
    if (result) this.onAnswerByDrawingResult.emit(result);
  }
}
