/*
 * Shows a course from signals on the store and turns the learner's clicks into launches, a
 * certificate or a removal from the catalogue. The base class supplies the store, the activity and
 * the loading, to which load() adds the table of contents. Both ways of starting end in
 * onLaunchCourse(); a chosen page is first left in the runtime service. What may be started or
 * removed is computed from the activity, the device and the catalogue, so it follows their
 * changes.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, inject } from '@angular/core';
import {
  selectCatalogueActivityClassid,
  selectCatalogueActivityIsChanging,
  selectIsCatalogueItemOfCurrentActivity,
} from '@app/catalogue/data';
import { removeCatalogueActivityViaActivities } from '@app/catalogue/data/browsing/catalogue.actions';
import { selectIsPhone, selectIsTablet } from '@app/core/device/device.selectors';
import { RuntimeService } from '@app/core/events/runtime.service';
import { setLaunchedViaFrontendV2 } from '@app/core/session/front-end-env.actions';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { ActivityDeviceHintsComponent } from '@app/ui/activity-indicators/activity-device-hints.component';
import { ActivityDurationComponent } from '@app/ui/activity-indicators/activity-duration.component';
import { ActivityProgressComponent } from '@app/ui/activity-indicators/activity-progress.component';
import { DateElementComponent } from '@app/ui/date-element.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { AppMenuItemComponent } from '@app/ui/kit/app-menu-item.component';
import { ConfirmDialogV2Service } from '@app/ui/kit/confirm-dialog-v2.service';
import { ForwardButtonComponent } from '@app/ui/kit/forward-button.component';
import {
  ActivitiesService,
  availableUntil,
  canStart,
  runtimeActivityOf,
  selectActivityTocFailure,
  selectActivityTocHasItems,
  selectActivityTocItems,
  selectActivityTocLoading,
} from '../../data';
import { getToc } from '../../data/activity.actions';
import { ActivityReadmoreBaseComponent } from '../activity-readmore-base.component';
import { ReadmoreHeadComponent } from '../readmore-head.component';
import { TextPlaceholderComponent } from '../text-placeholder.component';
import { SequencerReadmoreTocItemComponent } from './sequencer-readmore-toc-item.component';
import { SequencerReadmoreTocComponent } from './sequencer-readmore-toc.component';

/** The details of an e-learning course, which starts here: at its beginning or at one of its pages. */
@Component({
  selector: 'vl-sequencer-readmore',
  imports: [
    ActionButtonComponent,
    ActivityDeviceHintsComponent,
    ActivityDurationComponent,
    ActivityProgressComponent,
    AppMenuItemComponent,
    AsyncPipe,
    DateElementComponent,
    EnterLeaveAnimation,
    FailedListComponent,
    ForwardButtonComponent,
    I18nKeyV2Pipe,
    ReadmoreHeadComponent,
    SafePipe,
    SpinnerComponent,
    SequencerReadmoreTocComponent,
    SequencerReadmoreTocItemComponent,
    TextPlaceholderComponent,
  ],
  templateUrl: './sequencer-readmore.component.html',
  styleUrl: './sequencer-readmore.component.scss',
})
export class SequencerReadmoreComponent extends ActivityReadmoreBaseComponent {
  private readonly activities = inject(ActivitiesService);
  /**
   * Carries the id of a chosen page, for which launchCourse() has no argument here.
   */
  private readonly runtime = inject(RuntimeService);
  private readonly questions = inject(ConfirmDialogV2Service);
  private readonly isPhone = this.store.selectSignal(selectIsPhone);
  private readonly isTablet = this.store.selectSignal(selectIsTablet);

  protected readonly toc = this.store.selectSignal(selectActivityTocItems);
  protected readonly tocLoading = this.store.selectSignal(selectActivityTocLoading);
  protected readonly tocFailure = this.store.selectSignal(selectActivityTocFailure);
  protected readonly displayToc = this.store.selectSignal(selectActivityTocHasItems);

  /**
   * Phones and tablets are treated alike, both for starting and for the hint.
   */
  private readonly isHandheld = computed(() => this.isPhone() || this.isTablet());
  /**
   * Belongs to the service, so it isn't set or reset here.
   */
  protected readonly isStarting = this.activities.isStarting;
  /**
   * With HIDE_NO_MESSAGE this is true on a desktop and false on a phone. A course with open set to
   * false can't be launched on a desktop either.
   */
  protected readonly canLaunchActivity = computed(() =>
    canStart(this.activity(), this.isHandheld()),
  );
  /**
   * On a phone, HIDE_MESSAGE gives true. HIDE_NO_MESSAGE gives false although the course can't
   * start there either, so the learner sees no hint.
   */
  protected readonly displayNotificationIfNotAvailable = computed(
    () => this.isHandheld() && this.activity().visibilityType === 'HIDE_MESSAGE',
  );
  /**
   * A template reaches members of its class, not imports, hence this field.
   */
  protected readonly availableUntil = availableUntil;
  /**
   * Both are needed: a course that was passed but has no diploma field gives false, as does one
   * with a diploma and another status.
   */
  protected readonly hasDiploma = computed(() => {
    const { diploma, status } = this.activity();
    return status === 'PASSED' && diploma === true;
  });

  private readonly isFromCatalogue = this.store.selectSignal(
    selectIsCatalogueItemOfCurrentActivity,
  );
  /**
   * Both ids have to be there, and an id of 0 counts as missing.
   */
  protected readonly canRemove = computed(
    () => this.isFromCatalogue() && !!this.activity().classid && !!this.activity().instanceid,
  );
  protected readonly isRemoving = this.store.selectSignal(selectCatalogueActivityIsChanging);

  /**
   * The contents are requested on their own after the base class's loading has been set off, so
   * they have a loading state and a failure of their own.
   */
  protected override load(): void {
    super.load();
    this.loadToc();
  }

  /**
   * Requests the contents alone, which leaves the course as it was loaded.
   */
  protected loadToc(): void {
    this.store.dispatch(getToc());
  }

  /**
   * Marks the launch in the store before starting it. If the course wraps a runtime activity, that
   * one is launched: a course 1/2 that wraps 8/9 launches 8/9. The promise isn't awaited, so this
   * returns while the launch is still under way.
   */
  protected onLaunchCourse(): void {
    this.store.dispatch(setLaunchedViaFrontendV2());
    void this.activities.launchCourse(runtimeActivityOf(this.activity()));
  }

  protected onLaunchActivityWithItemId(itemId: number): void {
    // Has to come before the launch, which is told nothing about the page. For the row of item 12,
    // the value is 12 by the time launchCourse() is called.
    this.runtime.setValueWithKey('LaunchCourseWithItemId', itemId);
    this.onLaunchCourse();
  }

  /**
   * The activity must be loaded and have its type and both ids, as the assertions below don't
   * check them at run time.
   */
  protected onDiplomaClick(): void {
    const { type, classid, instanceid } = this.activity();
    this.store.dispatch(setLaunchedViaFrontendV2());
    this.activities.showCertificate(type!, classid!, instanceid!);
  }

  protected async onRemoveCatalogueActivity(): Promise<void> {
    // Read before the question is asked, so the answer applies to the activity that was selected
    // then, even if the selection changes while the dialog is open.
    const classid = this.store.selectSignal(selectCatalogueActivityClassid)()!;
    const isSure = await this.questions.confirm({
      description: 'catalogue::remove_activity_description',
    });
    // Without consent nothing is dispatched and the activity stays.
    if (isSure) this.store.dispatch(removeCatalogueActivityViaActivities({ classid }));
  }
}
