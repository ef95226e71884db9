import { Component, inject, Injector, input, output } from '@angular/core';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { MatDialog } from '@angular/material/dialog';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { askWherePictureComesFrom } from '@app/ui/device-image-upload/add-image-on-mobile-sheet.component';
import { PersonPictureComponent } from '@app/ui/person-picture.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import type { UserProfile } from '../profile';
import { ChangePasswordDialogComponent } from './change-password-dialog.component';
import { PictureDialogComponent } from './picture-dialog.component';
import { ProfileScreenService } from './profile-screen.service';

/** The picture, and everything that the user can do with the profile. */
@Component({
  selector: 'vl-profile-sidebar',
  imports: [
    CasingPolicyPipe,
    EnterLeaveAnimation,
    I18nKeyPipe,
    PersonPictureComponent,
    SpinnerComponent,
  ],
  templateUrl: './profile-sidebar.component.html',
  styleUrl: './profile-sidebar.component.scss',
})
export class ProfileSidebarComponent {
  readonly profile = input.required<UserProfile>();
  readonly isPhone = input.required<boolean>();
  /** Then the button that opens the form saves it. */
  readonly isBesideForm = input.required<boolean>();
  readonly edit = output();

  protected readonly state = inject(ProfileScreenService);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly dialog = inject(MatDialog);
  private readonly bottomSheet = inject(MatBottomSheet);
  private readonly injector = inject(Injector);

  protected changePicture(): void {
    if (this.state.loading()) return;
    if (!this.isPhone() && !this.device.deviceIsApp()) {
      this.dialog.open(PictureDialogComponent, {
        injector: this.injector,
        width: '420px',
        autoFocus: 'input',
      });
      return;
    }
    askWherePictureComesFrom(this.bottomSheet).subscribe((method) => {
      if (method) void this.state.takePicture(method);
    });
  }

  protected changePassword(): void {
    this.dialog.open(ChangePasswordDialogComponent, {
      disableClose: true,
      width: '420px',
      autoFocus: 'input',
    });
  }
}
