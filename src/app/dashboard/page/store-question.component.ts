/*
 * Lists the stores of the user's group in a dialog and sends the chosen one to the server. The
 * group comes in as dialog data, a press on a store sets the selection, and saving closes the
 * dialog with true. A failure keeps it open with a message, so the user can try again.
 */
import { Component, inject, signal } from '@angular/core';
import { MAT_DIALOG_DATA, MatDialogRef } from '@angular/material/dialog';
import { DialogLayoutComponent } from '@app/core/view/dialog-layout.component';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { DashboardService, type Store, type UserGroup } from './dashboard.service';
import { PrettyCompanyPipe } from './pretty-company.pipe';

/** Lets the user confirm a store, and closes with true once the server has it. */
@Component({
  selector: 'vl-store-question',
  imports: [DialogLayoutComponent, I18nKeyPipe, PrettyCompanyPipe],
  template: `
    <vl-dialog-layout
      [heading]="
        ('sovraneregistration::currentCompany' | i18nkey) + ' ' + (group.title | prettycompany)
      "
    >
      <p>{{ 'sovraneregistration::databaseMaintenance' | i18nkey }}</p>
      <p>{{ 'sovraneregistration::pleaseConfirm' | i18nkey }}</p>
      <ul>
        @for (store of group.children; track store.id) {
          <li>
            <button
              type="button"
              class="btn btn-outlined"
              [attr.aria-pressed]="store === selected()"
              (click)="selected.set(store)"
            >
              {{ store.title }}
            </button>
          </li>
        }
      </ul>
      @if (hasFailed()) {
        <p role="alert">{{ 'core::error' | i18nkey }}</p>
      }
      <button
        type="button"
        class="btn btn-start"
        [disabled]="!selected() || isSaving()"
        (click)="save()"
      >
        {{ 'sovraneregistration::selectStore' | i18nkey }}
      </button>
    </vl-dialog-layout>
  `,
  styles: `
    ul {
      display: grid;
      gap: 8px;
      padding: 0;
      list-style: none;
    }

    li .btn {
      width: 100%;

      &[aria-pressed='true'] {
        border-color: var(--mat-sys-primary);
        box-shadow: inset 0 0 0 1px var(--mat-sys-primary);
      }
    }
  `,
})
export class StoreQuestionComponent {
  private readonly service = inject(DashboardService);
  private readonly dialog = inject(MatDialogRef);
  /**
   * Whoever opens the dialog has to pass the group with its children as a list, since the template
   * loops over them.
   */
  protected readonly group = inject<UserGroup>(MAT_DIALOG_DATA);

  /**
   * Holds the very object from the group's children, because the template marks the pressed button
   * by identity.
   */
  protected readonly selected = signal<Store | undefined>(undefined);
  /**
   * Disables the save button while a request is on its way, so a second press can't send another.
   */
  protected readonly isSaving = signal(false);
  protected readonly hasFailed = signal(false);

  /**
   * Failures end here as a message and don't reach the caller. The old message goes first, so it
   * isn't shown during a retry.
   */
  protected async save(): Promise<void> {
    this.isSaving.set(true);
    this.hasFailed.set(false);
    try {
      // There is a selection by now, because the button is disabled without one.
      await this.service.selectUserGroup(this.selected()!.id);
      // The service that opened the dialog notes the question as answered only for a result like
      // this.
      this.dialog.close(true);
    } catch {
      this.hasFailed.set(true);
    } finally {
      this.isSaving.set(false);
    }
  }
}
