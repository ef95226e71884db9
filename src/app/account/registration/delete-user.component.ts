import { Component, inject } from '@angular/core';
import { SignOutService } from '@app/core/lifecycle/sign-out.service';
import { selectHasFrontEndV2 } from '@app/core/session/front-end-env.selectors';
import { attempt } from '@app/core/requests/attempt';
import { reloadable } from '@app/core/requests/reloadable';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { BackgroundComponent } from '@app/ui/kit/background.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { Store } from '@ngrx/store';
import { DeleteUserService } from './delete-user.service';

/** Lets users delete their account, where the installation offers it. Elsewhere it stays empty. */
@Component({
  selector: 'vl-delete-user',
  imports: [
    BackgroundComponent,
    EnterLeaveAnimation,
    FailedListComponent,
    I18nKeyPipe,
    SpinnerComponent,
  ],
  template: `
    @if (hasFrontEndV2()) {
      <vl-background />
    }
    @if (hasDeleteButton.value()) {
      <div class="card">
        <h1>{{ 'core::deleteuserTitle' | i18nkey }}</h1>
        <p>{{ 'core::deleteuserBody' | i18nkey }}</p>
        <button
          type="button"
          id="confirmButton"
          class="btn btn-danger"
          [attr.aria-disabled]="deletion.isRunning()"
          (click)="deletion.isRunning() || deleteUserConfirm()"
        >
          {{ 'core::deleteuserConfirm' | i18nkey }}
        </button>
        @if (deletion.isRunning()) {
          <vl-spinner class="loginspinner" enterLeaveAnimation />
        }
      </div>
    } @else if (hasDeleteButton.error()) {
      <vl-failed-list [answer]="hasDeleteButton" />
    }
  `,
  host: { class: 'vl-delete-user' },
})
export class DeleteUserComponent {
  private readonly confirmDialog = inject(ConfirmDialogService);
  private readonly service = inject(DeleteUserService);
  private readonly signOut = inject(SignOutService);

  protected readonly hasFrontEndV2 = inject(Store).selectSignal(selectHasFrontEndV2);
  protected readonly hasDeleteButton = reloadable(() => this.service.hasDeleteButton());
  protected readonly deletion = attempt(async () => {
    await this.service.deleteUser();
    alert('Your data has been deleted. You will now be logged out.');
    await this.signOut.signOutForGood();
  });

  protected async deleteUserConfirm(): Promise<void> {
    const answer = await this.confirmDialog.confirm(
      {
        title: 'core::deleteuserTitle',
        text: 'core::deleteuserConfirmWarning',
        okText: 'core::deleteuserYes',
        okBtnClass: 'btn btn-danger',
        showNoBtn: true,
        showCancelBtn: false,
      },
      { width: '350px' },
    );
    if (answer === true) await this.deletion.run();
  }
}
