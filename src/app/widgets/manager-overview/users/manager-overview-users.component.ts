/*
 * Searches users by four fields and keeps track of the one whose activities are open. What is
 * typed lives in a form over one signal; submitting copies it to a second signal, and the request
 * depends on that copy, so typing alone asks nothing of the server. The filter for activities is
 * held here rather than with a user, so it outlasts the change from one user to the next.
 */
import { Component, inject, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { TakesFocusDirective } from '@app/core/view/takes-focus.directive';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { type ModeratorUser, propertyNames } from '../manager-overview';
import { ManagerOverviewService, type UserField } from '../manager-overview.service';
import { type ActivityFilter, UserActivitiesComponent } from './user-activities.component';

/** The server finds no more users than this. */
const LIMIT = 100;

/** Finds users, and shows what each of them has to do and has done. */
@Component({
  selector: 'vl-manageroverview-users',
  imports: [
    FailedListComponent,
    FormField,
    I18nKeyPipe,
    MatFormField,
    MatInput,
    MatLabel,
    SpinnerComponent,
    TakesFocusDirective,
    UserActivitiesComponent,
  ],
  templateUrl: './manager-overview-users.component.html',
  styleUrl: '../search-form.scss',
})
export class ManagerOverviewUsersComponent {
  private readonly service = inject(ManagerOverviewService);

  /**
   * A template can read members of its class, but not a constant of the module.
   */
  protected readonly limit = LIMIT;
  /**
   * Each name is also a key of the query below, so a field added here needs its entry there.
   */
  protected readonly fields: { name: UserField; text: string }[] = [
    { name: 'username', text: 'core::username' },
    { name: 'firstname', text: 'core::firstName' },
    { name: 'lastname', text: 'core::lastName' },
    { name: 'email', text: 'core::email' },
  ];
  private readonly query = signal({ username: '', firstname: '', lastname: '', email: '' });
  protected readonly search = form(this.query);

  /**
   * Undefined until the first search has been submitted.
   */
  private readonly searched = signal<Record<UserField, string> | undefined>(undefined);
  /**
   * The properties are asked for by the ids of the users found, so the second request has to wait
   * for the first. If either fails, the search fails as a whole, and there are no users without
   * their properties.
   */
  protected readonly found = reloadable(async (query) => {
    const users = await this.service.getUsers(query);
    const properties = await this.service.getUserProperties(users.map(({ id }) => id));
    return { users, properties, propertyNames: propertyNames(properties) };
  }, this.searched);

  /** The one whose activities are open. The filter is the same for all. */
  protected readonly user = signal<ModeratorUser | undefined>(undefined);
  /** The one from whom the manager has come back. */
  protected readonly left = signal<ModeratorUser | undefined>(undefined);
  protected readonly filter = signal<ActivityFilter>({ title: '', status: '', expired: false });

  protected onUserSearch(): void {
    this.user.set(undefined);
    // The copy is a new object, so the signal changes even when the same words are searched for
    // again.
    this.searched.set({ ...this.query() });
  }
}
