import { Component, inject, signal } from '@angular/core';
import { MessageRowComponent } from '@app/account/sign-in';
import { Log } from '@app/core/events/log';
import { SignOutService } from '@app/core/lifecycle/sign-out.service';
import { selectHasFrontEndV2 } from '@app/core/session/front-end-env.selectors';
import { failureOf } from '@app/core/server/failure';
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
    MessageRowComponent,
    SpinnerComponent,
  ],
  template: `
    @if (hasFrontEndV2()) {
      <vl-background />
    }
    @if (hasDeleteButton.value()) {
      <!-- Fetched before it is needed, for a silent server couldn't deliver it then. -->
      @let texts = { failed: 'core::error' | i18nkey, unsure: 'core::may_have_worked' | i18nkey };
      <div class="card">
        <h1>{{ 'core::deleteuserTitle' | i18nkey }}</h1>
        <p>{{ 'core::deleteuserBody' | i18nkey }}</p>
        <vl-message-row [text]="texts[outcome()!]" />
        <button
          type="button"
          id="confirmButton"
          class="btn btn-danger"
          [attr.aria-disabled]="isDeleting()"
          (click)="deleteUserConfirm()"
        >
          {{ 'core::deleteuserConfirm' | i18nkey }}
        </button>
        @if (isDeleting()) {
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
  private readonly log = inject(Log);
  private readonly service = inject(DeleteUserService);
  private readonly signOut = inject(SignOutService);

  protected readonly hasFrontEndV2 = inject(Store).selectSignal(selectHasFrontEndV2);
  protected readonly hasDeleteButton = reloadable(() => this.service.hasDeleteButton());
  protected readonly isDeleting = signal(false);
  protected readonly outcome = signal<'failed' | 'unsure' | undefined>(undefined);

  protected async deleteUserConfirm(): Promise<void> {
    if (this.isDeleting()) return;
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
    if (answer !== true) return;
    this.outcome.set(undefined);
    this.isDeleting.set(true);
    try {
      await this.service.deleteUser();
    } catch (error) {
      this.log.warn('deleteUser', error);
      this.outcome.set(failureOf(error) === 'lost' ? 'unsure' : 'failed');
      this.isDeleting.set(false);
      return;
    }
    alert('Your data has been deleted. You will now be logged out.');
    await this.signOut.signOutForGood();
  }
}
