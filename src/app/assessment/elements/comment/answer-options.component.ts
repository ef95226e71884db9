/*
 * Offers dictation, file upload and drawing, each only if its installation setting is 'true' and
 * the device is no phone. What the learner picks or draws goes into the CommentDraft, shared with
 * the question around it, and stays there until the answer is posted. Deleting an uploaded file is
 * the exception: that goes to the server at once. Dictation is only announced through an output,
 * as the text field belongs to the parent.
 */
import { CdkTrapFocus } from '@angular/cdk/a11y';
import {
  CdkConnectedOverlay,
  CdkOverlayOrigin,
  type ConnectedPosition,
} from '@angular/cdk/overlay';
import { Component, computed, inject, input, output, signal } from '@angular/core';
import type { AnswerFile } from '@app/core/events/course-events';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { injectInstallationSetting } from '@app/core/requests/installation-setting';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { AnswerByDrawingComponent } from '../drawing/answer-by-drawing.component';
import type { ElementContext } from '../element-part';
import { CommentDraft } from './comment-draft';

const ABOVE: ConnectedPosition = {
  originX: 'center',
  originY: 'top',
  overlayX: 'center',
  overlayY: 'bottom',
};
/**
 * Only the vertical sides are swapped: the panel's top centre then meets the bottom centre of the
 * button.
 */
const BELOW: ConnectedPosition = { ...ABOVE, originY: 'bottom', overlayY: 'top' };

/** Other ways to answer than typing, as far as the installation has them. Phones have none. */
@Component({
  selector: 'vl-answer-options',
  imports: [
    AnswerByDrawingComponent,
    CdkConnectedOverlay,
    CdkOverlayOrigin,
    CdkTrapFocus,
    I18nKeyPipe,
  ],
  templateUrl: './answer-options.component.html',
  styleUrl: './answer-options.component.scss',
})
export class AnswerOptionsComponent {
  private readonly failures = inject(FailureNotice);
  private readonly questions = inject(ConfirmDialogService);

  readonly context = input.required<ElementContext>();
  readonly dictate = output();

  private readonly isPhone = inject(DeviceDiscoveryService).deviceIsPhone();
  private readonly speech = injectInstallationSetting('speechtotext.enabled');
  /**
   * The second argument stands in when the setting can't be read, so a failed request still leaves
   * the upload on offer. An answer of null is a known answer and turns it off.
   */
  private readonly upload = injectInstallationSetting(
    'assessment.comment.answerbyupload.enabled',
    'true',
  );
  private readonly drawing = injectInstallationSetting('answerbydrawing.enabled');
  protected readonly canDictate = computed(() => !this.isPhone && this.speech() === 'true');
  protected readonly canUpload = computed(() => !this.isPhone && this.upload() === 'true');
  protected readonly canDraw = computed(() => !this.isPhone && this.drawing() === 'true');

  protected readonly draft = inject(CommentDraft);
  protected readonly isInDesigner =
    inject(RuntimeService).getValueForKey('isLearningDesignerInstantPreview') === true;
  protected readonly isOpen = signal(false);
  /**
   * A connected overlay takes the first position that fits, so above is tried before below.
   */
  protected readonly positions = [ABOVE, BELOW];
  protected readonly fileCount = computed(
    () => this.draft.uploadedFiles().length + this.draft.pickedFiles().length,
  );

  protected pick(chooser: HTMLInputElement): void {
    // Copied into an array first, because resetting the chooser also empties its own list.
    const files = [...(chooser.files ?? [])];
    this.draft.pickedFiles.update((picked) => [...picked, ...files]);
    // The same file may be picked again.
    chooser.value = '';
  }

  protected unpick(file: File): void {
    // Compares the objects, not the names: of two files with the same name only the one meant
    // goes.
    this.draft.pickedFiles.update((files) => files.filter((one) => one !== file));
  }

  /**
   * The file leaves the list only after the server has deleted it. If that fails, the list stays
   * as it was and the learner is told why.
   */
  protected async deleteFile(file: AnswerFile): Promise<void> {
    this.failures.withdraw();
    try {
      await this.draft.deleteFile(file, this.context());
    } catch (error) {
      await this.failures.tell(error);
    }
  }

  protected draw(drawing: string): void {
    this.isOpen.set(false);
    this.draft.drawing.set(drawing);
  }

  /**
   * An arrow function keeps its `this` when it's handed on as a value. It asks only when a text
   * would be lost: with a drawing already there, or a text of nothing but blanks, the learner can
   * draw right away.
   */
  protected readonly mayDraw = async (): Promise<boolean> => {
    if (this.draft.drawing() || !this.draft.text().trim()) return true;
    const isSure = await this.questions.confirm({
      title: 'core::answer_by_drawing',
      text: 'core::drawing_replaces_text',
      okText: 'core::answer_by_drawing',
    });
    return isSure === true;
  };

  protected async deleteDrawing(): Promise<void> {
    this.isOpen.set(false);
    const isSure = await this.questions.confirm({
      title: 'core::delete_drawing',
      text: 'core::delete_drawing_confirm',
      okText: 'core::vfsDelete',
      okBtnClass: 'btn btn-danger',
      disableClose: true,
    });
    // It has to be undefined, not an empty string: the draft posts the text only when the drawing
    // is null or undefined.
    if (isSure === true) this.draft.drawing.set(undefined);
  }
}
