/*
 * Shows the title, dates, times and place of the session passed in as dialog data, above a cancel
 * and an OK button. It gives nothing back itself: the buttons only close the dialog with false or
 * true, and the opener acts on that. Listed session dates take precedence; without them the
 * template falls back on the start date, and adds the end date if the course has more than one
 * day.
 */
import { AsyncPipe, DatePipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { MAT_DIALOG_DATA, MatDialogClose } from '@angular/material/dialog';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import type { ClassroomSession } from '../../data';

/**
 * Asks whether to give the place in a session back, and shows once more which one it is. Closes with
 * true for yes.
 */
@Component({
  imports: [ActionButtonComponent, AsyncPipe, DatePipe, I18nKeyV2Pipe, MatDialogClose, SafePipe],
  template: `
    <div class="vl-confirm-dialog-container">
      <h2 id="vl-deregister-title">
        {{ 'zoruzazozirudav::deregister' | i18nkeyv2 | async }}&nbsp;<span
          [innerHTML]="session.title | safe: 'html'"
        ></span>
      </h2>
      <div class="facts">
        <span class="fa fa-calendar" aria-hidden="true"></span>
        <div>
          @for (date of session.sessionDates; track $index) {
            <div>{{ date }}</div>
          } @empty {
            @if (session.startdate && session.enddate) {
              {{ session.startdate | date: 'dd-MM-yyyy' }}
              @if (session.courseDays > 1) {
                - {{ session.enddate | date: 'dd-MM-yyyy' }}
              }
            }
            @if (!hasTimes) {
              {{ 'zoruzazozirudav::not_yet_planned' | i18nkeyv2 | async }}
            }
          }
        </div>
        <span class="fa fa-clock-o" aria-hidden="true"></span>
        <div>
          @if (hasTimes) {
            {{ session.starttime }} - {{ session.endtime }}
          } @else {
            {{ 'zoruzazozirudav::not_yet_planned' | i18nkeyv2 | async }}
          }
        </div>
        @if (session.fullLocation) {
          <span class="fa fa-map-marker" aria-hidden="true"></span>
          <div>{{ session.fullLocation }}</div>
        }
      </div>
      <div class="vl-confirm-dialog-container-actions">
        <vl-action-button class="vl-confirm-dialog-cancel-button" [mat-dialog-close]="false">
          {{ 'core::cancel' | i18nkeyv2 | async }}
        </vl-action-button>
        <vl-action-button [mat-dialog-close]="true">
          {{ 'core::ok' | i18nkeyv2 | async }}
        </vl-action-button>
      </div>
    </div>
  `,
  styles: `
    h2 {
      margin: 0 0 24px;
      text-align: center;
    }

    .facts {
      display: grid;
      grid-template-columns: 20px auto;
      gap: 12px;
      align-items: baseline;
      justify-content: center;
      margin-bottom: var(--space-04);
      overflow-wrap: anywhere;
    }

    .fa {
      justify-self: center;
    }
  `,
})
export class DeregisterSessionDialogComponent {
  /**
   * A plain object and not a signal, since dialog data is handed over once, on opening. `inject`
   * doesn't check the type, so whoever opens the dialog has to pass a whole session.
   */
  protected readonly session = inject<ClassroomSession>(MAT_DIALOG_DATA);
  /**
   * Needs both ends: a start of '09:00' without an end gives false, and the clock row then says
   * that it is not yet planned. The date row adds the same text if no session dates are listed. It
   * has to stand below `session`, as fields are set from top to bottom.
   */
  protected readonly hasTimes = !!this.session.starttime && !!this.session.endtime;
}
