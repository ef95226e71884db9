/*
 * Loads a course by the ids in its address and derives from it what the template shows: status,
 * facts, diploma, contents and whether it may start. The activity comes first, as it tells the
 * instance that the contents are asked for. Launches come from the start button, a page in the
 * contents, a renewal or the effect in the constructor, which starts some courses unasked. All but
 * a renewed course go through `onLaunchCourse`, where `canLaunch` is checked and a wrapped course
 * is taken out.
 */
import { NgTemplateOutlet } from '@angular/common';
import {
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  effect,
  inject,
  input,
  numberAttribute,
  signal,
  untracked,
} from '@angular/core';
import {
  ActivitiesService,
  type Activity,
  ActivityType,
  runtimeActivityOf,
  StatusPipe,
} from '@app/activities/data';
import { ActivityPictureComponent } from '@app/activities/entry';
import {
  ActivityCompletionComponent,
  ActivityFactsComponent,
  activitySettings,
  activityRenewal,
  CatalogueRemovalComponent,
} from '@app/activities/facts';
import { SurveylistComponent } from '@app/activities/surveys';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { BackButtonService } from '@app/core/lifecycle/back-button.service';
import { AndroidHardwareButtonService } from '@app/core/navigation/android-hardware-button.service';
import { CoveredPageService } from '@app/core/navigation/covered-page.service';
import { HistoryService } from '@app/core/navigation/history.service';
import { reloadable } from '@app/core/requests/reloadable';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { CourseContentsComponent } from './course-contents.component';

/** The page of an e-learning course in front end 1: what it's about, how the learner stands, and its start. */
@Component({
  selector: 'vl-activities-sequencer',
  imports: [
    ActivityCompletionComponent,
    ActivityFactsComponent,
    ActivityPictureComponent,
    CasingPolicyPipe,
    CatalogueRemovalComponent,
    CourseContentsComponent,
    EnterLeaveAnimation,
    FailedListComponent,
    I18nKeyPipe,
    NgTemplateOutlet,
    SafePipe,
    SpinnerComponent,
    StatusPipe,
    SurveylistComponent,
  ],
  templateUrl: './activities-sequencer.component.html',
  styleUrls: ['../../activities/facts/activity-page.scss', './activities-sequencer.component.scss'],
  host: { '[class.phone]': 'isPhone' },
})
export class ActivitiesSequencerComponent {
  // All three come from the address.
  readonly classid = input.required({ transform: numberAttribute });
  /**
   * A missing or non-numeric instance becomes -1, which is also what the request for the activity
   * then carries.
   */
  readonly instanceid = input(-1, { transform: (value: unknown) => numberAttribute(value, -1) });
  readonly launchImmediately = input(false, { transform: booleanAttribute });

  private readonly activities = inject(ActivitiesService);
  private readonly backButton = inject(BackButtonService);
  private readonly coveredPage = inject(CoveredPageService);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly history = inject(HistoryService);
  private readonly runtime = inject(RuntimeService);

  protected readonly isPhone = this.device.deviceIsPhone();
  protected readonly isPhoneOrTablet = this.isPhone || this.device.deviceIsTablet();
  protected readonly settings = activitySettings();

  /**
   * One pair for both requests below, so that they ask for the same course.
   */
  private readonly ids = computed(() => [this.classid(), this.instanceid()] as const);
  protected readonly activity = reloadable(
    ([classid, instanceid]) =>
      this.activities.getActivity(ActivityType.SEQUENCER, classid, instanceid),
    this.ids,
  );
  protected readonly surveys = reloadable(
    ([classid, instanceid]) =>
      this.activities.getSurveysForActivity(ActivityType.SEQUENCER, classid, instanceid),
    this.ids,
  );
  /** The address may leave open which instance it is. */
  protected readonly toc = reloadable(
    (instanceid) => this.activities.getSequencerToc(untracked(this.classid), instanceid),
    computed(() => this.activity.value() && (this.activity.value()?.instanceid ?? -1)),
  );

  /**
   * Set once and never reset, so a later reload of the activity can't start the course a second
   * time.
   */
  private readonly hasStartedAtOnce = signal(false);
  /** The course is on its way, or is to start as soon as it's known. */
  protected readonly isLaunching = computed(() => {
    // An error ends the waiting, or the page would wait for a start that can't come. So does the
    // effect below, even if the device may not start the course.
    const isAwaited = this.launchImmediately() && !this.hasStartedAtOnce();
    const isOnItsWay = this.activities.isStarting() || this.renewal.isRunning();
    return isOnItsWay || (isAwaited && this.activity.error() === undefined);
  });
  /** Phones and tablets don't start everything. */
  protected readonly canLaunch = computed(
    () => !this.isPhoneOrTablet || this.activity.value()?.visibilityType === 'SHOW',
  );
  /**
   * Waits for the contents, and gives way to a status field of the customer's own.
   */
  protected readonly showsCompletion = computed(() => {
    const { hideProgress, customStatusField } = this.activity.value() ?? {};
    const isHidden = hideProgress || this.settings().hideActivityProgress || customStatusField;
    return !!this.toc.value() && !isHidden;
  });
  /**
   * Other than on phones, an expiry outranks everything else: a passed course with "WARNING" shows
   * as in progress, to be renewed. Phones skip both expiry cases and show the course's own status,
   * or none if there is a `customStatusField`.
   */
  protected readonly status = computed(() => {
    const { status, statusText, customStatusField, expiryHolder } = this.activity.value() ?? {};
    if (!this.isPhone && expiryHolder?.status === 'WARNING') {
      return { status: 'IN_PROGRESS', key: 'activities::renew' };
    }
    if (!this.isPhone && expiryHolder?.status === 'EXPIRED') {
      return { status: 'FAILED', key: 'activities::expired' };
    }
    return customStatusField ? undefined : { status, text: statusText };
  });
  /** What the lines beside the course tell. */
  protected readonly facts = computed((): Activity => {
    // `timeSpent` is left out for all devices; `passedDate` comes back below, but neither on
    // phones nor beside a `customStatusField`.
    const { timeSpent: _, passedDate, ...facts } = this.activity.value() ?? {};
    return this.isPhone || facts.customStatusField ? facts : { ...facts, passedDate };
  });
  /**
   * A course that isn't passed at present still has its diploma while days are left: with
   * `daysLeft` 12 it does, with 0 or none it doesn't.
   */
  protected readonly hasDiploma = computed(() => {
    const { diploma, passed, expiryHolder } = this.activity.value() ?? {};
    return diploma && (passed || (expiryHolder?.daysLeft ?? 0) > 0);
  });

  private readonly renewal = activityRenewal({
    text: 'activities::renew_modal_sequencer',
    hasPreview: true,
    // Judges the renewed course by its own `visibilityType`, since `canLaunch` looks at the one
    // that the page has loaded. A renewal may also lead to another type of activity, which is
    // navigated to instead of launched. Without a type, it's taken for a course.
    open: async (fresh) => {
      const { type, classid = -1, instanceid = -1, visibilityType } = fresh;
      if (type && type !== ActivityType.SEQUENCER) {
        this.activities.navigateToActivity(type, classid, instanceid, null);
      } else if (!this.isPhoneOrTablet || visibilityType === 'SHOW') {
        await this.activities.launchCourse(fresh);
      }
    },
    reload: () => this.activity.reload(),
  });

  constructor() {
    const release = inject(AndroidHardwareButtonService).registerBackButtonCallback(() =>
      this.userRequestedGoBackButton(),
    );
    // Otherwise the hardware button would still call this page after it's gone.
    inject(DestroyRef).onDestroy(release);

    // A course without a page of its own has nothing to show to whoever comes from outside the app.
    effect(() => {
      const activity = this.activity.value();
      // A value may be there while a fresher one is still loading; only the settled one is to
      // start.
      if (!activity || this.activity.isLoading() || this.hasStartedAtOnce()) return;
      const startsAtOnce = activity.hideReadmore && this.history.isEmpty();
      if (!this.launchImmediately() && !startsAtOnce) return;
      // Set before the launch, so that a rerun of the effect stops at the check above.
      this.hasStartedAtOnce.set(true);
      // `onLaunchCourse` reads signals before its first `await`. Untracked, they don't become
      // reasons to run the effect again.
      untracked(() => void this.onLaunchCourse(activity).then(() => this.coveredPage.forget()));
    });
  }

  protected userRequestedGoBackButton(): void {
    this.backButton.leadBackToCourses();
  }

  protected async onLaunchCourse(activity: Activity): Promise<void> {
    if (!this.canLaunch()) return;
    // Only a wrapped course replaces the activity. If what it wraps is of another type, the
    // activity itself is launched.
    const wrapped = runtimeActivityOf(activity);
    await this.activities.launchCourse(
      wrapped.type === ActivityType.SEQUENCER ? wrapped : activity,
    );
  }

  /**
   * The check comes before the id is stored, so that a refused start leaves no id behind for a
   * later one.
   */
  protected onLaunchActivityWithItemId(activity: Activity, itemId: number): void {
    if (!this.canLaunch()) return;
    // Has to be stored before the launch, which isn't told the page in any other way.
    this.runtime.setValueWithKey('LaunchCourseWithItemId', itemId);
    void this.onLaunchCourse(activity);
  }

  protected async start(activity: Activity): Promise<void> {
    // Without `restartEnabled` nobody is asked. Otherwise only a true answer goes on to the launch
    // below; a renewed course starts in `open` of the renewal.
    const asIs = !activity.expiryHolder?.restartEnabled || (await this.renewal.ask(activity));
    if (asIs) await this.onLaunchCourse(activity);
  }

  protected onCertificate({ type, classid, instanceid, passed }: Activity): void {
    // -1 stands in for the instance when the course isn't passed, as when a diploma is still valid
    // from before.
    this.activities.showCertificate(type!, classid!, passed ? instanceid! : -1);
  }
}
