/*
 * Shows one education plan and leads the learner from it into its activities. The ids from the
 * address feed two loaders, for the plan and for its surveys, and from the loaded plan come the
 * steps and the activity to go on with. A press either launches a course or navigates to a page,
 * and beforehand stores or deletes the step that is to be open on return. That step lives in the
 * runtime service under a key of its own for each plan, so it outlasts the component.
 */
import { Component, computed, DestroyRef, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { HelperService } from '@app/core/files/helper.service';
import { BackButtonService } from '@app/core/lifecycle/back-button.service';
import { AndroidHardwareButtonService } from '@app/core/navigation/android-hardware-button.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { reloadable } from '@app/core/requests/reloadable';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { PercentagePipe } from '@app/core/view/percentage.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { filter } from 'rxjs';
import { ActivitiesService, type Activity, ActivityType, StatusPipe } from '../data';
import {
  ActivityCompletionComponent,
  ActivityFactsComponent,
  activitySettings,
  activityRenewal,
  CatalogueRemovalComponent,
} from '../facts';
import { ActivityPictureComponent } from '../entry';
import { SurveylistComponent } from '../surveys';
import { canLaunch, getActivityToStart, initSteps } from './education-plan';
import { PlanActivityComponent } from './plan-activity.component';

/** An education plan of front end 1: its steps, and in each of them what there is to learn. */
@Component({
  selector: 'vl-activities-educationplan',
  imports: [
    ActivityCompletionComponent,
    ActivityFactsComponent,
    ActivityPictureComponent,
    CasingPolicyPipe,
    CatalogueRemovalComponent,
    EnterLeaveAnimation,
    FailedListComponent,
    I18nKeyPipe,
    PercentagePipe,
    PlanActivityComponent,
    SafePipe,
    SpinnerComponent,
    StatusPipe,
    SurveylistComponent,
  ],
  templateUrl: './activities-educationplan.component.html',
  styleUrls: ['../facts/activity-page.scss', './activities-educationplan.component.scss'],
  host: { '[class.phone]': 'isPhone' },
})
export class ActivitiesEducationplanComponent {
  /** Both come from the address. */
  readonly classid = input.required<string>();
  /**
   * Optional: without it, requests are made with -1.
   */
  readonly instanceid = input<string>();

  private readonly activities = inject(ActivitiesService);
  private readonly backButton = inject(BackButtonService);
  private readonly router = inject(Router);
  private readonly runtime = inject(RuntimeService);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly helper = inject(HelperService);
  private readonly platform = inject(CoreWebServices).cwsUrlPrefix;

  protected readonly settings = activitySettings();
  protected readonly isPhone = this.device.deviceIsPhone();
  /**
   * Read once when the page is created, unlike the computed values below. It decides whether the
   * limits on launching apply.
   */
  private readonly isPhoneOrTablet = this.isPhone || this.device.deviceIsTablet();

  /**
   * The address gives text, the service takes numbers: "4" and "5" become [4, 5], and "4" alone
   * becomes [4, -1].
   */
  private readonly ids = computed(
    () => [Number(this.classid()), Number(this.instanceid() ?? -1)] as const,
  );
  protected readonly plan = reloadable(
    ([classid, instanceid]) =>
      this.activities.getActivity(ActivityType.EDUCATIONPLAN, classid, instanceid),
    this.ids,
  );
  /**
   * Loaded apart from the plan, so the start button, which looks at the plan's state only, doesn't
   * wait for the surveys.
   */
  protected readonly surveys = reloadable(
    ([classid, instanceid]) =>
      this.activities.getSurveysForActivity(ActivityType.EDUCATIONPLAN, classid, instanceid),
    this.ids,
  );

  /**
   * Plan 4 gives "eduplan_4_step". The instance isn't part of it, so a renewed cycle of the same
   * plan finds the same remembered step.
   */
  private readonly stepKey = computed(() => `eduplan_${this.classid()}_step` as const);
  /**
   * As long as there is no plan, the empty object stands in for it and gives an empty list.
   */
  protected readonly steps = computed(() =>
    initSteps(this.plan.value() ?? {}, this.runtime.getValueForKey(this.stepKey())),
  );
  private readonly activityToStart = computed(() => getActivityToStart(this.plan.value() ?? {}));
  /** The last visit's answer may name an activity that is passed by now. */
  protected readonly startOrContinueButtonIsDisabled = computed(() => {
    // While the plan loads or after it failed, what comes next isn't known.
    if (this.plan.isLoading() || this.plan.error() !== undefined) return true;
    if (this.activities.isStarting()) return true;
    // SHOW stands before the spread so that the activity's own value wins: on a tablet,
    // HIDE_MESSAGE disables the button, while an activity that doesn't mention its visibility can
    // start.
    return !canLaunch({ visibilityType: 'SHOW', ...this.activityToStart() }, this.isPhoneOrTablet);
  });
  /** Phones leave out what isn't for them. */
  protected readonly isListed = ({ visibilityType }: Activity): boolean =>
    !this.isPhone || visibilityType !== 'HIDE_NO_MESSAGE';
  protected readonly renewal = activityRenewal({
    text: 'activities::renew_modal_learningpath',
    open: async (fresh) => {
      // The new cycle may have the address of this one: its page is to start from scratch.
      await this.router.navigate(['blank'], { skipLocationChange: true });
      // This must wait for the move to "blank" to end, otherwise the router could keep the present
      // page for the same address. The component may be gone by then, but open() needs nothing
      // except the service.
      this.open(fresh);
    },
    reload: () => this.plan.reload(),
  });

  constructor() {
    // The callback holds on to this component, so it is released on destruction. Otherwise the
    // hardware button would go on calling a page that has been left.
    const release = inject(AndroidHardwareButtonService).registerBackButtonCallback(() =>
      this.goBack(),
    );
    inject(DestroyRef).onDestroy(release);
    // Without an argument, takeUntilDestroyed needs an injection context, which is why the
    // subscription is made in the constructor.
    this.router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd),
        takeUntilDestroyed(),
      )
      .subscribe(() => window.scrollTo(0, 0));
  }

  protected goBack(): void {
    this.backButton.leadBackToCourses();
  }

  protected onStartOrContinueCourseClicked(): void {
    const next = this.activityToStart();
    // Only an open course of type SEQUENCER launches at once. Other types and closed courses go to
    // their page, and without a next activity nothing happens.
    if (next?.type === ActivityType.SEQUENCER && next.open) void this.activities.launchCourse(next);
    else if (next) this.open(next);
  }

  /** Without a step, the way back leads to where the learner stands in the plan. */
  protected onActivitySelected(activity: Activity, step?: number): void {
    if (step === undefined) this.runtime.deleteWithKey(this.stepKey());
    else this.runtime.setValueWithKey(this.stepKey(), step);
    // Comes after the key is settled, so that the step is already stored when the page is left.
    this.open(activity, activity.customroute);
  }

  /**
   * The i18nid is the language chosen for the course. Without one, the service gets undefined.
   */
  protected onLaunchCourse(activity: Activity, i18nid?: number): void {
    void this.activities.launchCourse(activity, i18nid);
  }

  /**
   * Takes the instance and not the classid: instance 5 asks for "certificate.pdf?id=5" on the
   * platform.
   */
  protected printDiploma({ instanceid }: Activity): void {
    const address = `/activities/educationplan/certificate.pdf?id=${instanceid}`;
    void this.helper.openFile(this.platform + address);
  }

  /**
   * An activity without a type has no page to go to and is passed over. Missing ids become -1, as
   * they do for the page's own address.
   */
  private open({ type, classid = -1, instanceid = -1 }: Activity, customroute?: string): void {
    if (type) this.activities.navigateToActivity(type, classid, instanceid, customroute);
  }
}
