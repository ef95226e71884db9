import { ChangeDetectorRef, Component, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, ResolveEnd, Router, RoutesRecognized } from '@angular/router';
import { FrontendV1Component } from '@app/shell/v1/frontend-v1.component';
import { FrontendV2Component } from '@app/shell/v2/frontend-v2.component';
import { Store } from '@ngrx/store';
import { defer, filter, Subject, take, takeUntil } from 'rxjs';
import { BootstrapRouteService } from '../services/bootstrap-route.service';
import { readCurrentUser } from '../services/current-user';
import { EventsService } from '../services/events.service';
import { LoginService } from '../services/login.service';
import { Ri18nService } from '../services/ri18n.service';
import * as env from '../store/front-end-env.actions';
import { selectHasFrontEndV2 } from '../store/front-end-env.selectors';

/** How long a signed-out user sees the requested screen before the sign-in takes its place. */
const DELAY_OF_SIGN_IN = 1000;

/** On these screens a signed-out user is already where a sign-in begins. */
const SIGN_IN_SCREENS =
  /^\/(index|login|oauth2|registration|registrationsuccessful|resetpassword)(?![^/?])/;

/** The one screen that the app starts: it starts the session and frames every other screen. */
@Component({
  selector: 'my-app',
  imports: [FrontendV1Component, FrontendV2Component],
  template: `
    @if (displayFrontEnd()) {
      @switch (frame()) {
        @case (1) {
          <frontend-v1 />
        }
        @case (2) {
          <frontend-v2 />
        }
      }
    }
  `,
})
export class RootComponent {
  private readonly bootstrapRoute = inject(BootstrapRouteService);
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly events = inject(EventsService);
  private readonly loginService = inject(LoginService);
  private readonly ri18n = inject(Ri18nService);
  private readonly router = inject(Router);
  private readonly store = inject(Store);

  /** True once it is known whether the user is signed in. */
  protected readonly displayFrontEnd = signal(false);
  /** The front end that frames the current screen; none while the frames change. */
  protected readonly frame = signal<number | undefined>(undefined);

  private readonly signedOut = new Subject<void>();
  private loginNavigationTimeout?: ReturnType<typeof setTimeout>;

  constructor() {
    this.followRoutes();
    const releases = [
      this.events.on('loginWasSuccessful', () => this.initialize()),
      this.events.on('logoutWasSuccessful', () => this.logoutWasSuccessful()),
      this.events.on('clearLoginNavigationTimeout', () =>
        clearTimeout(this.loginNavigationTimeout),
      ),
    ];
    inject(DestroyRef).onDestroy(() => releases.forEach((release) => release()));
    void this.handleAuthentication();
  }

  private followRoutes(): void {
    this.router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      if (event instanceof RoutesRecognized) {
        const frontendVersion = this.versionOf(event);
        this.store.dispatch(env.setFrontendVersion({ frontendVersion }));
      } else if (event instanceof ResolveEnd && this.versionOf(event) !== this.frame()) {
        // The old frame goes before the new screen is made, which would otherwise be made twice:
        // once in each frame.
        this.frame.set(undefined);
        this.changeDetector.detectChanges();
      } else if (event instanceof NavigationEnd) {
        this.frame.set(this.versionOf({ state: this.router.routerState.snapshot }));
      }
    });
  }

  private versionOf({ state }: Pick<RoutesRecognized, 'state'>): number {
    return (state.root.firstChild?.data['frontendVersion'] as number | undefined) || 1;
  }

  private async handleAuthentication(): Promise<void> {
    const isSignedIn = await this.loginService.authenticated().then(
      // Without an answer, the user of the last run goes on.
      () => readCurrentUser() !== undefined,
      () => false,
    );
    if (isSignedIn) this.initialize();
    else this.loginNavigationTimeout = setTimeout(() => this.navigateToIndex(), DELAY_OF_SIGN_IN);
    this.displayFrontEnd.set(true);
  }

  private navigateToIndex(): void {
    if (!SIGN_IN_SCREENS.test(this.router.url)) void this.router.navigate(['index']);
  }

  /** What every sign-in begins with, the one that the app finds at its start included. */
  private initialize(): void {
    this.store.dispatch(env.setAuthenticated({ authenticated: true }));
    this.store.dispatch(env.impersonate());
    this.ri18n.purgeCache();
    this.completeInitialization();
    this.store.dispatch(env.setDegradationLevel());
  }

  private completeInitialization(): void {
    defer(() => {
      this.store.dispatch(env.hasOptInRole());
      return this.store.select(selectHasFrontEndV2);
    })
      .pipe(
        filter((hasFrontEndV2) => hasFrontEndV2 !== undefined),
        take(1),
        takeUntil(this.signedOut),
      )
      .subscribe(() => this.bootstrapRoute.handleBootStrapRoute());
  }

  /** Whoever signed the user out: nothing of the user stays for the next one. */
  private logoutWasSuccessful(): void {
    this.signedOut.next();
    this.store.dispatch(env.setAuthenticated({ authenticated: false }));
  }
}
