import { Component, computed, DestroyRef, inject, Injector, signal } from '@angular/core';
import { MatDialog } from '@angular/material/dialog';
import { Router } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { AndroidHardwareButtonService } from '@app/core/navigation/android-hardware-button.service';
import { injectStepBack } from '@app/core/navigation/step-back';
import { KEEPS_TYPED } from '@app/core/view/keep-typed';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { ProfileDetailsComponent } from './profile-details.component';
import { ProfileFormDialogComponent } from './profile-form-dialog.component';
import { ProfileFormComponent } from './profile-form.component';
import { ProfileScreenService } from './profile-screen.service';
import { ProfileSidebarComponent } from './profile-sidebar.component';

/** Below this width, the columns of the profile stand one below the other. */
const ONE_COLUMN = '(max-width: 599.98px)';

/** The signed-in user's profile. It is edited in its place, or in a dialog where that's out of sight. */
@Component({
  selector: 'vl-profile',
  imports: [
    CasingPolicyPipe,
    EnterLeaveAnimation,
    FailedListComponent,
    I18nKeyPipe,
    ProfileDetailsComponent,
    ProfileFormComponent,
    ProfileSidebarComponent,
    SpinnerComponent,
  ],
  providers: [ProfileScreenService],
  templateUrl: './profile.component.html',
  styleUrl: './profile.component.scss',
})
export class ProfileComponent {
  protected readonly state = inject(ProfileScreenService);
  protected readonly isPhone = inject(DeviceDiscoveryService).deviceIsPhone();
  private readonly isInDialog = signal(false);
  protected readonly showsForm = computed(() => this.state.editmode() && !this.isInDialog());
  private readonly dialog = inject(MatDialog);
  private readonly injector = inject(Injector);
  private readonly router = inject(Router);
  private readonly stepBack = injectStepBack();

  constructor() {
    const release = inject(AndroidHardwareButtonService).registerBackButtonCallback(() =>
      this.goToFront(),
    );
    inject(DestroyRef).onDestroy(release);
  }

  protected goBack(): void {
    if (this.isPhone) this.goToFront();
    else this.stepBack();
  }

  protected editProfile(): void {
    this.isInDialog.set(this.isPhone || matchMedia(ONE_COLUMN).matches);
    this.state.startEditing();
    if (!this.isInDialog()) return;
    this.dialog
      .open(ProfileFormDialogComponent, {
        ...KEEPS_TYPED,
        injector: this.injector,
        width: '100vw',
        maxWidth: '100vw',
        height: '100%',
        // A field would bring up the keyboard before the user has seen the form.
        autoFocus: 'first-heading',
      })
      .afterClosed()
      .subscribe(() => {
        if (this.state.editmode()) this.state.cancelEditing();
      });
  }

  private goToFront(): void {
    void this.router.navigate(['frontinit']);
  }
}
