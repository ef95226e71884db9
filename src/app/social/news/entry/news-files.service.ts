/*
 * Decides from a file's type and reader, and from whether the phone offers a document viewer, how
 * the file is opened. Downloads are reported as read and handed to the helper. PDFs go to the
 * viewer plugin if there is one, else to a route of the app. Files of another type or reader end
 * in the log, without a word to the user. The loading signal is shared by successive calls and
 * lets just one document at a time be fetched for the phone.
 */
import { inject, Service, signal } from '@angular/core';
import { Router } from '@angular/router';
import { PhoneBridge } from '@app/core/bridge/phone-bridge';
import type { DocumentViewerPlugin } from '@app/core/bridge/phone-plugins';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { HelperService } from '@app/core/files/helper.service';
import { MessageBusService } from '@app/core/server/message-bus.service';
import { setLaunchedViaFrontendV2 } from '@app/core/session/front-end-env.actions';
import { FailureNotice } from '@app/core/requests/failure-notice.service';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import type { NewsAddress, NewsResource } from '../news';
import { NewsV2Service } from '../news-v2.service';

/** Opens the files that come with news, each in the way of its type and of the device at hand. */
@Service()
export class NewsFilesService {
  private readonly bridge = inject(PhoneBridge);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly failureNotice = inject(FailureNotice);
  private readonly helper = inject(HelperService);
  private readonly log = inject(Log);
  private readonly messages = inject(MessageBusService);
  private readonly news = inject(NewsV2Service);
  private readonly router = inject(Router);
  private readonly store = inject(Store);

  /** The document that is on its way to the phone. */
  readonly loading = signal<NewsResource | undefined>(undefined);

  open(resource: NewsResource, news: NewsAddress): void {
    // Looked up on each call. Its presence alone tells the phone app from a browser, so a phone's
    // browser takes the route within the app.
    const viewer = this.bridge.plugins.documentViewer;
    if (resource.type !== 'FILESHARING') this.log.error('Unknown resource type:', resource.type);
    else if (resource.reader === 'DOWNLOAD') this.download(resource, news);
    else if (resource.reader !== 'PDF_READER') {
      this.log.error('Unknown reader type:', resource.reader);
    } else if (viewer) void this.readOnPhone(resource, viewer);
    else this.readInApp(resource, news);
  }

  /**
   * Both arguments have a classid: the resource's is the file, the address's is the news item. The
   * first is renamed so that they can't be mixed up.
   */
  private download(
    { classid: fileId, fileExtension, title }: NewsResource,
    { classid, instanceid }: NewsAddress,
  ): void {
    const now = new Date();
    // Not awaited, and a rejection is swallowed, so the download goes ahead even if it can't be
    // recorded.
    this.messages
      .sendTrackingMsg('news', classid, instanceid, fileId, now, now, true)
      .catch(() => undefined);
    const isMobile = this.device.deviceIsPhone() || this.device.deviceIsTablet();
    // The suffix can begin with & because the address already has a query: downloadfile?id=7
    // becomes downloadfile?id=7&mobile=true.
    const address = this.news.getDownloadResourceUrl(fileId) + (isMobile ? '&mobile=true' : '');
    void this.helper.openFile(address, fileExtension, title);
  }

  /** The reader records that the document was read, and leads back to the entry. */
  private readInApp({ classid: fileId }: NewsResource, { classid, instanceid }: NewsAddress): void {
    this.store.dispatch(setLaunchedViaFrontendV2());
    void this.router.navigate(['viewdesktoppdfbyfileid', fileId, 'news'], {
      queryParams: { newsid: classid, newsentryid: instanceid },
    });
  }

  private async readOnPhone(resource: NewsResource, viewer: DocumentViewerPlugin): Promise<void> {
    // Must come before anything is broadcast. A call dropped here sends neither the started nor
    // the ended event, so the two stay paired.
    if (this.loading()) return;
    this.loading.set(resource);
    this.failureNotice.withdraw();
    this.events.broadcast('adjustLayoutForPdfViewerStartedNotification', { paddingTop: 0 });
    this.events.broadcast('pdfStartedLoading');
    try {
      const address = this.news.getDownloadResourceUrl(resource.classid);
      // This finally belongs to the download alone. The loading state ends as soon as the file has
      // arrived or failed, not when the reader closes the viewer.
      const file = await firstValueFrom(this.helper.downloadFile(address)).finally(() => {
        this.loading.set(undefined);
        this.events.broadcast('pdfFinishedLoading');
      });
      await viewer.show(file, 'application/pdf');
    } catch (error) {
      await this.failureNotice.tell(error);
    } finally {
      // Answers the started event on success and failure alike. It waits for the viewer's promise
      // or, after an error, for that of the notice.
      this.events.broadcast('adjustLayoutForPdfViewerEndedNotification');
    }
  }
}
