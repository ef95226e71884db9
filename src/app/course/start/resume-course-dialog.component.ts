/*
 * Puts a question with two answers to the learner and names the item concerned. Both buttons close
 * the dialog through their directive, with a boolean as the result for whoever opened it. If the
 * dialog goes without either button, the result is `undefined`, which has to be told apart from
 * `false`, the fresh start.
 */
import { Component, inject } from '@angular/core';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
  MatDialogTitle,
} from '@angular/material/dialog';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';

/** Asks whether the learner goes on where they were (true), or starts the course anew (false). */
@Component({
  selector: 'vl-resume-course-dialog',
  imports: [I18nKeyPipe, MatDialogActions, MatDialogClose, MatDialogContent, MatDialogTitle],
  template: `
    <h2 mat-dialog-title>{{ 'sequencer::resume_course_confirm_title' | i18nkey }}</h2>
    <mat-dialog-content>
      <p>{{ 'sequencer::resume_course_confirm_pretext' | i18nkey }}</p>
      <p class="item">{{ itemTitle }}</p>
      <p>{{ 'sequencer::resume_course_confirm_postext' | i18nkey }}</p>
    </mat-dialog-content>
    <mat-dialog-actions>
      <button type="button" class="btn btn-start" [mat-dialog-close]="true">
        {{ 'sequencer::resume_course_resume_button' | i18nkey }}
      </button>
      <button type="button" class="btn btn-default" [mat-dialog-close]="false">
        {{ 'sequencer::resume_course_restart_button' | i18nkey }}
      </button>
    </mat-dialog-actions>
  `,
  styles: `
    .item {
      font-weight: bold;
    }
  `,
})
export class ResumeCourseDialogComponent {
  /**
   * Whoever opens the dialog has to pass `{ itemTitle }` as its data. Without data the token holds
   * null, and this line throws.
   */
  protected readonly itemTitle = inject<{ itemTitle: string }>(MAT_DIALOG_DATA).itemTitle;
}
