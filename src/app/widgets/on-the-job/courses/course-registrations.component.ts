/*
 * Shows the registrations of one course and period in a modal dialog. The parent calls open, which
 * sets the query and shows the dialog; the request depends on the query, and the template changes
 * from the spinner to the list or to the failure as the answer comes in. Choosing a registration
 * closes the dialog and hands the id of its user to the parent.
 */
import { Component, inject, output, signal, viewChild } from '@angular/core';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ModalDialogComponent } from '@app/ui/modal-dialog.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import type { OnTheJobPeriod } from '../on-the-job';
import { OnTheJobWidgetService } from '../on-the-job-widget.service';
import { RegistrationListComponent } from '../registration-list.component';

/** A dialog with those who have completed a course. */
@Component({
  selector: 'vl-onthejob-course-registrations',
  imports: [
    FailedListComponent,
    I18nKeyPipe,
    ModalDialogComponent,
    RegistrationListComponent,
    SpinnerComponent,
  ],
  template: `
    <vl-modal-dialog dialogId="registrationListModal" [modalWidth]="800">
      <span class="vl-modal-dialog-header">{{ 'onthejob::approved' | i18nkey }}</span>
      <div class="vl-modal-dialog-body">
        @if (registrations.value(); as list) {
          <vl-onthejob-registrations
            of="COURSE"
            [registrations]="list"
            (chosen)="gotoUser($event.userid)"
          />
        } @else if (registrations.error()) {
          <vl-failed-list [answer]="registrations" />
        } @else {
          <vl-spinner />
        }
      </div>
    </vl-modal-dialog>
  `,
  styles: `
    vl-spinner {
      margin: 24px auto;
    }
  `,
})
export class CourseRegistrationsComponent {
  /** The id of the user whom the manager wants to see. */
  readonly userOpened = output<number>();

  private readonly service = inject(OnTheJobWidgetService);
  private readonly dialog = viewChild.required(ModalDialogComponent);

  /**
   * Undefined until the dialog is first opened, so there is nothing to load before that. Closing
   * the dialog leaves the last query in place.
   */
  protected readonly query = signal<{ courseId: number; period: OnTheJobPeriod } | undefined>(
    undefined,
  );
  protected readonly registrations = reloadable(
    ({ courseId, period }) => this.service.getRegistrationsByCourseId(courseId, period),
    this.query,
  );

  open(courseId: number, period: OnTheJobPeriod): void {
    // A new object even for the same course and period, so the signal changes each time the dialog
    // is opened.
    this.query.set({ courseId, period });
    this.dialog().show();
  }

  protected gotoUser(userId: number): void {
    // Closed first, as emit calls the parent at once: whatever it shows next doesn't come up
    // beneath an open dialog.
    this.dialog().hide();
    this.userOpened.emit(userId);
  }
}
