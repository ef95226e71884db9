import { DestroyRef, effect, inject, Injector, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { phoneAnswer } from '../bridge/phone-answer';
import { PhoneBridge } from '../bridge/phone-bridge';
import type { PushNotification, PushPlugin } from '../bridge/phone-plugins';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { EventsService } from '../events/events.service';
import { Log } from '../events/log';
import { CoreWebServices } from '../server/core-web-services';
import { Platform } from '../server/platform';
import { LazySnackBar } from '../view/lazy-snack-bar';
import { BootstrapRouteService, NOTIFICATION_ROUTE_KEY } from './bootstrap-route.service';
import { BootstrapService } from './bootstrap.service';
import { selectAuthenticated } from './front-end-env.selectors';

/** Where a tapped notification leads: at once, or after the sign-in. */
interface Target {
  now: string;
  afterSignIn: string;
}

/**
 * Connects the phone app to push notifications: shows those that arrive while the app is in front,
 * and opens the screen that a tapped one is about. Does nothing in a browser.
 */
@Service()
export class NotificationService {
  private readonly bootstrap = inject(BootstrapService);
  private readonly bootstrapRoute = inject(BootstrapRouteService);
  private readonly bridge = inject(PhoneBridge);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly injector = inject(Injector);
  private readonly log = inject(Log);
  private readonly platform = inject(Platform);
  private readonly snackBar = inject(LazySnackBar);

  /** A tapped notification then opens its screen at once. */
  private readonly authenticated = inject(Store).selectSignal(selectAuthenticated);
  private connection?: Promise<void>;
  private pushRegistration?: string;

  constructor() {
    // What was meant for one user isn't for whoever signs in next.
    effect(() => !this.authenticated() && this.snackBar.dismiss());
    // A page from the network doesn't wait for the phone.
    inject(DestroyRef).onDestroy(this.bridge.on('deviceready', () => void this.connect()));
  }

  /** Resolves when the phone has given its token or can't, or when it keeps the app waiting. */
  async initializePushNotifications(): Promise<void> {
    await phoneAnswer(this.connect()).catch(() => undefined);
  }

  setupOnMessageNotificationHandlers(): void {
    const { push } = this.bridge.plugins;
    push?.onMessage((notification) => {
      this.log.log('onMessage notification', notification);
      this.handle(notification);
    });
    push?.onBackgroundMessage((notification) => {
      this.log.log('onBackgroundMessage notification', notification);
      this.handle(notification);
    });
  }

  registerDeviceForPushNotifications(): void {
    this.log.log('registerDeviceForPushNotifications');
    if (!this.device.deviceIsApp()) return;
    if (!this.pushRegistration) return void this.connect();
    this.registerDevice(this.pushRegistration).catch((error: unknown) =>
      this.log.error('The device could not be registered', error),
    );
  }

  /** Lets the server send notifications for the signed-in user to this device. */
  registerDevice(token: string): Promise<unknown> {
    const userid = this.coreWebServices.getCurrentUserId();
    return firstValueFrom(
      this.platform.post('/mobile/device/register', { userid, registrationId: token }),
    );
  }

  clearNotificationBadge(): void {
    if (this.device.deviceIsApp()) this.bridge.plugins.badge?.clear();
  }

  openMessageNotification(message: string): void {
    void this.snackBar.open(message, 'X', { panelClass: 'update' });
  }

  destroy(): void {
    this.snackBar.dismiss();
  }

  /** Once in a run, as soon as the phone has its plugin. */
  private async connect(): Promise<void> {
    const { push } = this.bridge.plugins;
    if (!push) return;
    this.connection ??= this.ask(push).catch((error: unknown) =>
      this.log.warn('No push notifications in this run', error),
    );
    await this.connection;
  }

  private async ask(push: PushPlugin): Promise<void> {
    await push.requestPermission({ forceShow: true });
    // eslint-disable-next-line app/late-answer -- it's the device's, whoever uses it
    this.pushRegistration = await push.getToken();
    this.setupOnMessageNotificationHandlers();
    // The user may have taken longer to answer than to sign in.
    if (this.authenticated()) this.registerDeviceForPushNotifications();
  }

  private handle({ message = '', additionalData = {} }: PushNotification): void {
    if (additionalData.foreground) {
      this.openMessageNotification(message);
      this.clearNotificationBadge();
      return;
    }
    this.holdPhoneUpright();
    const target = targetOf(additionalData);
    if (!target) return;
    if (this.authenticated()) {
      void this.leaveFor(target.now);
    } else if (additionalData.type === 'NEWS' && additionalData.publiclink === 'true') {
      void this.openPublicNews(`/publicnews/${additionalData.classid}`);
    } else {
      this.coreWebServices.attemptLocalStorage(NOTIFICATION_ROUTE_KEY, target.afterSignIn);
    }
  }

  /** The menu or the question that was open isn't about the new screen. What was typed is asked about. */
  private async leaveFor(route: string): Promise<void> {
    // Before, since the new screen may ask something, too.
    const dialogs =
      document.querySelector('.cdk-dialog-container') && (await import('../view/close-with-page'));
    if (!(await this.bootstrapRoute.open(route))) return;
    this.events.broadcast('appMenuShouldHideNotification');
    dialogs?.closeWithPage(this.injector);
  }

  private async openPublicNews(route: string): Promise<void> {
    this.events.broadcast('clearLoginNavigationTimeout');
    // Front end 2 shows it, and nobody has signed in who would bring its style sheet along.
    await this.bootstrap.applySkinViaStyleTag();
    await this.bootstrapRoute.open(route);
  }

  /** The app may have been left in a course that turned the screen. */
  private holdPhoneUpright(): void {
    if (!this.device.deviceIsApp() || !this.device.deviceIsPhone()) return;
    this.bridge.plugins.screenOrientation
      ?.setOrientation('portrait')
      .catch((error: unknown) => this.log.warn('The screen could not be turned', error));
  }
}

/** What the notification is about comes before the route of its sender's choice, courses excepted. */
function targetOf({
  type,
  customroute,
  classid,
  instanceid,
}: NonNullable<PushNotification['additionalData']>): Target | undefined {
  const ids = `${classid}/${instanceid}`;
  switch (type) {
    case 'NEWS':
      return { now: `/news/${classid}`, afterSignIn: `/news/${ids}` };
    case 'COMMUNITY':
      return { now: `/community/${ids}`, afterSignIn: `/mobilecommunity/thread/${ids}` };
    case 'LEARNINGSPACE':
      return both(`/mycourses/learningspace/${ids}?active-tab=activityfeed`);
    default: {
      const course = type === 'SEQUENCER' ? `/mycourses/elearning/${ids}` : undefined;
      const route = customroute || course;
      return route ? both(route) : undefined;
    }
  }
}

const both = (route: string): Target => ({ now: route, afterSignIn: route });
