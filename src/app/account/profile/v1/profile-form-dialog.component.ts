/*
 * Wraps the profile form in a dialog with its own buttons for updating and cancelling. Draft,
 * progress and failure live in ProfileScreenService, so the dialog reads its signals and starts
 * the save. While that runs, the form is inert under a spinner. Cancel just closes the dialog and
 * leaves the draft as it is.
 */
import { Component, inject } from '@angular/core';
import {
  MatDialogActions,
  MatDialogClose,
  MatDialogContent,
  MatDialogRef,
} from '@angular/material/dialog';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { DialogTitleComponent } from '@app/shell/v1/dialog-title.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { ProfileFormComponent } from './profile-form.component';
import { ProfileScreenService } from './profile-screen.service';

/** The form of the profile on phones. It stays open until the server has taken the changes. */
@Component({
  imports: [
    DialogTitleComponent,
    EnterLeaveAnimation,
    I18nKeyPipe,
    MatDialogActions,
    MatDialogClose,
    MatDialogContent,
    ProfileFormComponent,
    SpinnerComponent,
  ],
  template: `
    <vl-dialog-title [title]="'profile::aboutMe' | i18nkey" />
    @if (state.working()) {
      <vl-spinner enterLeaveAnimation [name]="'profile::aboutMe' | i18nkey" />
    }
    <mat-dialog-content>
      <vl-profile-form [editorHeight]="175" [inert]="state.working()" />
    </mat-dialog-content>
    <!-- Always in view, however far the form is scrolled -->
    @if (state.failure() !== undefined) {
      <p role="alert">{{ state.failure() || ('core::error' | i18nkey) }}</p>
    }
    <mat-dialog-actions class="vl-buttons">
      <button
        type="button"
        class="btn btn-start"
        [attr.aria-disabled]="state.working()"
        (click)="updateProfile()"
      >
        {{ 'profile::update' | i18nkey }}
      </button>
      <button type="button" class="btn btn-default" mat-dialog-close>
        {{ 'profile::cancel' | i18nkey }}
      </button>
    </mat-dialog-actions>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      height: 100%;
      padding: env(safe-area-inset-top) env(safe-area-inset-right) env(safe-area-inset-bottom)
        env(safe-area-inset-left);
    }
    mat-dialog-content {
      flex: 1;
      max-height: none;
    }
    .btn {
      flex: 1;
    }
    vl-spinner {
      position: fixed;
      inset: 0;
      z-index: 1;
      margin: auto;
    }
    p {
      margin: 12px 24px 4px;
      color: var(--mat-sys-error);
      font-weight: bold;
    }
  `,
})
export class ProfileFormDialogComponent {
  protected readonly state = inject(ProfileScreenService);
  /**
   * Needed to close from code: `mat-dialog-close` on the update button would close before the
   * server had answered.
   */
  private readonly dialog = inject(MatDialogRef);

  /**
   * The service returns true when edit mode is off, which is so after a successful save or when
   * cancelEditing ran meanwhile. After a refusal edit mode is still on, so the dialog stays open
   * with the typed values. This relies on startEditing having been called before; without it even
   * a refused save would close the dialog.
   */
  protected async updateProfile(): Promise<void> {
    if (await this.state.updateProfile()) this.dialog.close();
  }
}
