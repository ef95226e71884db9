/*
 * Lists a folder's files and then its subfolders as sections, which can be folded if the store
 * allows it. Whether a section is open is not kept here: a press on its heading dispatches an
 * action, and the list follows the ids that the store then selects. Inner folders aren't unfolded
 * in place but reported to the parent, which has to pass in the next folder.
 */
import { AsyncPipe, NgTemplateOutlet } from '@angular/common';
import { Component, inject, input, output } from '@angular/core';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import {
  type FileCategory,
  selectFileSharingCanCollapseCategories,
  selectFileSharingExpandedCategories,
} from '@app/files/data';
import { Store } from '@ngrx/store';
import { toggleCategoryExpanded } from '@app/files/data/file-sharing.actions';
import { FileEntryComponent } from '../entry/file-entry.component';
import { FolderEntryComponent } from './folder-entry.component';

/** A folder as rows: its own files first, and then a section for each folder in it. */
@Component({
  selector: 'vl-file-list',
  imports: [
    AsyncPipe,
    BitByBitPipe,
    FileEntryComponent,
    FolderEntryComponent,
    I18nKeyV2Pipe,
    NgTemplateOutlet,
    SafePipe,
  ],
  template: `
    @for (file of folder().entries | bitByBit; track file.id) {
      <vl-filesharingv2-file-entry [file]="file" />
    }
    @for (section of folder().subCategories; track section.id) {
      @let isOpen = !canCollapse() || expanded().includes(section.id);
      <h2>
        @if (canCollapse()) {
          <button
            type="button"
            [attr.aria-expanded]="isOpen"
            (click)="collapseSubcategory(section.id)"
          >
            <ng-container [ngTemplateOutlet]="title" />
            <span
              class="fa {{ isOpen ? 'fa-angle-up' : 'fa-angle-down' }}"
              aria-hidden="true"
            ></span>
          </button>
        } @else {
          <ng-container [ngTemplateOutlet]="title" />
        }
        <ng-template #title><span [innerHTML]="section.title | safe: 'html'"></span></ng-template>
      </h2>
      @if (isOpen) {
        @for (inner of section.subCategories; track inner.id) {
          <vl-filesharingv2-folder-entry
            [title]="inner.title"
            [description]="inner.teaser"
            (click)="chooseFolder.emit(inner.id)"
          />
        }
        @for (file of section.entries | bitByBit; track file.id) {
          <vl-filesharingv2-file-entry [file]="file" />
        }
        @if (!section.subCategories.length && !section.entries.length) {
          <p>{{ 'filesharing::nothing_here' | i18nkeyv2 | async }}</p>
        }
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }

    h2 {
      margin: 28px 0 4px;

      &:first-child {
        margin-top: 0;
      }
    }

    h2 button {
      display: flex;
      gap: 10px;
      align-items: center;
      justify-content: space-between;
      width: 100%;
      padding: 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;
      user-select: none;
      cursor: pointer;

      &:focus-visible {
        outline: 2px solid var(--text-01);
        outline-offset: 4px;
      }
    }

    p {
      margin: 0;
      line-height: 76px;
    }
  `,
})
export class FileListComponent {
  private readonly store = inject(Store);

  /**
   * The message for an empty folder belongs to the sections, so it appears only in an open one. A
   * folder without files and subfolders leaves the list blank.
   */
  readonly folder = input.required<FileCategory>();
  /**
   * Carries the id of a folder inside a section. A press on a section's own heading folds it and
   * emits nothing.
   */
  readonly chooseFolder = output<number>();

  /**
   * When this is false, the headings are plain text and every section is open, whatever the
   * expanded ids say.
   */
  protected readonly canCollapse = this.store.selectSignal(selectFileSharingCanCollapseCategories);
  /**
   * The ids of the open sections. With [4] and the sections 4 and 9, a collapsible list opens 4
   * and leaves 9 closed; if it can't collapse, both are open. The content of a closed section
   * isn't rendered, so its rows are created anew on opening.
   */
  protected readonly expanded = this.store.selectSignal(selectFileSharingExpandedCategories);

  /**
   * Serves for opening as well as closing: it sends only the id and doesn't say which way to go.
   * Nothing changes in the list until the store's selection does.
   */
  protected collapseSubcategory(categoryId: number): void {
    this.store.dispatch(toggleCategoryExpanded({ categoryId }));
  }
}
