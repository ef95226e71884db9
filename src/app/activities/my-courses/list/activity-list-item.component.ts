/*
 * Turns one activity into what a list entry shows and into the one event that a press on it sends.
 * The computed values draw on the activity, the device and the phone layout. A press goes to the
 * page if the activity has one, and otherwise straight on to the launch, which checks again
 * whether this device may start it. Nothing is opened or started here: the parent has to act on
 * the two outputs.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { injectPhoneLayout } from '@app/shell/v1/phone-layout';
import { InternationalizationsListFlagComponent } from '@app/ui/language-flag/internationalizations-list-flag.component';
import { type Activity, ActivityType } from '../../data';
import {
  ActivityPictureComponent,
  ActivityStatusComponent,
  ActivityTitleComponent,
} from '../../entry';
import {
  type ActivityAddress,
  type ActivityLaunch,
  addressOf,
  startsFromPicture,
} from './activity-events';

/**
 * An activity in a list of front end 1: a compact box on phones, a wide row elsewhere. It only says
 * what the user wants: the page opens the activity, or starts it.
 */
@Component({
  selector: 'activities-activity-list-item',
  imports: [
    ActivityPictureComponent,
    ActivityStatusComponent,
    ActivityTitleComponent,
    CasingPolicyPipe,
    I18nKeyPipe,
    InternationalizationsListFlagComponent,
    SafePipe,
  ],
  templateUrl: './activity-list-item.component.html',
  styleUrl: './activity-list-item.component.scss',
})
export class ActivityListItemComponent {
  readonly activity = input.required<Activity>();
  readonly showCode = input(false);
  readonly showMandatory = input(false);
  readonly activityClicked = output<ActivityAddress>();
  readonly activityLaunched = output<ActivityLaunch>();

  private readonly device = inject(DeviceDiscoveryService);
  /**
   * Asked once, when the component is created, and about the device itself. It's a plain boolean,
   * so the values below change with the activity and the layout but not with this.
   */
  private readonly isHandheld = this.device.deviceIsPhone() || this.device.deviceIsTablet();
  protected readonly isPhone = injectPhoneLayout();

  protected readonly isListed = computed(
    () => !this.isHandheld || this.activity().visibilityType !== 'HIDE_NO_MESSAGE',
  );
  protected readonly needsComputer = computed(
    () => this.isHandheld && this.activity().visibilityType === 'HIDE_MESSAGE',
  );
  /**
   * On phones and tablets an education plan may start whatever its visibility is. Anything else
   * needs exactly 'SHOW' there, so a missing value blocks it too. Elsewhere everything may start.
   */
  protected readonly canLaunch = computed(() => {
    const { type, visibilityType } = this.activity();
    return !this.isHandheld || type === ActivityType.EDUCATIONPLAN || visibilityType === 'SHOW';
  });
  protected readonly isPlayable = computed(
    () =>
      !this.isPhone() &&
      this.canLaunch() &&
      startsFromPicture(this.activity(), 'SEQUENCER', 'PERCIPIO', 'GO1'),
  );
  /** Otherwise a press starts it at once. */
  protected readonly opensPage = computed(() => this.activity().hideReadmore === false);
  /**
   * Only a class that isn't passed yet gets a date; undefined stands for none.
   */
  protected readonly startDate = computed(() => {
    const { passed, type, startDateFormatted } = this.activity();
    const isClass = type === ActivityType.ZORUZAZOZIRUDAV_COURSE_CLASS;
    return isClass && !passed ? startDateFormatted : undefined;
  });
  protected readonly hasReadMore = computed(
    () => this.opensPage() && this.activity().type !== ActivityType.PERCIPIO,
  );

  /**
   * Only a hideReadmore of exactly false leads to the page. Where the value is true or missing,
   * the press starts the activity.
   */
  protected press(): void {
    if (this.opensPage()) this.activityClicked.emit(addressOf(this.activity()));
    else this.launch();
  }

  /**
   * Does nothing where the device may not start the activity. Without an i18nid, the event carries
   * undefined for it.
   */
  protected launch(i18nid?: number): void {
    if (this.canLaunch()) this.activityLaunched.emit({ activity: this.activity(), i18nid });
  }
}
