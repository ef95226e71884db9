import { DatePipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import {
  MAT_DIALOG_DATA,
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
} from '@angular/material/dialog';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { ReplacePipe } from '@app/core/view/text.pipes';
import { DialogTitleComponent } from '@app/shell/v1/dialog-title.component';
import type { PointInTime } from '../data';

export interface Renewal {
  /** The key of the question, which may name the day by ":passeddate". */
  text: string;
  passedDate?: PointInTime;
  /** Also offers to open the activity as it is. */
  hasPreview?: true;
}

/**
 * Asks whether to start an activity again that has to be repeated. Closes with true for yes, and with
 * "preview" when the user wants to see it without that.
 */
@Component({
  imports: [
    DatePipe,
    DialogTitleComponent,
    I18nKeyPipe,
    MatDialogActions,
    MatDialogClose,
    MatDialogContent,
    ReplacePipe,
  ],
  template: `
    <vl-dialog-title [title]="'activities::renew' | i18nkey" />
    <mat-dialog-content>
      {{
        renewal.text
          | i18nkey
          | replace: ':passeddate' : (renewal.passedDate || null | date: 'dd-MM-yyyy') ?? ''
      }}
    </mat-dialog-content>
    <mat-dialog-actions class="vl-buttons">
      <button type="button" class="btn btn-start" [mat-dialog-close]="true">
        {{ 'activities::renew_activity' | i18nkey }}
      </button>
      @if (renewal.hasPreview) {
        <button type="button" class="btn btn-default" mat-dialog-close="preview">
          {{ 'activities::preview_activity' | i18nkey }}
        </button>
      }
      <button type="button" class="btn btn-default" mat-dialog-close>
        {{ 'activities::back' | i18nkey }}
      </button>
    </mat-dialog-actions>
  `,
  styles: `
    mat-dialog-actions {
      padding: 8px 24px 20px;
    }
  `,
})
export class RenewalDialogComponent {
  protected readonly renewal = inject<Renewal>(MAT_DIALOG_DATA);
}
