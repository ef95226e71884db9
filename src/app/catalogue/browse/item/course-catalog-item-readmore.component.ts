/*
 * Runs the page of a single catalogue item. The class id from the route goes out as a request, the
 * item arrives in the store, and the signals derive from it which buttons are offered and what
 * they say. Adding and removing wait for a confirmation before they dispatch, and the page then
 * follows whatever the store holds. The picture alone is worked out from the route parameters.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { billboardImageOf } from '@app/activities/data';
import { ReadmoreHeadComponent, TextPlaceholderComponent } from '@app/activities/readmore';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { VlConfirmDialogIconType } from '@app/ui/kit/confirm-dialog-data';
import { ConfirmDialogV2Service } from '@app/ui/kit/confirm-dialog-v2.service';
import { Store } from '@ngrx/store';
import * as data from '../../data';
import {
  addCatalogueActivity,
  getCatalogActivity,
  getShowIfMandatory,
  navigateToCatalogueActivity,
  removeCatalogueActivity,
} from '../../data/browsing/catalogue.actions';

/**
 * What the catalogue offers: people add it at once, or ask for it where somebody has to agree. Then
 * they find here how it stands with their wish, and the way to what it has brought.
 */
@Component({
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    EnterLeaveAnimation,
    FailedListComponent,
    I18nKeyV2Pipe,
    ReadmoreHeadComponent,
    SafePipe,
    TextPlaceholderComponent,
  ],
  templateUrl: './course-catalog-item-readmore.component.html',
  styleUrl: './course-catalog-item-readmore.component.scss',
})
export class CourseCatalogItemReadmoreComponent {
  protected readonly store = inject(Store);
  private readonly questions = inject(ConfirmDialogV2Service);
  private readonly params$ = inject(ActivatedRoute).params;
  /**
   * `requireSync` works because the router's params give their current value at once on
   * subscription; the signal therefore has a value from the start.
   */
  private readonly params = toSignal(this.params$, { requireSync: true });

  protected readonly item = this.store.selectSignal(data.selectCatalogueActivity);
  /** It needn't wait for the item. */
  protected readonly imageUrl = computed(() => billboardImageOf(this.params()));
  protected readonly failure = this.store.selectSignal(data.selectCatalogueActivityFailure);
  /**
   * Derived from item and failure instead of the loading status, so fetching an item again while
   * the old one is still there doesn't count as loading.
   */
  protected readonly isLoading = computed(() => !this.item() && !this.failure());
  protected readonly isChanging = this.store.selectSignal(data.selectCatalogueActivityIsChanging);
  protected readonly showIfMandatory = this.store.selectSignal(data.selectShowIfMandatory);
  protected readonly showAddButton = this.store.selectSignal(
    data.selectShowAddCatalogueActivityButton,
  );
  protected readonly showRemoveButton = this.store.selectSignal(
    data.selectShowRemoveCatalogueActivityButton,
  );
  protected readonly showNavigateButton = this.store.selectSignal(
    data.selectShowNavigateToActivityButton,
  );
  protected readonly addButtonIsDisabled = this.store.selectSignal(
    data.selectAddCatalogueActivityButtonDisabled,
  );
  private readonly canSendRequest = this.store.selectSignal(data.selectCanSendCatalogueRequest);

  /** Without an activity behind it, there is nothing to add or to give back. */
  protected readonly bringsSomething = computed(() => {
    // The empty object stands in until the item has come. Both ids have to be truthy, so an id of
    // 0 counts as no activity.
    const { wrappedClassid, wrappedInstanceid } = this.item() ?? {};
    return !!wrappedClassid && !!wrappedInstanceid;
  });
  /** The same button tells how it stands with a wish. */
  protected readonly addButtonText = computed(() => {
    // Disabled means that `approved` is something other than 'UNDEFINED', so the state itself
    // becomes part of the key: 'PENDING' gives `catalogue::PENDING`.
    if (this.addButtonIsDisabled()) return `catalogue::${this.item()?.approved}`;
    return this.canSendRequest() ? 'catalogue::send_request' : 'catalogue::add_activity';
  });

  /**
   * Subscribing dispatches for the present params at once and again on each change, with the id
   * turned from text into a number. `takeUntilDestroyed` without an argument needs the injection
   * context, so the subscription has to be set up here.
   */
  constructor() {
    // The page stays when the address leads on to another item.
    this.params$
      .pipe(takeUntilDestroyed())
      .subscribe(({ classid }) =>
        this.store.dispatch(getCatalogActivity({ classid: Number(classid) })),
      );
    this.store.dispatch(getShowIfMandatory());
  }

  protected async onAddCatalogueActivity(): Promise<void> {
    // Read before the dialog opens, so that the action concerns the item the user was asked about,
    // even if another one has arrived meanwhile. The `!` relies on the button being offered only
    // for a loaded item.
    const { classid } = this.item()!;
    const isSure = await this.questions.confirm({
      icon: VlConfirmDialogIconType.INFO,
      description: 'catalogue::add_activity_description',
    });
    if (isSure) this.store.dispatch(addCatalogueActivity({ classid }));
  }

  protected async onRemoveCatalogueActivity(): Promise<void> {
    // As with adding, the id is fixed before the wait for an answer; a refusal dispatches nothing.
    const { classid } = this.item()!;
    const isSure = await this.questions.confirm({
      description: 'catalogue::remove_activity_description',
    });
    if (isSure) this.store.dispatch(removeCatalogueActivity({ classid }));
  }

  /**
   * Carries no id, as the effect opens the activity wrapped by the item that is in the store.
   */
  protected onNavigateToActivity(): void {
    this.store.dispatch(navigateToCatalogueActivity());
  }
}
