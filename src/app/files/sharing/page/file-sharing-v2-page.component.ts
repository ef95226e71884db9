/*
 * Keeps the shared files page in step with its address. The folder and tag in the address come in
 * as inputs, an effect turns each change of them into store actions, and what the page shows comes
 * back through selectors. Clicks on a folder or a tag therefore only navigate and leave the
 * loading to that effect. The layout is the exception: choosing one goes straight to the store.
 */
import { AsyncPipe } from '@angular/common';
import {
  Component,
  computed,
  effect,
  inject,
  input,
  numberAttribute,
  untracked,
} from '@angular/core';
import { Router } from '@angular/router';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { type FileSharingLayout, NO_TAG, ROOT_FOLDER } from '@app/files/data';
import { BillboardComponent } from '@app/ui/billboard/billboard.component';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { Store } from '@ngrx/store';
import * as actions from '@app/files/data/file-sharing.actions';
import * as selectors from '@app/files/data';
import { FileGridComponent } from './file-grid.component';
import { FileListComponent } from './file-list.component';
import { TagsContainerComponent } from './tags-container.component';

/** The files that the company shares: those of a folder, or those with a tag. */
@Component({
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    BillboardComponent,
    EmptyListComponent,
    EnterLeaveAnimation,
    FailedListComponent,
    FileGridComponent,
    FileListComponent,
    I18nKeyV2Pipe,
    PlaceholderItemComponent,
    PlainTextPipe,
    TagsContainerComponent,
  ],
  templateUrl: './file-sharing-v2-page.component.html',
  styleUrl: './file-sharing-v2-page.component.scss',
})
export class FileSharingV2PageComponent {
  /**
   * An address part arrives as text, or not at all. Whatever isn't a number, such as "abc" or
   * undefined, becomes the uppermost folder, so the effect below has a number to load.
   */
  readonly categoryid = input(ROOT_FOLDER, {
    transform: (id: unknown) => numberAttribute(id, ROOT_FOLDER),
  });
  readonly tagid = input(NO_TAG, { transform: (id: unknown) => numberAttribute(id, NO_TAG) });

  private readonly store = inject(Store);
  private readonly router = inject(Router);

  protected readonly noTag = NO_TAG;
  /**
   * Thanks to "as const" each layout keeps its literal type, which onViewSelect needs; as plain
   * strings they wouldn't fit FileSharingLayout.
   */
  protected readonly layouts = [
    { layout: 'GRID', icon: 'grid_view', name: 'filesharing::grid' },
    { layout: 'LIST', icon: 'view_list', name: 'filesharing::list' },
  ] as const;

  protected readonly folder = this.store.selectSignal(
    selectors.selectFileSharingCategoryForDisplay,
  );
  protected readonly isLoading = this.store.selectSignal(
    selectors.selectFileSharingCategoryLoading,
  );
  protected readonly title = this.store.selectSignal(selectors.selectFileSharingTitle);
  protected readonly failures = this.store.selectSignal(selectors.selectFileSharingFailures);
  protected readonly layout = this.store.selectSignal(selectors.selectFileSharingLayout);
  protected readonly tags = this.store.selectSignal(selectors.selectFileSharingTags);
  protected readonly hasTags = this.store.selectSignal(selectors.selectFileSharingHasTags);
  protected readonly tagsLoading = this.store.selectSignal(selectors.selectFileSharingTagsLoading);
  protected readonly selectedTagId = this.store.selectSignal(
    selectors.selectFileSharingSelectedTagId,
  );
  private readonly entries = this.store.selectSignal(selectors.selectFileSharingEntries);
  private readonly subCategories = this.store.selectSignal(
    selectors.selectFileSharingSubCategoriesForDisplay,
  );
  /**
   * Lists that are still undefined count as empty too, so this alone doesn't tell an empty folder
   * from one that has yet to load; isLoading and failures are there for that.
   */
  protected readonly isEmpty = computed(
    () => !this.entries()?.length && !this.subCategories()?.length,
  );
  /** The uppermost folder is called like the page. */
  protected readonly hasOwnTitle = computed(
    () => (this.folder()?.id ?? 0) > 0 || this.selectedTagId() > 0,
  );

  constructor() {
    // The page stays when the address leads on to another folder or tag.
    effect(() => {
      // Both inputs are read out here, before untracked, because that makes the effect run again
      // when either changes.
      const selectedTagId = this.tagid();
      const categoryId = this.categoryid();
      // Dispatching may run code that reads other signals. Untracked keeps those from becoming
      // triggers of this effect, which could otherwise load again and again.
      untracked(() => {
        this.store.dispatch(actions.setSelectedTagId({ selectedTagId }));
        this.store.dispatch(actions.getCategory({ categoryId }));
        this.store.dispatch(actions.getTags());
        this.store.dispatch(actions.getCanCollapseCategories());
      });
    });
  }

  protected onViewSelect(layout: FileSharingLayout): void {
    this.store.dispatch(actions.setLayout({ layout }));
  }

  protected onTagSelectionChanged(tagId: number = NO_TAG): void {
    // Tag 7 leads to v2/filesharing/tag/7, while no tag leads to v2/filesharing, the uppermost
    // folder.
    void this.router.navigate(['v2', 'filesharing', ...(tagId === NO_TAG ? [] : ['tag', tagId])]);
  }

  protected onSubCategoryClicked(id: number): void {
    void this.router.navigate(['v2', 'filesharing', id]);
  }

  protected tryAgain(): void {
    // Each failure carries the action that repeats its own load, so what has already arrived isn't
    // asked for again.
    for (const { load } of this.failures()) this.store.dispatch(load);
  }
}
