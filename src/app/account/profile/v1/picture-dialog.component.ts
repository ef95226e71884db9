/*
 * Lets the user pick an image file and hands it to ProfileScreenService for the upload. The choice
 * lives in the service's `chosenFiles`: the input writes it on a change and is filled from it. The
 * upload button closes the dialog without waiting for the server, so progress and failure are left
 * to the service's `loading` and `failure`.
 */
import { Component, inject } from '@angular/core';
import { MatDialogActions, MatDialogClose, MatDialogContent } from '@angular/material/dialog';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { DialogTitleComponent } from '@app/shell/v1/dialog-title.component';
import { ProfileScreenService } from './profile-screen.service';

/** Chooses a picture from the computer. The choice is still there when the dialog is opened again. */
@Component({
  imports: [DialogTitleComponent, I18nKeyPipe, MatDialogActions, MatDialogClose, MatDialogContent],
  template: `
    <vl-dialog-title [title]="'profile::picture' | i18nkey" />
    <mat-dialog-content>
      <label>
        {{ 'profile::selectPhoto' | i18nkey }}
        <input
          #chooser
          type="file"
          accept="image/*"
          [files]="state.chosenFiles()"
          (change)="state.chosenFiles.set(chooser.files)"
        />
      </label>
      <p>
        <i>{{ 'profile::selectPhotoDescription' | i18nkey }}</i>
      </p>
    </mat-dialog-content>
    <mat-dialog-actions class="vl-buttons">
      @let picture = state.chosenFiles()?.item(0);
      <button
        type="button"
        class="btn btn-start"
        mat-dialog-close
        [disabled]="!picture"
        (click)="picture && state.uploadPicture(picture)"
      >
        {{ 'profile::uploadPicture' | i18nkey }}
      </button>
      <button type="button" class="btn btn-default" mat-dialog-close>
        {{ 'profile::done' | i18nkey }}
      </button>
    </mat-dialog-actions>
  `,
  styles: `
    input {
      display: block;
      width: 100%;
      margin: 8px 0;
      font: inherit;
    }
  `,
})
export class PictureDialogComponent {
  /**
   * The service isn't provided automatically, so the dialog has to be opened with an injector that
   * has the screen's instance. Otherwise it can't be created.
   */
  protected readonly state = inject(ProfileScreenService);
}
