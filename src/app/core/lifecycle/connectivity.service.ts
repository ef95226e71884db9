import { DestroyRef, effect, inject, Injector, Service, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { timer } from 'rxjs';
import { PhoneBridge } from '../bridge/phone-bridge';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { CoreWebServices } from '../server/core-web-services';
import { ServerWatch } from '../server/server-watch.service';
import { Ri18nService } from '../texts/ri18n.service';
import { LazyDialogs, MUST_BE_ANSWERED } from '../view/lazy-dialogs';
import { LazySnackBar } from '../view/lazy-snack-bar';
import { loadMessageDialog } from '../view/message-dialog';
import {
  loadServerAvailabilityDialog,
  SERVER_AVAILABILITY,
  type ServerAvailabilityData,
} from './server-availability-dialog';

/** So many signs of life have to fail to come, one after another, before the user is told. */
const QUESTIONS = 3;

/** Gives way to the first screen. */
const DELAY_OF_PRELOAD = 5000;

/** What the app says when there is no answer. */
const NOTICES = [
  'error',
  'may_have_worked',
  'network_warning_description',
  'not_loaded',
  'still_starting',
  'takes_longer',
  'try_again',
  'work_may_be_lost',
];

/** Tells the user about a missing or slow network, and about a server that doesn't answer. */
@Service()
export class ConnectivityService {
  private readonly bridge = inject(PhoneBridge);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly destroyRef = inject(DestroyRef);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly dialogs = inject(LazyDialogs);
  private readonly injector = inject(Injector);
  private readonly notices = inject(LazySnackBar);
  private readonly texts = inject(Ri18nService);
  private readonly watch = inject(ServerWatch);
  /** The phone says so before its web view knows. */
  private readonly phoneIsOffline = signal(false);
  /** About the network, while it stands on the screen. */
  private notice?: Promise<unknown>;
  private releases: (() => void)[] = [];

  handleConnectivity(): void {
    this.setupConnectivityEventHandlers();
    this.testNetworkQualityOfService();
    // A silent server couldn't deliver the dialogs and notices that tell of it.
    timer(DELAY_OF_PRELOAD)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => {
        void this.dialogs.preload(loadMessageDialog, loadServerAvailabilityDialog);
        void this.notices.preload();
        // And again with each language.
        effect(() => NOTICES.forEach((key) => this.texts.getplugin('core', key)), {
          injector: this.injector,
        });
      });
  }

  setupConnectivityEventHandlers(): void {
    if (this.device.deviceIsApp()) {
      this.releases.push(
        this.bridge.on('offline', () => {
          this.phoneIsOffline.set(true);
          this.warnOfNetwork();
        }),
        this.bridge.on('online', () => {
          this.phoneIsOffline.set(false);
          if (this.notice) this.notices.dismiss();
          this.notice = undefined;
        }),
      );
    }
    if (!this.device.deviceIsPhone() && !this.device.deviceIsTablet()) return;
    const silence = effect(() => this.showSilence(), { injector: this.injector });
    this.releases.push(() => silence.destroy());
  }

  testNetworkQualityOfService(): void {
    if (this.device.deviceIsApp() && this.coreWebServices.descriptorForNetworkState()) {
      this.warnOfNetwork();
    }
  }

  /** Whatever the user is typing or playing goes on meanwhile, so nothing may lie over its buttons. */
  warnOfNetwork(): void {
    if (this.notice) return;
    const warning = this.texts.getplugin('core', 'network_warning_description');
    const notice = this.notices.open(warning, 'X', {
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

  /** Phones and tablets get a dialog, which goes by itself when the server answers. */
  private showSilence(): void {
    // Without a network, nobody knows about the server.
    if (this.phoneIsOffline() || this.watch.silence() < QUESTIONS) {
      this.dialogs.close(SERVER_AVAILABILITY);
      return;
    }
    const data: ServerAvailabilityData = { failedProbes: () => this.watch.silence() - QUESTIONS };
    void this.dialogs.open(SERVER_AVAILABILITY, loadServerAvailabilityDialog, {
      ...MUST_BE_ANSWERED,
      data,
    });
  }
}
