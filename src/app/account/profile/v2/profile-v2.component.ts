import { AsyncPipe } from '@angular/common';
import { Component, computed, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatCheckbox } from '@angular/material/checkbox';
import { MatDialog } from '@angular/material/dialog';
import { selectIsPhone, selectIsTablet } from '@app/core/device/device.selectors';
import { selectSkinId } from '@app/core/session/front-end-env.selectors';
import { attempt } from '@app/core/requests/attempt';
import { giveUp, type LoadFailure } from '@app/core/requests/loading.actions';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { BillboardComponent } from '@app/ui/billboard/billboard.component';
import { DeviceImageUploadService } from '@app/ui/device-image-upload/device-image-upload.service';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { CountryNamePipe } from '@app/ui/language-flag/country-name.pipe';
import { PersonPictureComponent } from '@app/ui/person-picture.component';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { firstValueFrom, take } from 'rxjs';
import { ProfileV2Service } from '../profile-v2.service';
import * as actions from '../profile.actions';
import * as selectors from '../profile.selectors';
import { ProfileChangePasswordDialogComponent } from './profile-change-password-dialog.component';
import { ProfileFormV2Component } from './profile-form-v2.component';
import { ProfilePropertyComponent } from './profile-property.component';

/** The signed-in user's profile in front end 2, for reading or for editing. */
@Component({
  selector: 'vl-profile-v2',
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    BillboardComponent,
    CountryNamePipe,
    EnterLeaveAnimation,
    FailedListComponent,
    I18nKeyV2Pipe,
    MatCheckbox,
    PersonPictureComponent,
    PlaceholderItemComponent,
    ProfileFormV2Component,
    ProfilePropertyComponent,
    SafePipe,
  ],
  templateUrl: './profile-v2.component.html',
  styleUrl: './profile-v2.component.scss',
})
export class ProfileV2Component {
  private readonly store = inject(Store);
  private readonly service = inject(ProfileV2Service);
  private readonly deviceImageUpload = inject(DeviceImageUploadService);
  private readonly dialog = inject(MatDialog);
  private readonly isPhone = this.store.selectSignal(selectIsPhone);
  private readonly isTablet = this.store.selectSignal(selectIsTablet);

  private readonly skinId = this.store.selectSignal(selectSkinId);
  protected readonly backgroundUrl = computed(() => {
    const folder = this.skinId() ? `${this.skinId()}/` : '';
    return `/public/gfx/${folder}background.png`;
  });

  protected readonly profile = this.store.selectSignal(selectors.selectProfile);
  protected readonly profilepic = this.store.selectSignal(selectors.selectProfilePicture);
  protected readonly isEditing = this.store.selectSignal(selectors.selectIsEditing);
  private readonly isChanging = this.store.selectSignal(selectors.selectIsUpdating);
  protected readonly isUpdating = computed(() => this.isChanging() || this.upload.isRunning());
  protected readonly loadFailure = this.store.selectSignal(selectors.selectLoadFailure);
  protected readonly hideAboutMe = this.store.selectSignal(selectors.selectHideAboutMe);
  protected readonly hideUploadImage = this.store.selectSignal(selectors.selectHideUploadImage);
  protected readonly showDisableNotifications = this.store.selectSignal(
    selectors.selectShowDisableNotifications,
  );

  /** Always the same one, by which it can be given up. */
  private readonly save = actions.saveProfile();
  private readonly upload = attempt(
    async (picture: File) => {
      await firstValueFrom(this.service.uploadProfileImage$(picture));
      this.store.dispatch(actions.getProfilePic());
    },
    () => this.store.dispatch(actions.getProfilePic()),
  );

  constructor() {
    // What else to ask for depends on the profile.
    inject(Actions)
      .pipe(ofType(actions.getProfileSuccess), take(1), takeUntilDestroyed())
      .subscribe(() => {
        this.store.dispatch(actions.getLanguages());
        this.store.dispatch(actions.getCountries());
        this.store.dispatch(actions.getHideAboutMe());
        this.store.dispatch(actions.getShowDisableNotifications());
        this.store.dispatch(actions.getUserCanEditEmail());
        this.store.dispatch(actions.getHideUploadImage());
        this.store.dispatch(actions.getChangePasswordEnabled());
      });
    this.store.dispatch(actions.getProfile());
    // Whoever leaves has been told that what they have typed will be lost.
    inject(DestroyRef).onDestroy(() => {
      this.store.dispatch(giveUp({ load: this.save }));
      this.store.dispatch(actions.setIsEditing({ isEditing: false }));
    });
  }

  protected tryAgain({ load }: LoadFailure): void {
    this.store.dispatch(load);
  }

  protected goToPortfolio(): void {
    this.store.dispatch(actions.goToPortfolio());
  }

  protected onEditProfile(panel: HTMLElement): void {
    this.store.dispatch(actions.setIsEditing({ isEditing: true }));
    // The button stands below the last detail, but the form begins with the picture.
    window.scrollTo({ top: 0 });
    panel.focus({ preventScroll: true });
  }

  /** The form stays until the server has taken the changes. */
  protected onUpdateProfile(): void {
    this.store.dispatch(actions.setIsUpdating({ isUpdating: true }));
    this.store.dispatch(this.save);
  }

  protected onRotateProfileImage(clockwise: boolean): void {
    if (this.isUpdating()) return;
    this.store.dispatch(actions.setIsUpdating({ isUpdating: true }));
    this.store.dispatch(actions.rotateProfileImage({ clockwise }));
  }

  protected onAddProfileImage(fileChooser: HTMLInputElement): void {
    if (this.isUpdating()) return;
    if (this.isPhone() || this.isTablet()) {
      void this.deviceImageUpload
        .newPictureOnMobile()
        .then((picture) => this.onAddProfileImageChangedDesktop(picture));
      return;
    }
    // Otherwise the same file couldn't be chosen twice.
    fileChooser.value = '';
    fileChooser.click();
  }

  protected onAddProfileImageChangedDesktop(picture: File | undefined): void {
    if (picture) void this.upload.run(picture);
  }

  protected onChangePassword(): void {
    this.dialog.open(ProfileChangePasswordDialogComponent, {
      disableClose: true,
      minWidth: '50vw',
      maxWidth: 'calc(100vw - 10px)',
      autoFocus: 'input',
      ariaLabelledBy: 'change-password-title',
    });
  }
}
