import { AsyncPipe } from '@angular/common';
import { Component, DestroyRef, inject } from '@angular/core';
import { MatBottomSheet } from '@angular/material/bottom-sheet';
import { selectIsApp } from '@app/core/device/device.selectors';
import { failureOf } from '@app/core/server/failure';
import type { LoadFailure } from '@app/core/requests/loading.actions';
import { Sending } from '@app/core/requests/sending.service';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { askWherePictureComesFrom } from '@app/ui/device-image-upload/add-image-on-mobile-sheet.component';
import { DeviceImageUploadService } from '@app/ui/device-image-upload/device-image-upload.service';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { Store } from '@ngrx/store';
import { firstValueFrom, type ObservableInput } from 'rxjs';
import { FileEntryComponent } from '@app/files/sharing';
import * as actions from '../learning-space.actions';
import * as selectors from '../learning-space.selectors';
import { FilesService } from './files.service';

/** The folders of the space. Everybody may add pictures to them. */
@Component({
  selector: 'vl-learningspacev2-files',
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    BitByBitPipe,
    EmptyListComponent,
    FailedListComponent,
    FileEntryComponent,
    I18nKeyV2Pipe,
    PlaceholderItemComponent,
    PlainTextPipe,
  ],
  templateUrl: './learning-space-files.component.html',
  styleUrl: './learning-space-files.component.scss',
})
export class LearningSpaceFilesComponent {
  private readonly store = inject(Store);
  private readonly files = inject(FilesService);
  private readonly deviceImageUpload = inject(DeviceImageUploadService);
  private readonly bottomSheet = inject(MatBottomSheet);
  private readonly sending = inject(Sending);
  private readonly isApp = this.store.selectSignal(selectIsApp);
  private readonly openSpaceId = this.store.selectSignal(selectors.selectOpenSpaceId);

  protected readonly hasFolders = this.store.selectSignal(selectors.selectHasFileCategories);
  protected readonly folders = this.store.selectSignal(selectors.selectFilesByCategories);
  protected readonly isLoading = this.store.selectSignal(selectors.selectFilesLoading);
  protected readonly failure = this.store.selectSignal(selectors.selectFilesFailure);
  protected readonly highlightedId = this.store.selectSignal(selectors.selectHighlightFileWithId);
  protected readonly isUploading = this.store.selectSignal(selectors.selectIsUploading);

  constructor() {
    this.store.dispatch(actions.getFilesCategories());
    inject(DestroyRef).onDestroy(() => this.store.dispatch(actions.unhighlightFile()));
  }

  protected tryAgain({ load }: LoadFailure): void {
    this.store.dispatch(load);
  }

  protected onAddFileToCategory(folderId: number, fileChooser: HTMLInputElement): void {
    if (this.isApp()) {
      this.onAddFilesChangedOnMobile(folderId);
      return;
    }
    // Otherwise the same file couldn't be chosen twice.
    fileChooser.value = '';
    fileChooser.click();
  }

  protected onAddFilesChangedInBrowser(folderId: number, file: File | undefined): void {
    if (file) void this.upload(folderId, () => this.files.uploadFile(folderId, file));
  }

  private onAddFilesChangedOnMobile(folderId: number): void {
    askWherePictureComesFrom(this.bottomSheet).subscribe((method) => {
      if (!method) return;
      const address = this.files.uploadAddress(folderId);
      const picture = () => this.deviceImageUpload.newPictureOnMobile(method, address);
      void this.upload(folderId, picture);
    });
  }

  /** It goes on when the user leaves the tab, and tells nothing to another space. */
  private async upload(folderId: number, file: () => ObservableInput<unknown>): Promise<void> {
    const spaceId = this.openSpaceId();
    this.store.dispatch(actions.setIsUploading({ isUploading: true }));
    const mayHaveArrived = await firstValueFrom(this.sending.send(file)).then(
      () => true,
      (error: unknown) => {
        this.sending.tellFailure(error);
        return failureOf(error) === 'lost';
      },
    );
    if (this.openSpaceId() !== spaceId) return;
    this.store.dispatch(
      mayHaveArrived
        ? actions.getFilesCategoriesByParam({ fileCategoryIds: [folderId] })
        : actions.setIsUploading({ isUploading: false }),
    );
  }
}
