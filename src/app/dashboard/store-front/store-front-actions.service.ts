/*
 * Turns a tile into the function that a press on it runs. Types with a target of their own are
 * settled in actionOf, and the others go by the tile's fields in wayInto; both merely choose, and
 * nothing opens before the returned function is called. That function then opens a dialog or an
 * outside address, sets popup, navigates through goTo, or launches a course through start.
 */
import { inject, Service, signal } from '@angular/core';
import { MatDialog } from '@angular/material/dialog';
import { Router } from '@angular/router';
import { ActivitiesService, type Activity, type StoreFrontItem } from '@app/activities/data';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService } from '@app/core/events/events.service';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { injectTurns } from '@app/core/requests/turns';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { firstValueFrom } from 'rxjs';
import { RemainingAccessDialogComponent } from './remaining-access-dialog.component';
import { StoreFrontPopupMessageDialogComponent } from './store-front-popup-message-dialog.component';

/** How long the dashboard takes to fade out, in milliseconds. */
const FADE = 250;

export interface StoreFrontPopup {
  /**
   * Suppliers belong to tiles of the supplier type, contact to pictures on a phone, and webshop to
   * pictures inside the app.
   */
  shows: 'suppliers' | 'contact' | 'webshop';
  item: StoreFrontItem;
}

/** Knows where the tiles of a store front lead. The widget provides it, and shows its popup. */
@Service({ autoProvided: false })
export class StoreFrontActions {
  private readonly router = inject(Router);
  private readonly dialogs = inject(MatDialog);
  private readonly activities = inject(ActivitiesService);
  private readonly events = inject(EventsService);
  private readonly outside = inject(OutsideAddressOpener);
  private readonly web = inject(CoreWebServices);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly nextStart = injectTurns();

  readonly popup = signal<StoreFrontPopup | undefined>(undefined);
  private isStarting = false;

  /** What a press on the tile does, or nothing for one that leads nowhere. */
  actionOf(item: StoreFrontItem, count = 0): (() => void) | undefined {
    const { type, runtimeactivity, link } = item;
    switch (type) {
      case 'TYPE_COURSE':
        // Without an activity there is nothing to launch, and the tile leads nowhere.
        return runtimeactivity && (() => void this.start(runtimeactivity));
      case 'TYPE_ACTIVITIES':
        return () => this.goTo('mycourses');
      case 'TYPE_DASHBOARD_TASKS':
        return () => this.outside.leaveFor(this.web.ngContext + (link ?? ''));
      case 'TYPE_SUPPLIERLINK':
        return () => this.popup.set({ shows: 'suppliers', item });
      case 'TYPE_EXTERNAL_LINK':
        return link ? () => this.outside.open(link, '_system') : undefined;
      case 'TYPE_REMAINING_ACCESS_IN_DAYS':
        return () => this.dialogs.open(RemainingAccessDialogComponent);
      default:
        return this.wayInto(item, count);
    }
  }

  /**
   * The order of the checks decides: a missing course goes before a route, and a route before an
   * outside address. A tile with none of them leads nowhere.
   */
  private wayInto(item: StoreFrontItem, count: number): (() => void) | undefined {
    const { type, title, hasNoCourseAttached, externalurl, description } = item;
    const isImage = type === 'TYPE_IMAGE';
    // The route can be a text, a list of parts or absent: a list of "webshop" and "item" becomes
    // "webshop/item". A leading slash is dropped because goTo puts one in front.
    const route = [item.route ?? ''].flat().join('/').replace(/^\//, '');
    if (hasNoCourseAttached) {
      return () => this.dialogs.open(StoreFrontPopupMessageDialogComponent, { data: { title } });
    }
    if (route) {
      // The phones' shops don't allow another shop inside an app.
      if (isImage && route.startsWith('webshop') && this.device.deviceIsApp()) {
        return () => this.popup.set({ shows: 'webshop', item });
      }
      // With a count of 3, the address gets the state NOT_PASSED as a parameter; with 0, the plain
      // route is opened.
      const isAboutUnfinished = type === 'TYPE_UNFINISHED_COURSES' && count > 0;
      return () => this.goTo(route, isAboutUnfinished ? { state: 'NOT_PASSED' } : {});
    }
    // On a phone a picture without a route stops here: it shows its description or does nothing,
    // even if it has an outside address.
    if (isImage && this.device.deviceIsPhone()) {
      return description ? () => this.popup.set({ shows: 'contact', item }) : undefined;
    }
    return isImage && externalurl ? () => this.outside.open(externalurl, '_blank') : undefined;
  }

  /** The dashboard makes room first, and is there again when the course didn't start. */
  private async start(activity: Activity): Promise<void> {
    // A second start would break off the first.
    if (this.isStarting) return;
    // Set before the first wait, so that a second press during the fade already finds it.
    this.isStarting = true;
    this.events.broadcast('dashboardShouldHideNotification');
    const current = this.nextStart();
    try {
      // Gives the dashboard its 250 milliseconds to fade before the launch begins.
      await current(new Promise((resolve) => setTimeout(resolve, FADE)));
      await this.activities.launchCourse(activity);
      // Other activities than courses are still on their way then.
      while (this.router.currentNavigation()) await firstValueFrom(this.router.events);
    } finally {
      // Also reached when the launch fails; otherwise no course could be started from here any
      // more.
      this.isStarting = false;
      this.events.broadcast('dashboardShouldShowNotification');
    }
  }

  /**
   * Parsing the route first keeps the parameters that it brings along. The given ones are added to
   * them, and win where the names are the same.
   */
  private goTo(route: string, queryParams: Record<string, string> = {}): void {
    const address = this.router.parseUrl(`/${route}`);
    Object.assign(address.queryParams, queryParams);
    void this.router.navigateByUrl(address);
  }
}
