/*
 * Searches users by four fields and keeps the one to show, who may also be set from outside by an
 * id. What is typed goes into one signal and is copied to a second on submit, on which the search
 * depends. The user given by id is loaded only as long as there has been no search; after that, a
 * change of the id has no effect.
 */
import { Component, inject, input, linkedSignal, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { TakesFocusDirective } from '@app/core/view/takes-focus.directive';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { FoundComponent } from '../found.component';
import type { OnTheJobUser } from '../on-the-job';
import { OnTheJobWidgetService } from '../on-the-job-widget.service';
import { UserRegistrationsComponent } from './user-registrations.component';

/**
 * Gives the query its type as well as the entries their first value.
 */
const NOTHING_TYPED = { username: '', firstname: '', lastname: '', email: '' };

/** Finds users, and shows what one of them does. */
@Component({
  selector: 'vl-widget-onthejob-users',
  imports: [
    FailedListComponent,
    FormField,
    FoundComponent,
    I18nKeyPipe,
    MatFormField,
    MatInput,
    MatLabel,
    SpinnerComponent,
    TakesFocusDirective,
    UserRegistrationsComponent,
  ],
  templateUrl: './on-the-job-users.component.html',
  styleUrl: './on-the-job-users.component.scss',
})
export class OnTheJobUsersComponent {
  /** Whom to show first. Nobody when it isn't above 0. */
  readonly selectedUserId = input.required<number>();

  private readonly service = inject(OnTheJobWidgetService);

  private readonly entries = signal(NOTHING_TYPED);
  protected readonly fields = form(this.entries);
  /**
   * Undefined until the first search. Selected looks at this, too, to tell whether the given id
   * still counts.
   */
  private readonly query = signal<typeof NOTHING_TYPED | undefined>(undefined);
  protected readonly users = reloadable((query) => this.service.getUsers(query), this.query);

  /** Whoever searches before the first user is there wants another one. */
  protected readonly selected = reloadable(
    (id) => this.service.getUser(id),
    () => (this.selectedUserId() > 0 && !this.query() ? this.selectedUserId() : undefined),
  );
  /**
   * Follows the user loaded by id, yet can be set by hand. What was set holds until selected has a
   * new value.
   */
  protected readonly user = linkedSignal<OnTheJobUser | undefined>(() => this.selected.value());
  /** The one from whom the manager has come back. */
  protected readonly left = signal<OnTheJobUser | undefined>(undefined);

  protected onUserSearch(): void {
    // Closes whoever is open, even somebody who didn't come from selected.
    this.user.set(undefined);
    // A copy, so the same entries can be searched for again and still change the signal.
    this.query.set({ ...this.entries() });
  }
}
