/*
 * Asks the server for tags, folders and files, completes the answers, and opens a file in the way
 * that suits it. Folder requests share getFolder and toFolder, so folders inside folders get their
 * lists too, even where the answer left them out. doOpenFile ends in the updateTracking action,
 * whose effect comes back to updateTracking$ here. It doesn't call isAgreedTo, so whoever opens a
 * file has to await that answer first.
 */
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { HelperService } from '@app/core/files/helper.service';
import { WindowOpenHelperService } from '@app/core/files/window-open-helper.service';
import { listOf, neededRecordOf, recordOf, withNumbers } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { Platform } from '@app/core/server/platform';
import { setLaunchedViaFrontendV2 } from '@app/core/session/front-end-env.actions';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { Store } from '@ngrx/store';
import { map, type Observable } from 'rxjs';
import type { FileCategory, FileEntry, FileSharingTag } from './file-sharing';
import { updateTracking } from './file-sharing.actions';

/** Many people open files as they do on their desktop. The second press has until then, in milliseconds. */
const DOUBLE_CLICK = 500;

/** The requests behind the shared files of front end 2, and the way to open one. */
@Service()
export class FileSharingV2Mk2Service {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly helper = inject(HelperService);
  private readonly platform = inject(Platform);
  private readonly router = inject(Router);
  private readonly store = inject(Store);
  private readonly questions = inject(ConfirmDialogService);
  private readonly notice = inject(FailureNotice);
  private readonly openWindow = inject(WindowOpenHelperService).windowOpenMethodHelper();

  /**
   * The id that doOpenFile has taken last, until a timer clears it. Another file isn't held up by
   * it.
   */
  private justOpened?: number;

  getCategoriesTags$(): Observable<FileSharingTag[]> {
    return this.platform
      .get<FileSharingTag[] | null>('/filesharing/v2/categories/tags')
      .pipe(map((tags) => listOf(tags).map((tag) => withNumbers(tag, 'id'))));
  }

  /** What carries the tag, in the form of a folder. */
  getCategoriesByTagId$(tagId: number): Observable<FileCategory | undefined> {
    // A tag takes the same way as a real folder, so a missing answer comes out as undefined here
    // too.
    return this.getFolder(`/filesharing/v2/categories/${tagId}/deep`);
  }

  getFile$(fileId: number): Observable<FileEntry> {
    return this.platform
      .get<FileEntry | null>(`/filesharing/file/${fileId}`)
      .pipe(map(neededRecordOf));
  }

  /** Nothing when there is no such folder, or no longer. */
  getCategoryDeep$(folderId: number | string): Observable<FileCategory | undefined> {
    return this.getFolder(`/filesharing/v2/category/${folderId}/deep`);
  }

  getCategories$(folderIds: number[]): Observable<FileCategory[]> {
    // The parameter is repeated for each folder: [3, 7] becomes "ids=3&ids=7".
    const ids = folderIds.map((id) => `ids=${id}`).join('&');
    return this.platform
      .get<FileCategory[] | null>(`/filesharing/v2/fullcategory?${ids}`)
      .pipe(map((folders) => listOf(folders).map(toFolder)));
  }

  updateTracking$(fileId: number): Observable<unknown> {
    // The answer is read as text and its contents don't matter: the effect that calls this
    // replaces them with true.
    return this.platform.getText(`/filesharing/v2/updatetracking/${fileId}`);
  }

  /** Some files are only for those who agree to something. They are asked until they have got it. */
  async isAgreedTo({ acknowledge, downloaded }: FileEntry): Promise<boolean> {
    // Asks only while both hold: the file needs agreement and hasn't been downloaded yet. The
    // reducer sets downloaded after tracking, so a file taken afresh from the store passes here
    // the next time.
    if (!acknowledge || downloaded) return true;
    const answer = await this.questions.confirm(
      { text: 'filesharing::id_like_to_download', okText: 'filesharing::download' },
      { width: '500px' },
    );
    // Only a plain true is agreement. Any other result of the dialog counts as a refusal.
    return answer === true;
  }

  /** Links leave the app, PDF files open in its readers, and everything else is downloaded. */
  doOpenFile(file: FileEntry): void {
    const { id, title, type, url, reader, extension } = file;
    // A second press on the same file ends here, before it could open a second window or dispatch
    // the tracking twice. Ids are compared, so another object for the same file is caught as well.
    if (id === this.justOpened) return;
    this.justOpened = id;
    // Without the timer, the same file couldn't be opened again until another one had been.
    setTimeout(() => (this.justOpened = undefined), DOUBLE_CLICK);

    // The address is needed as well as the type: a "FILE" with an empty url goes on to the reader
    // or the download. With an address, even a PDF file leaves the app.
    if ((type === 'FILE' || type === 'URL') && url) {
      if (!this.openWindow(url, '_system')) {
        // The return keeps a link that couldn't be opened from being tracked as opened.
        void this.notice.tell();
        return;
      }
    } else if (reader === 'PDF' && extension === 'pdf') {
      this.readPdf(file);
    } else {
      const address = `${this.coreWebServices.cwsUrlPrefix}/filesharing/servlets/downloadfile?id=${id}`;
      void this.helper.openFile(address, extension, title);
    }
    // Reader and download are not waited for: the tracking goes out as soon as they have been
    // started.
    this.store.dispatch(updateTracking({ fileId: id }));
  }

  private readPdf({ id, instanceid }: FileEntry): void {
    this.store.dispatch(setLaunchedViaFrontendV2());
    if (this.device.deviceIsPhone() || this.device.deviceIsTablet()) {
      this.events.broadcast('adjustLayoutForPdfViewerStartedNotification', { paddingTop: 0 });
      this.events.broadcast('pdfStartedLoading');
      // The way back has slashes of its own and has to fit into one segment of the route. File 5
      // without an instance gives "filesharing%2Fpreview%2F5%2F-1".
      const wayBack = encodeURIComponent(`filesharing/preview/${id}/${instanceid ?? -1}`);
      void this.router.navigate(['viewpdfbyfileid', id, wayBack]);
    } else {
      void this.router.navigate(['viewdesktoppdfbyfileid', id, 'filesharing'], {
        queryParams: { preview: true, classid: id, instanceid: instanceid || -1 },
      });
    }
  }

  private getFolder(path: string): Observable<FileCategory | undefined> {
    return this.platform.get<FileCategory | null>(path).pipe(
      map((answer) => {
        // A missing folder stays undefined instead of becoming an empty one. The effects make null
        // of it, which the selectors tell apart from a folder that is still on its way.
        const folder = recordOf(answer);
        return folder && toFolder(folder);
      }),
    );
  }
}

/** A folder as the server has answered it, with all of its lists. */
const toFolder = (folder: FileCategory): FileCategory => ({
  ...withNumbers(folder, 'id'),
  entries: listOf(folder.entries).map((file) => withNumbers(file, 'id', 'instanceid')),
  subCategories: listOf(folder.subCategories).map(toFolder),
});
