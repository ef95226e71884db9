/*
 * Loads the activities of one user and narrows them by title, status and expiry. The choice about
 * expiry goes to the server, so changing it loads the list anew, whereas title and status are
 * applied here to the list already loaded. The filter is a two-way model shared with the parent,
 * and each change is written back to it as a new object. The states to choose from come from the
 * loaded list, not from the filtered one, so choosing one doesn't remove the others.
 */
import {
  Component,
  computed,
  type ElementRef,
  inject,
  input,
  model,
  output,
  viewChild,
} from '@angular/core';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import { MatMenu, MatMenuItem, MatMenuTrigger } from '@angular/material/menu';
import { StatusPipe } from '@app/activities/data';
import { reloadable } from '@app/core/requests/reloadable';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { TakesFocusDirective } from '@app/core/view/takes-focus.directive';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import type { ModeratorUser } from '../manager-overview';
import { ManagerOverviewService } from '../manager-overview.service';
import { StandingRowComponent } from '../standing-row.component';

export interface ActivityFilter {
  title: string;
  /** Empty for all. */
  status: string;
  /** Whether to show what has expired, too. */
  expired: boolean;
}

/** All activities of one user, of which the manager may choose some. */
@Component({
  selector: 'vl-user-activities',
  imports: [
    BitByBitPipe,
    CasingPolicyPipe,
    EmptyListComponent,
    FailedListComponent,
    I18nKeyPipe,
    MatFormField,
    MatInput,
    MatLabel,
    MatMenu,
    MatMenuItem,
    MatMenuTrigger,
    SafePipe,
    SpinnerComponent,
    StandingRowComponent,
    StatusPipe,
    TakesFocusDirective,
  ],
  templateUrl: './user-activities.component.html',
  styleUrls: ['../search-form.scss', './user-activities.component.scss'],
})
export class UserActivitiesComponent {
  private readonly service = inject(ManagerOverviewService);

  readonly user = input.required<ModeratorUser>();
  readonly filter = model.required<ActivityFilter>();
  readonly back = output();

  private readonly title = viewChild.required<ElementRef<HTMLInputElement>>('title');

  /**
   * A new title or status makes a new filter object, though user and expiry are the same. The
   * comparison lets the old value stand in that case, so that no request follows from it.
   */
  private readonly wanted = computed(
    () => ({ user: this.user(), expired: this.filter().expired }),
    { equal: (one, other) => one.user === other.user && one.expired === other.expired },
  );
  protected readonly activities = reloadable(
    ({ user, expired }) => this.service.getUserActivities(user.id, expired),
    this.wanted,
  );

  protected readonly states = computed(() => {
    const activities = this.activities.value() ?? [];
    // The Map keeps one pair for each status, in the order of first appearance and with the text
    // seen last. Activities with PASSED, FAILED and PASSED again give two pairs, PASSED first.
    return [...new Map(activities.map(({ status, statusText }) => [status, statusText]))];
  });
  /**
   * Undefined as long as there is no list, which differs from the empty list left when nothing
   * matches. An activity without a title counts as having an empty one, so it shows up only while
   * no title is searched for.
   */
  protected readonly filtered = computed(() => {
    const { title, status } = this.filter();
    return this.activities
      .value()
      ?.filter(
        (one) =>
          (one.title ?? '').toLowerCase().includes(title.toLowerCase()) &&
          (!status || one.status === status),
      );
  });

  /** Whatever the manager changes, the title counts as it stands in its field then. */
  protected change(part: Partial<ActivityFilter> = {}): void {
    const title = this.title().nativeElement.value;
    // The title comes last and so wins over one in part. Called without an argument, this takes
    // over the title alone.
    this.filter.update((filter) => ({ ...filter, ...part, title }));
  }
}
