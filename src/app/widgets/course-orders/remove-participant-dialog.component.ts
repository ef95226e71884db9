/*
 * Names the participant and offers two buttons, whose values become the result of the dialog: true
 * to remove, false to cancel. It sends nothing itself; the dialog that opened it does that after a
 * yes. The focus starts on "cancel", so pressing Enter right away removes nobody.
 */
import { Component, inject } from '@angular/core';
import { MAT_DIALOG_DATA, MatDialogClose } from '@angular/material/dialog';
import { DialogLayoutComponent } from '@app/core/view/dialog-layout.component';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import type { CourseOrderParticipant } from './course-order';

/** Asks whether somebody is not to attend an ordered course after all. Closes with true for yes. */
@Component({
  selector: 'vl-widget-ordercourse-customer-removeparticipant',
  imports: [DialogLayoutComponent, I18nKeyPipe, MatDialogClose],
  template: `
    @let remove = 'zoruzazozirudav::order_course_manage_participants_remove_participant' | i18nkey;
    <vl-dialog-layout [heading]="remove">
      <p>
        {{
          'zoruzazozirudav::order_course_manage_participants_remove_participant_description'
            | i18nkey
        }}
      </p>
      <p class="participant">
        {{ participant.firstName }} {{ participant.lastName }}, {{ participant.email }}
      </p>
      <button type="button" class="btn btn-danger" [mat-dialog-close]="true">{{ remove }}</button>
      <button type="button" class="btn btn-default" cdkFocusInitial [mat-dialog-close]="false">
        {{ 'core::cancel' | i18nkey }}
      </button>
    </vl-dialog-layout>
  `,
  styles: `
    .participant {
      padding: 16px 0;
      border-block: 1px solid var(--mat-sys-outline-variant);
      overflow-wrap: anywhere;
    }
  `,
})
export class RemoveParticipantDialogComponent {
  /**
   * The very entry of the list that was clicked, handed over as the dialog's data. Only the name
   * and the email are shown, so that one can tell people of the same name apart.
   */
  protected readonly participant = inject<CourseOrderParticipant>(MAT_DIALOG_DATA);
}
