import { Location } from '@angular/common';
import { inject, Service } from '@angular/core';
import { NavigationEnd, NavigationStart, Router } from '@angular/router';
import { LEADS_BACK } from './visit';

/**
 * A course has no address of its own: it covers the page that it was started from, whose address
 * stays. So the browser's back would lead past that page.
 */
@Service()
export class CoveredPageService {
  private readonly location = inject(Location);
  private readonly router = inject(Router);

  private page: string | undefined;
  /** Where the user was before the latest page. */
  private before: string | undefined;

  constructor() {
    this.router.events.subscribe((event) => {
      if (event instanceof NavigationStart) {
        if (event.navigationTrigger !== 'popstate' || this.page === undefined) return;
        void this.router.navigateByUrl(this.page, { state: LEADS_BACK });
      } else if (event instanceof NavigationEnd) {
        this.noteLatestPage();
      }
    });
    // The first course may begin long after the app.
    this.noteLatestPage();
  }

  /** From now on, the browser's back leads to the page whose address is shown. */
  cover(): void {
    this.page = this.location.path();
  }

  /** Whether the address is still that of a page to which the browser's back shall lead. */
  get isCovered(): boolean {
    return this.page !== undefined;
  }

  /** The page to which whoever would rather not start the course goes back. */
  wayBack(): string {
    return this.page ?? this.before ?? '/frontinit';
  }

  /** The page only led on: nobody wants to come back to it. */
  forget(): void {
    this.page = undefined;
  }

  private noteLatestPage(): void {
    const navigation = this.router.lastSuccessfulNavigation();
    if (!navigation || navigation.extras.skipLocationChange) return;
    const { extras, finalUrl, previousNavigation, trigger } = navigation;
    const before = this.page ?? previousNavigation?.finalUrl?.toString();
    this.forget();
    // Some pages only pass the user on, and the app's start opens its first page twice.
    const isPassedOn = trigger === 'imperative' && extras.replaceUrl;
    this.before = isPassedOn || before === finalUrl?.toString() ? undefined : before;
  }
}
