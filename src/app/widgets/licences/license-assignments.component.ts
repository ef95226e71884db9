/*
 * Shows who holds the licences of the one purchase named in the route, and takes them back one at
 * a time. The id goes from the router state in the store through a signal into the loader, which
 * asks the service for the rows. A removal starts with a dialog and ends in a post by the service,
 * and the callback handed to licenseQuestions loads the rows again. The hardware back button is
 * tied to the same step back that the template can use.
 */
import { Component, DestroyRef, inject } from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { AndroidHardwareButtonService } from '@app/core/navigation/android-hardware-button.service';
import { selectRouteParam } from '@app/core/navigation/router.selectors';
import { injectStepBack } from '@app/core/navigation/step-back';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { Store } from '@ngrx/store';
import type { LicenseAssignment } from './course-license';
import { licenseQuestions } from './dialogs/license-question';
import { RemoveLicenseDialogComponent } from './dialogs/remove-license-dialog.component';
import { LicenseManagerService } from './license-manager.service';

/** Who has the licences of one purchase. Each can be taken back. */
@Component({
  selector: 'vl-widget-licensemanager-assigment',
  imports: [
    CasingPolicyPipe,
    EmptyListComponent,
    FailedListComponent,
    I18nKeyPipe,
    MatIconButton,
    SpinnerComponent,
  ],
  templateUrl: './license-assignments.component.html',
  styleUrl: './license-assignments.component.scss',
})
export class LicenseAssignmentsComponent {
  private readonly service = inject(LicenseManagerService);
  protected readonly goBack = injectStepBack();

  private readonly licenseid = inject(Store).selectSignal(selectRouteParam('licenseid'));
  /**
   * The route parameter is turned into a number before it goes into the address: '12' becomes 12
   * and asks for 'assignments/12'.
   */
  protected readonly assignments = reloadable(
    (id) => this.service.getAssignmentsByLicense(Number(id)),
    this.licenseid,
  );
  private readonly ask = licenseQuestions(() => this.assignments.reload());

  constructor() {
    // The registration hands back the function that undoes it. Without releasing it on destroy,
    // the back button would keep calling into a page that is gone.
    const release = inject(AndroidHardwareButtonService).registerBackButtonCallback(this.goBack);
    inject(DestroyRef).onDestroy(release);
  }

  protected removeLicense(assignment: LicenseAssignment): void {
    // The id sent is that of the assignment, not of the user or the licence.
    this.ask(RemoveLicenseDialogComponent, assignment, () =>
      this.service.removeUserLicense(assignment.id),
    );
  }
}
