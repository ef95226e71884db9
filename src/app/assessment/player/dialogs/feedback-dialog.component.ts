/*
 * Shows the feedback it is given as dialog data: an authored title and text, an image and a sound,
 * each left out when empty. Title and text are rendered as authored HTML, while the two files are
 * named by paths that addressOf turns into server addresses. The sound starts by itself and
 * repeats while the dialog is open.
 */
import { Component, inject } from '@angular/core';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
  MatDialogTitle,
} from '@angular/material/dialog';
import { type AssessmentFeedback, CourseTextPipe } from '@app/assessment/run';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { AuthoredHtmlDirective } from '@app/ui/authored-html.directive';

/** What the assessment has to say to an answer. */
@Component({
  selector: 'assessment-feedback-dialog',
  imports: [
    AuthoredHtmlDirective,
    CourseTextPipe,
    MatDialogActions,
    MatDialogClose,
    MatDialogContent,
    MatDialogTitle,
  ],
  template: `
    @if (feedback.title) {
      <h2 mat-dialog-title><span [authoredHtml]="feedback.title"></span></h2>
    }
    <mat-dialog-content>
      @if (feedback.text) {
        <div [authoredHtml]="feedback.text"></div>
      }
      @if (feedback.imagefile) {
        <img [src]="addressOf(feedback.imagefile)" alt="" />
      }
      @if (feedback.soundfile) {
        <audio [src]="addressOf(feedback.soundfile)" autoplay loop></audio>
      }
    </mat-dialog-content>
    <mat-dialog-actions class="vl-buttons">
      <button type="button" class="btn btn-start" mat-dialog-close>
        {{ 'core::ok' | coursetext }}
      </button>
    </mat-dialog-actions>
  `,
  styles: `
    /* An authored heading may be a block, which Material's strut would push down. */
    h2 {
      padding-top: 24px;
    }

    h2::before {
      display: none;
    }

    span {
      display: block;
    }

    mat-dialog-content {
      display: flex;
      flex-wrap: wrap;
      gap: 16px;
    }

    div {
      flex: 1 1 200px;
    }

    img {
      flex: 0 1 auto;
      min-width: 0;
      max-width: 100%;
      max-height: 50vh;
      margin: 0 auto;
      object-fit: contain;
    }

    div + img {
      max-width: calc(50% - 8px);
    }
  `,
})
export class AssessmentFeedbackDialogComponent {
  private readonly coreWebServices = inject(CoreWebServices);
  /**
   * In the shape that feedbackOf builds: a missing title is an empty string there, so the template
   * leaves out the heading altogether.
   */
  protected readonly feedback = inject<AssessmentFeedback>(MAT_DIALOG_DATA);

  /**
   * Drops one leading slash, because the prefix already ends in one: "/media/a.png" and
   * "media/a.png" both end in "/vfs/media/a.png". The rest of the path is taken as it stands.
   */
  protected addressOf(file: string): string {
    return `${this.coreWebServices.cwsUrlPrefix}/vfs/${file.replace(/^\//, '')}`;
  }
}
