/*
 * Puts the bars and the padding around the routed screens, and gives the room to a course player
 * or a PDF reader while one is open. Session and device facts come from the store as signals, and
 * players, readers and menus report through broadcast events. A start event runs through makeRoom
 * and an end event through takeRoomBack, which share the fullScreen layout and one presence signal
 * for each kind of viewer. The computed values turn all this into bar heights, classes and inline
 * styles, so the listeners only set signals or broadcast further events.
 */
import {
  Component,
  computed,
  DestroyRef,
  effect,
  inject,
  linkedSignal,
  model,
  signal,
  type WritableSignal,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterOutlet } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { selectIsPhone, selectIsTablet } from '@app/core/device/device.selectors';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { HistoryService } from '@app/core/navigation/history.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import {
  selectAuthenticated,
  selectCourseLaunchedViaFrontEndV2,
  selectHasFrontEndV2,
} from '@app/core/session/front-end-env.selectors';
import { BackgroundComponent } from '@app/ui/kit/background.component';
import { Store } from '@ngrx/store';
import { catchError, map, of, Subject } from 'rxjs';
import { BottomNavigationComponent } from './bottom-navigation/bottom-navigation.component';
import { type FullScreenLayout, stylesFor } from './frame-layout';
import { FrontEnd2BarsComponent } from './front-end-2-bars.component';
import { NavigationComponent } from './navigation/navigation.component';
import { injectPhoneLayout } from './phone-layout';

/** Frames the screens of front end 1. */
@Component({
  selector: 'frontend-v1',
  imports: [
    BackgroundComponent,
    BottomNavigationComponent,
    FrontEnd2BarsComponent,
    NavigationComponent,
    RouterOutlet,
  ],
  templateUrl: './frontend-v1.component.html',
})
export class FrontendV1Component {
  /** The user's full name, kept here by the profile widget. */
  readonly username = model('');

  private readonly coreWebServices = inject(CoreWebServices);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly outside = inject(OutsideAddressOpener);
  private readonly runtime = inject(RuntimeService);
  private readonly store = inject(Store);

  private readonly authenticated = this.store.selectSignal(selectAuthenticated);
  /**
   * Has three states: undefined while the answer is not known, then true or false. That is why the
   * code below compares it strictly instead of negating it.
   */
  protected readonly hasFrontEndV2 = this.store.selectSignal(selectHasFrontEndV2);
  protected readonly courseLaunchedViaFrontEndV2 = this.store.selectSignal(
    selectCourseLaunchedViaFrontEndV2,
  );
  /**
   * The device as such, which is not the same as isPhone: these two decide about bars and padding,
   * while isPhone picks the classes of the layout.
   */
  private readonly deviceIsPhone = this.store.selectSignal(selectIsPhone);
  private readonly deviceIsTablet = this.store.selectSignal(selectIsTablet);
  protected readonly isPhone = injectPhoneLayout();
  /** Measured when a phone's bars need it. */
  protected readonly hasNotch = computed(() => this.device.deviceHasNotch());

  /** Embedded in another page, which has a navigation of its own. */
  protected readonly simpleuser = signal(false);
  /**
   * Kept apart from the PDF reader because the fullscreen classes follow the player alone.
   */
  private readonly coursePlayerIsPresent = signal(false);
  private readonly pdfViewerIsPresent = signal(false);
  protected readonly appMenuBackDropIsVisible = signal(false);
  /** A player or a PDF reader has the screen to itself. */
  protected readonly hasFullScreen = computed(
    () => this.coursePlayerIsPresent() || this.pdfViewerIsPresent(),
  );
  /** The bar may come when a player has started already: the frame remembers for it. */
  protected readonly navigationIsHidden = signal(false);
  private readonly fullScreen = signal<FullScreenLayout>({ state: 'hide' });

  /**
   * While hasFrontEndV2 is undefined there are no bars, so they don't flash up and vanish for a
   * user of front end 2.
   */
  protected readonly hasBars = computed(
    () => this.authenticated() && this.hasFrontEndV2() === false,
  );
  /**
   * A launched course shows these bars on a desktop even before hasFrontEndV2 is known. On a phone
   * or tablet the same course has none, and neither does any screen while a player or reader is
   * open.
   */
  protected readonly hasFrontEnd2Bars = computed(() => {
    const isLaunched = this.courseLaunchedViaFrontEndV2();
    const isHandheld = this.deviceIsPhone() || this.deviceIsTablet();
    // A course may also be opened by its address.
    if (isHandheld && (isLaunched || this.hasFullScreen())) return false;
    return isLaunched || (this.authenticated() && this.hasFrontEndV2() === true);
  });

  /** The height that the installation asks for; nothing until the server has answered. */
  private readonly ownBarHeight = toSignal(
    this.coreWebServices.getWsProperty$('context', 'core.frontend.layout.customnavbarheight').pipe(
      map((answer) => parseInt(answer?.value ?? '', 10)),
      // The usual height is better than no bar at all.
      catchError(() => of(NaN)),
    ),
  );
  /**
   * Undefined means "not known yet" and differs from 0, which means "no bar". An answer of "64"
   * gives 64. An empty or failed answer gives NaN, and then front end 1 gets 70, while front end 2
   * gets 60 with its bars and 0 without them.
   */
  protected readonly barHeight = computed(() => {
    const own = this.ownBarHeight();
    const hasFrontEndV2 = this.hasFrontEndV2();
    if (own === undefined || hasFrontEndV2 === undefined) return undefined;
    if (!isNaN(own)) return own;
    if (!hasFrontEndV2) return 70;
    return this.hasFrontEnd2Bars() ? 60 : 0;
  });

  protected readonly outerClasses = computed(() => {
    const authenticated = this.authenticated();
    const isApp = this.device.deviceIsApp();
    return {
      'vl-dashboard-container-app-not-authenticated': !authenticated && isApp,
      'vl-dashboard-container': authenticated,
      'vl-dashboard-container-app': authenticated && isApp,
      'vl-dashboard-container-fullscreen': this.coursePlayerIsPresent(),
      'vl-dashboard-container-simpleuser': this.simpleuser(),
    };
  });
  /**
   * The notch is asked for last in each condition, so the measurement is not made for a layout
   * that is no phone's. Moving hasNotch() to the front would measure on desktops, too.
   */
  protected readonly innerClasses = computed(() => {
    const authenticated = this.authenticated();
    const isPlaying = this.coursePlayerIsPresent();
    const isPhone = this.isPhone();
    const isPhoneUser = authenticated && isPhone;
    return {
      'vl-dashboard': authenticated,
      'vl-dashboard-fullscreen': isPlaying && !isPhone,
      'vl-dashboard-fullscreen-phone': isPlaying && isPhone,
      'vl-dashboard-fullscreen-phone-notch':
        isPlaying && isPhone && this.hasNotch() && !this.device.deviceIsIOS(),
      'vl-dashboard-ipad-app': authenticated && this.device.deviceIsIpad(),
      'vl-dashboard-app': isPhoneUser,
      'vl-dashboard-app-notch': isPhoneUser && this.hasNotch(),
      'vl-dashboard-no-fullscreen-phone': isPhoneUser && !isPlaying,
      'vl-dashboard-no-fullscreen-phone-notch': isPhoneUser && !isPlaying && this.hasNotch(),
      'vl-dashboard-simpleuser': this.simpleuser(),
    };
  });

  /** A course from front end 2 keeps that one's background; it stays until the frame goes. */
  private readonly showsBackground = linkedSignal<boolean, boolean>({
    source: this.courseLaunchedViaFrontEndV2,
    // There is no previous value on the first run. Later a true value feeds itself: launched, then
    // not launched, still gives true.
    computation: (isLaunched, previous) => isLaunched || previous?.value === true,
  });
  /** The bar of front end 2 stays where it is, also above a player. */
  protected readonly outerPadding = computed(() => {
    // The strict comparison keeps the padding while hasFrontEndV2 is undefined. With a bar of 70,
    // an open player in front end 1 turns the padding from 70 into 0.
    const isBarAway = this.hasFrontEndV2() === false && (this.simpleuser() || this.hasFullScreen());
    return isBarAway ? 0 : this.barHeight();
  });
  protected readonly innerStyles = computed(() => {
    const barHeight = this.barHeight();
    const background = this.showsBackground() && {
      background: 'transparent',
      'box-shadow': 'none',
      ...(this.deviceIsPhone() && { padding: '0' }),
    };
    // Without a height no calc() can be written, so only the background counts. It may be false
    // here, which the empty object replaces.
    if (barHeight === undefined) return background || {};
    const height = `calc(100vh - ${this.outerPadding()}px)`;
    // Later entries win: what stylesFor returns overrides the background and the min-height.
    // Spreading false adds nothing. A padding of 70 gives calc(100vh - 70px).
    return {
      'min-height': height,
      ...background,
      ...stylesFor(this.fullScreen(), barHeight, height),
    };
  });

  constructor() {
    // Emits once, when the frame is destroyed, to tell the history service that this listener is
    // gone.
    const stop = new Subject<void>();
    inject(HistoryService).listenForRouterEvents(stop);
    inject(DestroyRef).onDestroy(() => stop.next());
    listenToEvents({
      // A start without a state passes no layout, so the player counts as present but the current
      // layout stays.
      adjustLayoutForPlayerStartedNotification: (state, topPadding) =>
        this.makeRoom(this.coursePlayerIsPresent, state && { state, topPadding }),
      adjustLayoutForPlayerEndedNotification: () => this.takeRoomBack(this.coursePlayerIsPresent),
      // The padding only selects the state and is not passed on: 20 gives 'showNoBackgroundColor',
      // and 0 gives the state without top padding.
      adjustLayoutForPdfViewerStartedNotification: ({ paddingTop }) =>
        this.makeRoom(this.pdfViewerIsPresent, {
          state:
            paddingTop > 0 ? 'showNoBackgroundColor' : 'showWithNoTopPaddingAndNoBackgroundColor',
        }),
      adjustLayoutForPdfViewerEndedNotification: () => this.takeRoomBack(this.pdfViewerIsPresent),
      hideNavigation: () => this.navigationIsHidden.set(true),
      showNavigation: () => this.navigationIsHidden.set(false),
      userToggledAppMenuNotification: (isOpen) => this.appMenuBackDropIsVisible.set(isOpen),
      appMenuShouldHideNotification: () => this.appMenuBackDropIsVisible.set(false),
      exitPreview: () => this.exitPreview(),
    });

    // Runs again when the sign-in state changes. The flag takes the way through the runtime value,
    // so a true that is stored there already counts even if the address lacks embedded=true.
    effect(() => {
      if (!this.authenticated()) return;
      if (location.href.includes('embedded=true')) {
        this.runtime.setValueWithKey('simpleuser', true);
      }
      this.simpleuser.set(this.runtime.getValueForKey('simpleuser') === true);
    });
  }

  /**
   * Broadcast instead of set here, because the navigation bar listens to the same event and closes
   * its open menu along with the backdrop.
   */
  protected hideMenus(): void {
    this.events.broadcast('appMenuShouldHideNotification');
  }

  /** Without a layout, what has started leaves the one that there is. */
  private makeRoom(isPresent: WritableSignal<boolean>, layout?: FullScreenLayout): void {
    isPresent.set(true);
    this.events.broadcast('hideNavigation');
    // A player that repeats itself without a padding keeps the one that it has.
    const isRepeated = layout?.state === this.fullScreen().state && layout.topPadding === undefined;
    // Only the same state without a padding is skipped. A new state, or the same one with a
    // padding of 0, replaces the whole layout.
    if (layout && !isRepeated) this.fullScreen.set(layout);
  }

  private takeRoomBack(isPresent: WritableSignal<boolean>): void {
    // Must come before hasFullScreen() is read below. If a reader closes while a player is still
    // present, the navigation stays hidden until the player has ended as well.
    isPresent.set(false);
    this.fullScreen.set({ state: 'hide' });
    if (!this.hasFullScreen()) this.events.broadcast('showNavigation');
  }

  /** Back to where the preview was started: in the administration, or in the course builder. */
  private exitPreview(): void {
    // The token is encoded because a character such as & or # would cut the parameter short.
    const token = this.runtime.getValueForKey('previewtoken');
    const page = token
      ? `/admin/sequencer-ng/exitpreview.jsf?token=${encodeURIComponent(token)}`
      : '/admin/core-ng/legacy/legacycomposer.jsf?menu=/admin/core-ng/elearning/menu.xhtml&velmoramain=/admin/sequencer/builder/redirect_ng.jsf';
    this.outside.leaveFor(this.coreWebServices.ngContext + page);
  }
}
