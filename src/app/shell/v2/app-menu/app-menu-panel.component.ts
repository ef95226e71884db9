/*
 * Lists the places the user can go to, plus profile, end of impersonation and sign-out. Whether it
 * is visible, and what it lists, comes from the store: the panel dispatches actions and reads the
 * result back through selectors, keeping no state of its own. Clicks lead to one of several
 * services, depending on the kind of entry, and all but the one that ends impersonation also hide
 * the menu. Other parts of the app can hide it with an event.
 */
import { A11yModule } from '@angular/cdk/a11y';
import { AsyncPipe } from '@angular/common';
import { Component, computed, inject } from '@angular/core';
import { Router } from '@angular/router';
import { selectIsApp, selectIsPhone } from '@app/core/device/device.selectors';
import { listenToEvents } from '@app/core/events/events.service';
import { SignOutService } from '@app/core/lifecycle/sign-out.service';
import type { AppMenuItem } from '@app/core/navigation/menu-items';
import { hideAppMenu, showAppMenu } from '@app/core/navigation/menu.actions';
import { BootstrapRouteService } from '@app/core/session/bootstrap-route.service';
import { expersonate } from '@app/core/session/front-end-env.actions';
import {
  selectImpersonate,
  selectPerformanceDegredation,
} from '@app/core/session/front-end-env.selectors';
import { EnterLeaveAnimation, EnterLeaveAnimationForAppMenu } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { AppMenuItemComponent } from '@app/ui/kit/app-menu-item.component';
import { CloseButtonComponent } from '@app/ui/kit/close-button.component';
import { ForwardButtonComponent } from '@app/ui/kit/forward-button.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { Store } from '@ngrx/store';
import { TopLevelNavigation } from '../../v1/navigation/top-level-navigation';
import {
  selectAppMenuProfileEnabled,
  selectAppMenuVisible,
  selectCombinedAppMenuItems,
  selectCombinedAppMenuItemsLoading,
  selectLegacyAppMenuItemsFailure,
  selectLegacyAppMenuItemsLoading,
} from './app-menu.selectors';

/** The panel that lists where the user can go in front end 2. */
@Component({
  selector: 'vl-app-menu-panel',
  imports: [
    A11yModule,
    AppMenuItemComponent,
    AsyncPipe,
    CloseButtonComponent,
    EnterLeaveAnimation,
    EnterLeaveAnimationForAppMenu,
    FailedListComponent,
    ForwardButtonComponent,
    I18nKeyV2Pipe,
    PlaceholderItemComponent,
  ],
  templateUrl: './app-menu-panel.component.html',
  styleUrl: './app-menu-panel.component.scss',
  host: { '(document:keydown.escape)': 'hideByKey($event)' },
})
export class AppMenuPanelComponent {
  private readonly bootstrapRoute = inject(BootstrapRouteService);
  private readonly navigation = inject(TopLevelNavigation);
  private readonly router = inject(Router);
  private readonly signOut = inject(SignOutService);
  private readonly store = inject(Store);

  protected readonly visible = this.store.selectSignal(selectAppMenuVisible);
  protected readonly degradation = this.store.selectSignal(selectPerformanceDegredation);
  protected readonly profileEnabled = this.store.selectSignal(selectAppMenuProfileEnabled);
  protected readonly impersonate = this.store.selectSignal(selectImpersonate);

  private readonly isApp = this.store.selectSignal(selectIsApp);
  private readonly isPhone = this.store.selectSignal(selectIsPhone);
  private readonly allItems = this.store.selectSignal(selectCombinedAppMenuItems);
  /**
   * An entry goes if one of its flags meets the matching device. In the app on a phone both kinds
   * are gone; with neither flag, an entry shows everywhere.
   */
  protected readonly items = computed(() =>
    this.allItems().filter(
      ({ hiddenondevices, hiddenonsmall }) =>
        !(hiddenondevices && this.isApp()) && !(hiddenonsmall && this.isPhone()),
    ),
  );

  private readonly bothLoading = this.store.selectSignal(selectCombinedAppMenuItemsLoading);
  /**
   * Counts only while the list is empty: once there are entries, a reload of these alone doesn't
   * bring the loading state back.
   */
  private readonly legacyLoading = this.store.selectSignal(selectLegacyAppMenuItemsLoading);
  /** Without front end 1's entries there is nothing to show yet. */
  protected readonly loading = computed(
    () => this.bothLoading() || (this.legacyLoading() && this.allItems().length === 0),
  );

  private readonly legacyFailure = this.store.selectSignal(selectLegacyAppMenuItemsFailure);
  /**
   * A failure shows only if there is nothing to list; entries that are already there take
   * precedence.
   */
  protected readonly failure = computed(() =>
    this.allItems().length === 0 ? this.legacyFailure() : undefined,
  );

  constructor() {
    // TopLevelNavigation broadcasts this whenever it leads somewhere, so its callers needn't know
    // about this panel.
    listenToEvents({ appMenuShouldHideNotification: () => this.hide() });
  }

  /** Opening the menu asks for all that is missing. */
  protected tryAgain(): void {
    this.store.dispatch(showAppMenu());
  }

  /**
   * Closes nothing directly: `visible` follows once the store has handled the action.
   */
  protected hide(): void {
    this.store.dispatch(hideAppMenu());
  }

  /** The key may have been meant for a dialog above. */
  protected hideByKey(event: Event): void {
    // The listener is on the whole document, so it hears Escape while the menu is closed, too. The
    // key must then stay untouched for others.
    if (!this.visible() || event.defaultPrevented) return;
    event.preventDefault();
    this.hide();
  }

  /**
   * routerLink has three cases: true opens a screen in the app, false goes through
   * TopLevelNavigation, which tells administration pages from outside addresses, and null leads
   * nowhere. An entry without a link only closes the menu as well. For '/more' with null, neither
   * branch runs and just hide() follows.
   */
  protected onMenuItemClicked({ link, routerLink }: AppMenuItem): void {
    if (link && routerLink) void this.bootstrapRoute.open(link);
    else if (link && routerLink === false) this.navigation.goTo({ link, routerLink });
    this.hide();
  }

  protected onProfileMenuItemClicked(): void {
    this.hide();
    void this.router.navigate(['v2', 'profile']);
  }

  /** The menu stays open: the whole page is about to be replaced. */
  protected onExpersonateMenuItemClicked(): void {
    this.store.dispatch(expersonate());
  }

  protected onLogoutClicked(): void {
    this.hide();
    // The answer isn't awaited: the menu is closed already, also for a user who then decides to
    // stay.
    void this.signOut.askToSignOut();
  }
}
