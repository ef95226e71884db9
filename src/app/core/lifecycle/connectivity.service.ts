import { inject, Service, type Signal, signal } from '@angular/core';
import { firstValueFrom, from, timeout } from 'rxjs';
import { PhoneBridge } from '../bridge/phone-bridge';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { networkOr, PAUSE } from '../device/network';
import { EventsService } from '../events/events.service';
import { Log } from '../events/log';
import { CoreWebServices } from '../server/core-web-services';
import { Ri18nService } from '../texts/ri18n.service';
import { LazyDialogs, MUST_BE_ANSWERED } from '../view/lazy-dialogs';
import { LazySnackBar } from '../view/lazy-snack-bar';
import { HeartbeatService } from './heartbeat.service';
import { loadMessageDialog } from './message-dialog';
import {
  loadServerAvailabilityDialog,
  SERVER_AVAILABILITY,
  type ServerAvailabilityData,
} from './server-availability-dialog';

/** How long the server may take for a sign of life, once it has left a request without an answer. */
const PATIENCE = 10_000;

/** So many signs of life have to fail to come, one after another, before the server counts as silent. */
const QUESTIONS = 3;

/** Once the user has been told. */
const LONG_PAUSE = 10_000;

/** Gives way to the first screen. */
const DELAY_OF_PRELOAD = 5000;

/** Tells the user about a missing or slow network, and about a server that doesn't answer. */
@Service()
export class ConnectivityService {
  private readonly bridge = inject(PhoneBridge);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly dialogs = inject(LazyDialogs);
  private readonly events = inject(EventsService);
  private readonly heartbeat = inject(HeartbeatService);
  private readonly log = inject(Log);
  private readonly notices = inject(LazySnackBar);
  private readonly texts = inject(Ri18nService);
  private isWaiting = false;
  /** The phone says so before its web view knows. */
  private phoneIsOffline = false;
  /** About the network, while it stands on the screen. */
  private notice?: Promise<unknown>;
  private releases: (() => void)[] = [];
  /** Holds until the server's own text is there. */
  private warning = 'You are offline or on a very slow connection. Some things may not load.';

  handleConnectivity(): void {
    this.setupConnectivityEventHandlers();
    this.testNetworkQualityOfService();
    // A silent server couldn't deliver the dialogs and notices that tell of it.
    setTimeout(() => {
      void this.dialogs.preload(loadMessageDialog, loadServerAvailabilityDialog);
      void this.notices.preload();
    }, DELAY_OF_PRELOAD);
  }

  setupConnectivityEventHandlers(): void {
    if (this.device.deviceIsApp()) {
      this.loadWarning();
      this.releases.push(
        // The next user may speak another language.
        this.events.on('loginWasSuccessful', () => this.loadWarning()),
        this.bridge.on('offline', () => {
          this.phoneIsOffline = true;
          // Requests fail before the phone says why.
          this.dialogs.close(SERVER_AVAILABILITY);
          this.warnOfNetwork();
        }),
        this.bridge.on('online', () => {
          this.phoneIsOffline = false;
          if (this.notice) this.notices.dismiss();
          this.notice = undefined;
        }),
      );
    }
    this.releases.push(
      this.events.on('ServerUnreachableErrorNotification', () => void this.waitForServer()),
    );
  }

  testNetworkQualityOfService(): void {
    if (this.device.deviceIsApp() && this.coreWebServices.descriptorForNetworkState()) {
      this.warnOfNetwork();
    }
  }

  /** Whatever the user is typing or playing goes on meanwhile, so nothing may lie over its buttons. */
  warnOfNetwork(): void {
    if (this.notice) return;
    const notice = this.notices.open(this.warning, 'X', {
      panelClass: ['update', 'belowNavigation'],
      verticalPosition: 'top',
    });
    this.notice = notice;
    void notice.then(() => {
      if (this.notice === notice) this.notice = undefined;
    });
  }

  /** @public */
  destroy(): void {
    for (const release of this.releases.splice(0)) release();
  }

  /**
   * However many requests fail, the server is asked by one question at a time until it answers. Then
   * the screens ask again for what they lack, and the user goes on. On phones and tablets, a dialog
   * tells of a server that stays silent.
   */
  private async waitForServer(): Promise<void> {
    this.log.log('serverUnreachableErrorNotification', this.isWaiting);
    if (this.isWaiting) return;
    this.isWaiting = true;
    try {
      // What fails while the server answers would fail again.
      if (await this.hasBeenAway()) this.events.broadcast('requestsWorkAgain');
    } finally {
      this.isWaiting = false;
    }
  }

  /** Resolves when the server answers: with false when it has done so at once. */
  private async hasBeenAway(): Promise<boolean> {
    if (await this.isServerAlive()) return false;
    const silence = signal(0);
    do {
      // Without a network, nobody knows about the server.
      silence.update((questions) => (this.isOffline() ? 0 : questions + 1));
      const isSilent = silence() >= QUESTIONS;
      if (isSilent) this.showServerAvailabilityDialog(silence);
      else this.dialogs.close(SERVER_AVAILABILITY);
      await firstValueFrom(networkOr(isSilent ? LONG_PAUSE : PAUSE));
    } while (!(await this.isServerAlive()));
    this.dialogs.close(SERVER_AVAILABILITY);
    return true;
  }

  private showServerAvailabilityDialog(silence: Signal<number>): void {
    if (!this.device.deviceIsPhone() && !this.device.deviceIsTablet()) return;
    const data: ServerAvailabilityData = { failedProbes: () => silence() - QUESTIONS };
    void this.dialogs.open(SERVER_AVAILABILITY, loadServerAvailabilityDialog, {
      ...MUST_BE_ANSWERED,
      data,
    });
  }

  private isOffline(): boolean {
    return this.phoneIsOffline || !navigator.onLine;
  }

  private isServerAlive(): Promise<boolean> {
    const beat = from(this.heartbeat.beat()).pipe(timeout(PATIENCE));
    return firstValueFrom(beat).then(
      () => true,
      () => false,
    );
  }

  /** Ahead of time: without a network, trying would look like a silent server. */
  private loadWarning(): void {
    this.texts
      .getLocalizedValueWithKeyAsStream(
        'core::network_warning_description',
        this.texts.getUserLanguage() ?? '',
      )
      .subscribe({
        next: ({ value }) => (this.warning = value || this.warning),
        error: () => undefined,
      });
  }
}
