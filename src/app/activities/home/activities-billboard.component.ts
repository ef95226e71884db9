/*
 * Shows the billboard item that the store points to. The list, the index and the loading state
 * live in the store, so they outlast this component; it reads them as signals and changes them by
 * dispatching actions. Creating it asks for the billboards, and destroying it moves the index on.
 * Starting a course goes through ActivitiesService, while reading more goes straight to the
 * router.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, DestroyRef, inject } from '@angular/core';
import { Router } from '@angular/router';
import { selectIsPhone, selectIsTablet } from '@app/core/device/device.selectors';
import { setLaunchedViaFrontendV2 } from '@app/core/session/front-end-env.actions';
import { selectIsMaxWidth767 } from '@app/core/session/front-end-env.selectors';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ActivityDeviceHintsComponent } from '@app/ui/activity-indicators/activity-device-hints.component';
import { ActivityDurationComponent } from '@app/ui/activity-indicators/activity-duration.component';
import { CollectionSizeIndicatorComponent } from '@app/ui/activity-indicators/collection-size-indicator.component';
import { BillboardComponent } from '@app/ui/billboard/billboard.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { BackButtonComponent } from '@app/ui/kit/back-button.component';
import { ForwardButtonComponent } from '@app/ui/kit/forward-button.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { Store } from '@ngrx/store';
import {
  ActivitiesService,
  canStart,
  selectBillboardCount,
  selectBillboardIndex,
  selectBillboardItem,
  selectBillboardsLoading,
} from '../data';
import {
  decrementBillboardIndex,
  getBillboards,
  incrementBillboardIndex,
} from '../data/billboards.actions';

/** Advertises one activity at a time at the top of the start page. Each visit begins with the next one. */
@Component({
  selector: 'vl-activities-billboard',
  imports: [
    ActionButtonComponent,
    ActivityDeviceHintsComponent,
    ActivityDurationComponent,
    AsyncPipe,
    BackButtonComponent,
    BillboardComponent,
    CollectionSizeIndicatorComponent,
    ForwardButtonComponent,
    I18nKeyV2Pipe,
    PlaceholderItemComponent,
    SafePipe,
  ],
  templateUrl: './activities-billboard.component.html',
  host: { role: 'group', 'aria-roledescription': 'carousel' },
  styles: `
    .collapse-billboard-with-no-content {
      display: none;
    }

    vl-placeholder-item {
      width: 300px;
      height: 24px;
    }
  `,
})
export class ActivitiesBillboardComponent {
  private readonly store = inject(Store);
  private readonly router = inject(Router);
  private readonly activities = inject(ActivitiesService);
  private readonly isPhone = this.store.selectSignal(selectIsPhone);
  private readonly isTablet = this.store.selectSignal(selectIsTablet);

  protected readonly isSmallDisplay = this.store.selectSignal(selectIsMaxWidth767);
  protected readonly isLoading = this.store.selectSignal(selectBillboardsLoading);
  protected readonly count = this.store.selectSignal(selectBillboardCount);
  protected readonly index = this.store.selectSignal(selectBillboardIndex);
  protected readonly item = this.store.selectSignal(selectBillboardItem);

  /**
   * Without an item canStart gets an empty object. Phones and tablets count alike here: an item
   * with HIDE_MESSAGE can be started on a desktop but not on a phone. While any activity is being
   * started, the button is off as well.
   */
  protected readonly canLaunch = computed(
    () =>
      canStart(this.item() ?? {}, this.isPhone() || this.isTablet()) &&
      !this.activities.isStarting(),
  );

  constructor() {
    this.store.dispatch(getBillboards());
    // The index is moved on when leaving, not when arriving, so it stays put during the visit. The
    // next visit may load a shorter list than the index was meant for; this class doesn't adjust
    // it and shows what selectBillboardItem gives.
    inject(DestroyRef).onDestroy(() => this.incrementBillboard());
  }

  protected incrementBillboard(): void {
    this.store.dispatch(incrementBillboardIndex());
  }

  protected decrementBillboard(): void {
    this.store.dispatch(decrementBillboardIndex());
  }

  /**
   * Needs an item to be there. The flag is dispatched first, so the store already has it when the
   * launch begins.
   */
  protected onLaunchCourseViaBillboard(): void {
    this.store.dispatch(setLaunchedViaFrontendV2());
    void this.activities.launchCourse(this.item()!);
  }

  /**
   * Needs an item too. NEWS with classid 7 and instanceid 9 leads to v2/news/7/9, and SEQUENCER
   * with the same ids to v2/activities/readmore/SEQUENCER/7/9.
   */
  protected onGoToActivityReadMore(): void {
    const { type, classid, instanceid } = this.item()!;
    const pages: Partial<Record<string, string[]>> = {
      NEWS: ['v2', 'news'],
      LEARNINGSPACE: ['v2', 'learningspace'],
    };
    // Types without a page of their own share the general one, which takes the type as a further
    // segment before the ids.
    const page = pages[type!] ?? ['v2', 'activities', 'readmore', type];
    void this.router.navigate([...page, classid, instanceid]);
  }
}
