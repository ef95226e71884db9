/*
 * Keeps a list of activities and the set of those that are selected, and offers the choice as
 * `count` and `text`. `open` fetches the list if there is none to show, and `forget` drops it.
 * Both work through `listWanted`, and each change of it also empties the selection. Applying only
 * hides the dialog and emits; whoever listens reads the choice from here.
 */
import {
  Component,
  computed,
  inject,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { reloadable } from '@app/core/requests/reloadable';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ModalDialogComponent } from '@app/ui/modal-dialog.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { filterText, type StatisticsActivity } from './statistics';
import { StatisticsService } from './statistics.service';

/** Lets a manager choose the activities of which the statistics tell. */
@Component({
  selector: 'vl-activity-filter',
  imports: [
    BitByBitPipe,
    FailedListComponent,
    I18nKeyPipe,
    ModalDialogComponent,
    PlainTextPipe,
    SafePipe,
    SpinnerComponent,
  ],
  templateUrl: './activity-filter.component.html',
  styleUrl: './activity-filter.component.scss',
})
export class ActivityFilterComponent {
  private readonly service = inject(StatisticsService);
  readonly applied = output();

  /** Another one for each list that has to be fetched. */
  private readonly listWanted = signal<object | undefined>(undefined);
  protected readonly activities = reloadable(
    () => this.service.getAvailableActivities(),
    this.listWanted,
  );
  /**
   * The set holds the activity objects themselves, and `text` looks them up by identity. Objects
   * from an earlier list would match nothing in a new one, so the selection starts empty with each
   * list.
   */
  protected readonly selected = linkedSignal<object | undefined, ReadonlySet<StatisticsActivity>>({
    source: this.listWanted,
    computation: () => new Set(),
  });
  protected readonly dialog = viewChild.required(ModalDialogComponent);

  readonly count = computed(() => this.selected().size);
  /**
   * Filtering the list keeps its order, whatever the order of selecting.
   */
  readonly text = computed(() =>
    filterText((this.activities.value() ?? []).filter((one) => this.selected().has(one))),
  );

  open(): void {
    // An empty list is fetched again as well. One with entries is kept, and the selection with it.
    if (!this.activities.value()?.length) this.listWanted.set({});
    this.dialog().show();
  }

  /** The next result may cover other activities. */
  forget(): void {
    this.listWanted.set(undefined);
  }

  protected apply(): void {
    this.dialog().hide();
    this.applied.emit();
  }

  protected selectAll(isSelected: boolean): void {
    // Without a list, `new Set(undefined)` is simply empty.
    this.selected.set(new Set(isSelected ? this.activities.value() : []));
  }

  protected selectActivity(activity: StatisticsActivity): void {
    // Works on a copy, since a signal notices only another object. `delete` returns false for what
    // wasn't in the set: with A and B selected, choosing A leaves B, and choosing C adds it.
    const selected = new Set(this.selected());
    if (!selected.delete(activity)) selected.add(activity);
    this.selected.set(selected);
  }
}
