/*
 * Shows the registrations of one user and hands them to the editor dialog. The button in the
 * header opens the editor without a registration, for a new one, while choosing an entry passes
 * that entry on. List and editor share `registrations`, so a reload that the editor asks for after
 * saving also renews the list. A list that is there stays visible when it is outdated, with the
 * failure above it.
 */
import { Component, inject, input, output } from '@angular/core';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { TakesFocusDirective } from '@app/core/view/takes-focus.directive';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import type { OnTheJobUser } from '../on-the-job';
import { OnTheJobWidgetService } from '../on-the-job-widget.service';
import { RegistrationListComponent } from '../registration-list.component';
import { RegistrationEditorComponent } from './registration-editor.component';

/** All registrations of one user, which the manager may add to. */
@Component({
  selector: 'vl-onthejob-user',
  imports: [
    FailedListComponent,
    I18nKeyPipe,
    RegistrationEditorComponent,
    RegistrationListComponent,
    SpinnerComponent,
    TakesFocusDirective,
  ],
  template: `
    <header>
      <button type="button" class="back" vlTakesFocus (click)="back.emit()">
        <span class="material-icons" aria-hidden="true">chevron_left</span>
        {{ user().username }} {{ user().firstname }} {{ user().lastname }}
      </button>
      <button type="button" class="btn btn-start" (click)="editor.open()">
        {{ 'onthejob::add_course' | i18nkey }}
      </button>
    </header>
    @if (registrations.isOutdated()) {
      <vl-failed-list [answer]="registrations" />
    }
    @if (registrations.value(); as list) {
      <vl-onthejob-registrations of="USER" [registrations]="list" (chosen)="editor.open($event)" />
    } @else if (registrations.error()) {
      <vl-failed-list [answer]="registrations" />
    } @else {
      <vl-spinner />
    }
    <vl-onthejob-editor #editor [userId]="user().id" [registrations]="registrations" />
  `,
  styles: `
    @use '../../../dashboard/widget/row';

    header {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: 8px;
      margin-bottom: 8px;
    }

    .back {
      @include row.pressable;

      display: flex;
      align-items: center;
      min-width: 0;
      min-height: 44px;
      padding: 4px 12px 4px 0;
      font-weight: 600;
    }

    vl-spinner {
      margin: 24px auto;
    }
  `,
})
export class UserRegistrationsComponent {
  readonly user = input.required<OnTheJobUser>();
  /**
   * Only tells the parent that the manager wants to leave; this component doesn't close itself.
   */
  readonly back = output();

  private readonly service = inject(OnTheJobWidgetService);
  /**
   * The second function gives the id that the first one asks with, so the list follows the `user`
   * input. A user without registrations has an empty array, which still counts as a value in the
   * template: the list is shown then, not the spinner.
   */
  protected readonly registrations = reloadable(
    (id) => this.service.getUserRegistrations(id),
    () => this.user().id,
  );
}
