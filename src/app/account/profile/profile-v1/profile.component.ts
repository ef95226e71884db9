/*
 * Connects the profile screen's parts with its state, which lives in ProfileScreenService, and
 * with the ways out of it. Editing starts in that state on every device; on phones a full-screen
 * dialog opens on top and shares the state through the injector. When the dialog has closed, an
 * edit that is still going on is cancelled. The phone's back button and the screen's own both lead
 * to the front there, while elsewhere the latter goes back in the history.
 */
import { Location } from '@angular/common';
import { Component, DestroyRef, inject, Injector } from '@angular/core';
import { MatDialog } from '@angular/material/dialog';
import { MatProgressSpinner } from '@angular/material/progress-spinner';
import { Router } from '@angular/router';
import { AndroidHardwareButtonService } from '@app/core/services/android-hardware-button.service';
import { DeviceDiscoveryService } from '@app/core/services/device-discovery.service';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { ProfileDetailsComponent } from './profile-details.component';
import { ProfileFormDialogComponent } from './profile-form-dialog.component';
import { ProfileFormComponent } from './profile-form.component';
import { ProfileScreenService } from './profile-screen.service';
import { ProfileSidebarComponent } from './profile-sidebar.component';

/** The signed-in user's profile. On phones it is edited in a dialog, elsewhere in its place. */
@Component({
  selector: 'vl-profile',
  imports: [
    CasingPolicyPipe,
    EnterLeaveAnimation,
    I18nKeyPipe,
    MatProgressSpinner,
    ProfileDetailsComponent,
    ProfileFormComponent,
    ProfileSidebarComponent,
  ],
  providers: [ProfileScreenService],
  templateUrl: './profile.component.html',
  styleUrl: './profile.component.scss',
})
export class ProfileComponent {
  /**
   * Provided by this component, so each opening of the screen starts with a state of its own that
   * ends with it.
   */
  protected readonly state = inject(ProfileScreenService);
  protected readonly isPhone = inject(DeviceDiscoveryService).deviceIsPhone();
  private readonly dialog = inject(MatDialog);
  /**
   * Handed to the dialog, which is created outside this component and would otherwise not find the
   * ProfileScreenService provided here.
   */
  private readonly injector = inject(Injector);
  private readonly location = inject(Location);
  private readonly router = inject(Router);

  constructor() {
    // The registration outlives the component unless it is released, and the button would then
    // still lead to the front from other screens.
    const release = inject(AndroidHardwareButtonService).registerBackButtonCallback(() =>
      this.goToFront(),
    );
    inject(DestroyRef).onDestroy(release);
  }

  protected goBack(): void {
    if (this.isPhone) this.goToFront();
    else this.location.back();
  }

  protected editProfile(): void {
    // Comes before the check for phones, because both forms depend on it: the one in place and the
    // one in the dialog.
    this.state.startEditing();
    if (!this.isPhone) return;
    this.dialog
      .open(ProfileFormDialogComponent, {
        injector: this.injector,
        disableClose: true,
        width: '100vw',
        maxWidth: '100vw',
        height: '100%',
        // A field would bring up the keyboard before the user has seen the form.
        autoFocus: 'first-heading',
      })
      .afterClosed()
      .subscribe(() => {
        // This runs however the dialog was closed. If the edit mode has ended by then, there is
        // nothing to cancel; if it is still on, the screen beneath would be left in it.
        if (this.state.editmode()) this.state.cancelEditing();
      });
  }

  private goToFront(): void {
    void this.router.navigate(['frontinit']);
  }
}
