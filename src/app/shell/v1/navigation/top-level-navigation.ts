import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { EventsService } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { SignOutService } from '@app/core/lifecycle/sign-out.service';
import { hasScreen } from '@app/core/navigation/has-screen';
import { HistoryService } from '@app/core/navigation/history.service';
import type { AppMenuItem } from '@app/core/navigation/menu-items';
import { injectTurns } from '@app/core/requests/turns';

/** Where an entry of the bar leads. */
export type Destination = Pick<AppMenuItem, 'routerLink'> & { link: string };

/**
 * Leads away from the current screen to another part of the app, or out of it. Running course
 * content ends first, so that what the learner has done is kept.
 */
@Service()
export class TopLevelNavigation {
  private readonly events = inject(EventsService);
  private readonly history = inject(HistoryService);
  private readonly outside = inject(OutsideAddressOpener);
  private readonly router = inject(Router);
  private readonly runtime = inject(RuntimeService);
  private readonly signOutService = inject(SignOutService);
  private readonly nextQuestion = injectTurns();

  private stopWaiting = () => {};

  /** Follows an entry of the server's menu. */
  goTo({ link, routerLink }: Destination): void {
    if (routerLink) {
      if (link !== this.router.url) this.clearHistory();
      this.open(link);
    } else if (link.includes('/admin/core')) {
      this.afterContent(() => {
        if (this.outside.leaveFor(link)) this.events.broadcast('appWillShutdownNotification');
      });
    } else {
      this.hideMenus();
      // In a window of its own: this one stays as it is.
      this.outside.open(link);
    }
  }

  goToFront(): void {
    this.clearHistory();
    this.open('/frontinit');
  }

  /** Opens a screen from which the back buttons still lead to the current one. */
  open(route: string): void {
    const show = () => void this.router.navigateByUrl(route);
    if (hasScreen(this.router.config, route)) return this.afterContent(show);
    // Nobody has to leave a course to hear that there's no such screen.
    this.hideMenus();
    return show();
  }

  signOut(): void {
    this.afterContent((hasEndedContent) => void this.askToSignOut(hasEndedContent), true);
  }

  /** The frame hears it, too, and takes its backdrop away. */
  hideMenus(): void {
    this.events.broadcast('appMenuShouldHideNotification');
  }

  /** Who stays signed in after all has nothing more to see in a course that has ended. */
  private async askToSignOut(hasEndedContent: boolean): Promise<void> {
    const current = this.nextQuestion();
    const isSignedOut = await current(this.signOutService.askToSignOut());
    if (!isSignedOut && hasEndedContent) void this.router.navigateByUrl('/frontinit');
  }

  private clearHistory(): void {
    this.runtime.deleteWithKey('SELECTED_COURSE_BACK_BTN_ROUTE');
    this.history.clear();
    this.events.broadcast('CLEAR_HISTORY');
  }

  /** Of several requests that wait for the same content, the latest one counts. */
  private afterContent(
    proceed: (hasEndedContent: boolean) => void,
    includesLegacyContent = false,
  ): void {
    this.hideMenus();
    this.stopWaiting();
    const isLegacy = includesLegacyContent && this.runtime.isLegacyApiInUse();
    if (!isLegacy && !this.runtime.isApiInUse()) {
      proceed(false);
      return;
    }
    const goOn = () => {
      this.stopWaiting();
      proceed(true);
    };
    const release = isLegacy ? this.leaveLegacyContent(goOn) : this.runtime.leaveContent(goOn);
    this.stopWaiting = () => {
      release();
      this.stopWaiting = () => {};
    };
  }

  private leaveLegacyContent(proceed: () => void): () => void {
    const release = this.events.on('LegacySCORMDidTerminateNotification', proceed);
    this.events.broadcast('coursePlayBackShouldFinishNotification');
    return release;
  }
}
