/*
 * Shows the folders of the open space from the store and uploads pictures into them. In the
 * browser a file chooser supplies the file, in the app the device does, and both ways meet in one
 * upload method. That method raises the uploading flag in the store, sends the file, and then
 * either has the folder loaded anew or lowers the flag itself. Because the flag and the folders
 * live in the store, an upload can outlast the component.
 */
import { AsyncPipe } from '@angular/common';
import { Component, DestroyRef, inject } from '@angular/core';
import { selectIsApp } from '@app/core/device/device.selectors';
import { failureOf } from '@app/core/server/failure';
import type { LoadFailure } from '@app/core/requests/loading.actions';
import { Sending } from '@app/core/requests/sending.service';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { DeviceImageUploadService } from '@app/ui/device-image-upload/device-image-upload.service';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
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
    // The mark goes with the view, so that it isn't still there on the next visit.
    inject(DestroyRef).onDestroy(() => this.store.dispatch(actions.unhighlightFile()));
  }

  /**
   * The failure carries the action that is to be repeated. After an upload whose folder couldn't
   * be loaded, that is the load of the folders, so the file isn't sent twice.
   */
  protected tryAgain({ load }: LoadFailure): void {
    this.store.dispatch(load);
  }

  protected onAddFileToCategory(folderId: number, fileChooser: HTMLInputElement): void {
    if (this.isApp()) {
      // The click doesn't wait for the picture. The hidden chooser of the browser isn't used in
      // the app.
      void this.onAddFilesChangedOnMobile(folderId);
      return;
    }
    // Otherwise the same file couldn't be chosen twice.
    fileChooser.value = '';
    fileChooser.click();
  }

  private async onAddFilesChangedOnMobile(folderId: number): Promise<void> {
    const picture = await this.deviceImageUpload.newPictureOnMobile();
    await this.onAddFilesChangedInBrowser(folderId, picture);
  }

  /** It goes on when the user leaves the tab, and tells nothing to another space. */
  protected async onAddFilesChangedInBrowser(
    folderId: number,
    file: File | undefined,
  ): Promise<void> {
    // Without a file the flag must not be raised, since nothing would lower it again.
    if (!file) return;
    // Kept from before the wait, to be compared with the space that is open afterwards.
    const spaceId = this.openSpaceId();
    // Raised before the sending starts, so that the button is also busy while the picture waits
    // for a network.
    this.store.dispatch(actions.setIsUploading({ isUploading: true }));
    const sending = this.sending.send(() => this.files.uploadFile(folderId, file));
    // Both outcomes become a boolean, so the code below runs after a failure too. A stream that
    // ends without a value counts as a failure here, as firstValueFrom rejects then.
    const mayHaveArrived = await firstValueFrom(sending).then(
      () => true,
      (error: unknown) => {
        this.sending.tellFailure(error);
        // A 'lost' upload may have reached the server all the same. Loading the folder anew shows
        // whether it did.
        return failureOf(error) === 'lost';
      },
    );
    // If the upload began in space 1 and space 2 is open now, the flag may belong to an upload in
    // space 2, so it is left alone.
    if (this.openSpaceId() !== spaceId) return;
    // After an upload to folder 5 only that folder is loaded again. The flag stays up until the
    // effect for that load lowers it, so the button is busy until the folder has been answered.
    // Without a load, it has to be lowered here.
    this.store.dispatch(
      mayHaveArrived
        ? actions.getFilesCategoriesByParam({ fileCategoryIds: [folderId] })
        : actions.setIsUploading({ isUploading: false }),
    );
  }
}
