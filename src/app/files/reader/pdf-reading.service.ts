import { DestroyRef, inject, Injectable, signal } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { PhoneBridge } from '@app/core/bridge/phone-bridge';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { HelperService } from '@app/core/files/helper.service';
import { AndroidHardwareButtonService } from '@app/core/navigation/android-hardware-button.service';
import { historyGoBack } from '@app/core/navigation/history.actions';
import { opened } from '@app/core/requests/opened';
import { LEADS_BACK } from '@app/core/navigation/visit';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { MessageBusService } from '@app/core/server/message-bus.service';
import { resetLaunchedViaFrontendV2 } from '@app/core/session/front-end-env.actions';
import { selectCourseLaunchedViaFrontEndV2 } from '@app/core/session/front-end-env.selectors';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { pdfSourceOf } from './pdf-source';

/** One visit to a reader, which provides it: the document of the route, the record of its reading, and the way back. */
@Injectable()
export class PdfReading {
  private readonly bridge = inject(PhoneBridge);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly helper = inject(HelperService);
  private readonly messages = inject(MessageBusService);
  private readonly router = inject(Router);
  private readonly store = inject(Store);

  readonly source = pdfSourceOf(
    inject(ActivatedRoute).snapshot.params,
    inject(ActivatedRoute).snapshot.queryParams,
    inject(CoreWebServices).cwsUrlPrefix,
  );
  readonly isFromFrontEnd2 = this.store.selectSignal(selectCourseLaunchedViaFrontEndV2);

  /** What to draw: the document's own address, or that of a copy on the phone. */
  readonly address = signal<string | undefined>(undefined);
  /** There is nothing to read, or it couldn't be loaded. */
  readonly hasFailed = signal(false);

  /** Whether the desktop's reader shows it, which says so. */
  isOnDesktop = false;
  private readonly start = new Date();
  private hasReachedEnd = false;
  private isRecorded = false;

  constructor() {
    void this.load();
    const buttons = inject(AndroidHardwareButtonService);
    const releaseBackButton = buttons.registerBackButtonCallback(() => void this.close());
    inject(DestroyRef).onDestroy(() => {
      releaseBackButton();
      this.record();
      if (this.isFromFrontEnd2()) this.store.dispatch(resetLaunchedViaFrontendV2());
    });
  }

  async load(): Promise<void> {
    const { address } = this.source;
    this.hasFailed.set(!address);
    this.address.set(undefined);
    if (!address) return;
    try {
      this.address.set(await this.readable(address));
    } catch {
      this.hasFailed.set(true);
    }
  }

  reachEnd(): void {
    this.hasReachedEnd = true;
  }

  async close(): Promise<void> {
    this.record();
    if (this.isFromFrontEnd2()) {
      this.store.dispatch(resetLaunchedViaFrontendV2());
      this.store.dispatch(historyGoBack());
      return;
    }
    // In place of the reader: the browser's own button is not to open it again.
    const extras = { replaceUrl: true, state: LEADS_BACK };
    const { wayBack } = this.source;
    try {
      await opened(this.router, () => this.router.navigateByUrl(wayBack || '/frontinit', extras));
    } catch {
      // eslint-disable-next-line app/late-answer -- the reader is still there
      await this.router.navigateByUrl('/frontinit', extras);
    }
  }

  /** The web view of iOS only reads documents from the phone itself. */
  private async readable(address: string): Promise<string> {
    const { webView } = this.bridge.plugins;
    if (!webView || !this.device.deviceIsIOS()) return address;
    return webView.addressOf(await firstValueFrom(this.helper.downloadFile(address)));
  }

  /** Once for each visit, however it ends. */
  private record(): void {
    const { readIn, fileId = -1 } = this.source;
    if (!readIn || this.isRecorded || (readIn.isOnDesktop && !this.isOnDesktop)) return;
    this.isRecorded = true;
    const { module, classid, instanceid } = readIn;
    this.messages
      .sendTrackingMsg(
        module,
        classid,
        instanceid,
        fileId,
        this.start,
        new Date(),
        this.hasReachedEnd,
      )
      .catch(() => undefined);
  }
}
