import { DOCUMENT, inject, injectAsync, Service } from '@angular/core';
import { loadPatiently } from '@app/core/device/network';
import { EventsService } from '@app/core/events/events.service';
import { StatusBarService } from '@app/core/lifecycle/status-bar.service';
import { TypedTexts } from '@app/core/navigation/typed-texts.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { readCurrentUser } from '@app/core/server/current-user';
import { markSignInEnd } from '@app/core/server/last-sign-in';
import { forgetSignedOutUser, lastSignOut } from '@app/core/server/last-sign-out';
import { BootstrapRouteService } from '@app/core/session/bootstrap-route.service';
import { BootstrapService } from '@app/core/session/bootstrap.service';
import * as env from '@app/core/session/front-end-env.actions';
import { selectHasFrontEndV2 } from '@app/core/session/front-end-env.selectors';
import { LegacySkinService } from '@app/core/session/legacy-skin.service';
import { NotificationService } from '@app/core/session/notification.service';
import { SessionUser } from '@app/core/session/session-user.service';
import { LangService } from '@app/core/texts/lang.service';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { LazySnackBar } from '@app/core/view/lazy-snack-bar';
import { Store } from '@ngrx/store';
import { filter, firstValueFrom, from, Subject, switchMap, take, takeUntil } from 'rxjs';
import { FeatureStoreLoader } from './feature-store-loader';

/** Says after a reload that another user has taken the place of the one before. */
const TAKEN_OVER = 'takenOver';

declare global {
  interface Window {
    /** Where the PDF renderer finds its worker. */
    pdfWorkerSrc?: string;
  }
}

/** What follows every sign-in, the one that the app finds at its start included, and every sign-out. */
@Service()
export class SignedInSession {
  private readonly bootstrap = inject(BootstrapService);
  private readonly bootstrapRoute = inject(BootstrapRouteService);
  private readonly checkPassword = injectAsync(() =>
    loadPatiently(() =>
      import('@app/core/lifecycle/check-password.service').then(
        (file) => file.CheckPasswordService,
      ),
    ),
  );
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly document = inject(DOCUMENT);
  private readonly events = inject(EventsService);
  private readonly featureStore = inject(FeatureStoreLoader);
  private readonly impersonation = injectAsync(() =>
    import('@app/core/lifecycle/impersonation.service').then((file) => file.ImpersonationService),
  );
  private readonly lang = inject(LangService);
  private readonly legacySkin = inject(LegacySkinService);
  private readonly notifications = inject(NotificationService);
  private readonly snackBar = inject(LazySnackBar);
  private readonly statusBar = inject(StatusBarService);
  private readonly store = inject(Store);
  private readonly texts = inject(Ri18nService);
  private readonly typedTexts = inject(TypedTexts);
  private readonly user = inject(SessionUser);
  private readonly topDesk = injectAsync(() =>
    loadPatiently(() =>
      import('@app/core/lifecycle/top-desk.service').then((file) => file.TopDeskService),
    ),
  );

  private readonly ended = new Subject<void>();
  private signOutBefore: string | null = null;

  constructor() {
    // The tabs of a browser share one session, and its back button shows a page as it was left.
    for (const event of ['storage', 'pageshow']) {
      window.addEventListener(event, () => this.checkUser());
    }
    window.addEventListener('pageshow', ({ persisted }) => {
      if (persisted) this.checkVisitor();
    });
  }

  /** Resolves when the first screen stands there in the user's look, or the user has gone. */
  start(): Promise<unknown> {
    markSignInEnd();
    this.user.take();
    this.signOutBefore = lastSignOut();
    this.store.dispatch(env.setAuthenticated({ authenticated: true }));
    this.store.dispatch(env.impersonate());
    this.lang.populateLangAttribute();
    this.statusBar.handleStatusBar();
    void this.checkPassword().then(
      (checkPassword) => checkPassword.handleCheckPassword(),
      () => undefined,
    );
    this.notifications.registerDeviceForPushNotifications();
    this.notifications.clearNotificationBadge();
    this.texts.purgeCache();
    // The menus stand on it, also above a screen that does without. One that needs it tries again.
    const featureStore = this.featureStore.load().catch(() => undefined);
    const firstScreen = this.openFirstScreen();
    void this.topDesk().then(
      (topDesk) => topDesk.handleTopDeskChatFunction(),
      () => undefined,
    );
    window.pdfWorkerSrc = `${this.coreWebServices.ngContext}/core-ng/js/pdf.worker.js`;
    this.store.dispatch(env.setDegradationLevel());
    void firstScreen.then(() => this.tellOther());
    return Promise.all([firstScreen, featureStore]);
  }

  /** Whoever signed the user out: nothing of the user stays for the next one. */
  end(): void {
    this.ended.next();
    // A tab learns late that another one has signed the user out, and may have written meanwhile.
    forgetSignedOutUser();
    // Nobody can stay, so nobody is asked.
    this.typedTexts.giveUp();
    this.store.dispatch(env.setAuthenticated({ authenticated: false }));
  }

  /** Hardly anybody acts as somebody else. */
  private async settleUser(): Promise<void> {
    if (!location.href.includes('impersonate/')) return;
    await (await this.impersonation()).handleImpersonation();
  }

  /** Skin and first screen wait until it is known who uses the app, and which front end is theirs. */
  private openFirstScreen(): Promise<unknown> {
    let front: Promise<string | null> | undefined;
    const firstScreen = from(this.settleUser().catch(() => undefined)).pipe(
      switchMap(() => {
        this.user.take();
        // These come side by side with the answer about the front end.
        void this.legacySkin.handleLegacySkin();
        front = this.bootstrapRoute.askAhead();
        this.store.dispatch(env.hasOptInRole());
        return this.store.select(selectHasFrontEndV2);
      }),
      filter((hasFrontEndV2) => hasFrontEndV2 !== undefined),
      take(1),
      switchMap(() =>
        Promise.all([
          this.legacySkin.handleLegacySkin(),
          this.bootstrap.handleFrontendV2Stylesheet(),
          this.bootstrapRoute.handleBootStrapRoute(front),
        ]),
      ),
      takeUntil(this.ended),
    );
    return firstValueFrom(firstScreen, { defaultValue: undefined });
  }

  /**
   * What stands on the page may neither be seen by the next user nor be sent to the server as theirs.
   * When the session has merely run out, it stays: the same user may sign in again and go on.
   */
  private checkUser(): void {
    if (this.user.id === undefined) return;
    const user = readCurrentUser()?.userdata;
    const hasSignedOut = this.signOutBefore !== lastSignOut();
    if (!user) {
      if (hasSignedOut) this.events.broadcast('logoutWasSuccessful');
    } else if (hasSignedOut || this.user.hasChanged()) {
      if (this.user.hasChanged() && !user.impersonate) this.leadToFrontOfOther();
      this.typedTexts.giveUp();
      this.document.location.reload();
    }
  }

  /** Whoever goes back to where they have signed in is signed in, and has nothing to do there. */
  private checkVisitor(): void {
    if (this.user.id === undefined && readCurrentUser()) this.document.location.reload();
  }

  /** What was open may not be for the other user, who would wonder at it in any case. */
  private leadToFrontOfOther(): void {
    sessionStorage.setItem(TAKEN_OVER, 'true');
    history.replaceState(null, '', `${location.pathname}${location.search}`);
  }

  private tellOther(): void {
    if (!sessionStorage.getItem(TAKEN_OVER)) return;
    sessionStorage.removeItem(TAKEN_OVER);
    const { username } = this.coreWebServices.getCurrentUserData();
    void this.snackBar.open(
      `${username} has signed in in another tab, so this one has closed what was open here.`,
      'X',
      { panelClass: 'update' },
    );
  }
}
