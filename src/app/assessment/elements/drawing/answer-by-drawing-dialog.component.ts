/*
 * Lets the learner draw on a canvas and closes with the picture as a data address, or with false
 * if they cancel. A SketchPad, created after the first render, does the drawing and gets the pen's
 * colour and size from the tools. While the dialog is open, a CommentDraft in reach can fetch the
 * unsaved picture from it. Whether the pad has strokes decides if there is such a picture and if
 * cancelling needs a confirmation.
 */
import {
  afterNextRender,
  Component,
  type ElementRef,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogContent,
  MatDialogRef,
  MatDialogTitle,
} from '@angular/material/dialog';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { keepTyped } from '@app/core/view/keep-typed';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { CommentDraft } from '../comment/comment-draft';
import { SketchPad } from './sketch-pad';

export interface DrawingResult {
  /** The data address of a PNG picture. */
  imageAsBase64String: string;
}

const MOST_RECENT_COLOURS = 7;

/** A sheet of paper as large as a page, and a pen. */
@Component({
  selector: 'vl-answer-by-drawing-dialog',
  imports: [I18nKeyPipe, MatDialogActions, MatDialogContent, MatDialogTitle],
  template: `
    <mat-dialog-content>
      <h2 mat-dialog-title>{{ 'core::answer_by_drawing' | i18nkey }}</h2>
      <div class="tools">
        <button
          type="button"
          class="btn btn-default"
          [attr.aria-label]="'core::undo' | i18nkey"
          (click)="pad?.undo()"
        >
          <span class="material-icons" aria-hidden="true">undo</span>
        </button>
        <button
          type="button"
          class="btn btn-default"
          [attr.aria-label]="'core::redo' | i18nkey"
          (click)="pad?.redo()"
        >
          <span class="material-icons" aria-hidden="true">redo</span>
        </button>
        <input
          #colour
          type="color"
          [attr.aria-label]="'core::colour' | i18nkey"
          [value]="color()"
          (change)="userRequestedNewColor(colour.value)"
        />
        @for (recent of recentColors(); track recent) {
          <button
            type="button"
            class="recent"
            [attr.aria-label]="recent"
            [style.background]="recent"
            (click)="userRequestedNewColor(recent)"
          ></button>
        }
        <input
          #size
          type="range"
          [attr.aria-label]="'core::size' | i18nkey"
          min="1"
          max="10"
          value="5"
          (change)="pad?.setPensize(size.valueAsNumber)"
        />
      </div>
      <canvas #canvas id="answerByDrawingCanvas" width="1024" height="580"></canvas>
    </mat-dialog-content>
    <mat-dialog-actions class="vl-buttons">
      <button type="button" class="btn btn-start" (click)="userRequestedSaveDrawing()">
        {{ 'core::save' | i18nkey }}
      </button>
      <button type="button" class="btn btn-default" (click)="userRequestedCancelDialog()">
        {{ 'core::cancel' | i18nkey }}
      </button>
    </mat-dialog-actions>
  `,
  styleUrl: './answer-by-drawing-dialog.component.scss',
})
export class AnswerByDrawingDialogComponent {
  private readonly dialog = inject<MatDialogRef<unknown, DrawingResult | false>>(MatDialogRef);
  private readonly questions = inject(ConfirmDialogService);
  private readonly canvas = viewChild.required<ElementRef<HTMLCanvasElement>>('canvas');

  protected readonly color = signal('#000000');
  protected readonly recentColors = signal<string[]>([]);
  /**
   * Missing until the first render, which is why it's always reached with a question mark.
   */
  protected pad?: SketchPad;

  constructor() {
    keepTyped(() => this.pad?.hasStrokes === true);
    // Found through the injector the dialog is opened with. Where no comment question stands
    // behind it, there is none, and drawing works all the same.
    const draft = inject(CommentDraft, { optional: true });
    if (draft) {
      // A function, so the draft gets the picture as it is at the moment of asking. Without
      // strokes it's undefined, and the draft falls back on the drawing it already has.
      draft.sheet = () => (this.pad?.hasStrokes ? this.picture() : undefined);
      // Has to be gone once the dialog closes: the draft prefers the sheet to its own drawing, so
      // a cancelled picture would still be posted.
      this.dialog.beforeClosed().subscribe(() => (draft.sheet = undefined));
    }
    // Null means that there's no picture to start from, which the pad's options express by
    // undefined.
    const existingImageData = inject<string | null>(MAT_DIALOG_DATA) ?? undefined;
    // The canvas doesn't exist while the constructor runs, and reading a required view child too
    // early throws.
    afterNextRender(() => {
      this.pad = new SketchPad(this.canvas().nativeElement, {
        color: this.color(),
        existingImageData,
      });
    });
  }

  protected userRequestedNewColor(color: string): void {
    // The colour in use until now goes to the front, and the new one leaves the list. From black
    // to '#ff0000' the list is ['#000000']; back to black it's ['#ff0000'].
    const others = [this.color(), ...this.recentColors()].filter((recent) => recent !== color);
    // Newest first, so the eighth colour, the one unused for longest, drops out.
    this.recentColors.set([...new Set(others)].slice(0, MOST_RECENT_COLOURS));
    this.color.set(color);
    // The pad has its own pen: the signal alone would change the tools but not the next stroke.
    this.pad?.setColor(color);
  }

  protected userRequestedSaveDrawing(): void {
    this.dialog.close({ imageAsBase64String: this.picture() });
  }

  private picture(): string {
    return this.canvas().nativeElement.toDataURL('image/png');
  }

  protected async userRequestedCancelDialog(): Promise<void> {
    // Nothing has been drawn that could be lost, so there's no question.
    if (!this.pad?.hasStrokes) return this.dialog.close(false);
    const isSure = await this.questions.confirm({
      title: 'core::cancel_drawing',
      text: 'core::cancel_drawing_confirm',
      okBtnClass: 'btn btn-danger',
      disableClose: true,
    });
    // With any other answer the dialog stays open and the drawing goes on.
    if (isSure === true) this.dialog.close(false);
  }
}
