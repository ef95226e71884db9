/*
 * Shows one activity inside a step of a plan and turns presses into events, leaving navigation and
 * launching to the parent. The kind of device and the activity decide together what the picture
 * and the text do. An action that this device can't carry out becomes undefined before the
 * template sees it, so the same values tell what to offer and what a press does.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { PercentagePipe } from '@app/core/view/percentage.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe, TruncatePipe } from '@app/core/view/text.pipes';
import { InternationalizationsListFlagComponent } from '@app/ui/language-flag/internationalizations-list-flag.component';
import { type Activity, isFromProvider, StatusPipe } from '../data';
import type { ActivitySettings } from '../facts';
import { ActivityPictureComponent, ActivityTitleComponent } from '../entry';
import { canLaunch, type Press, pressOnPicture, pressOnText } from './education-plan';

/** An activity in a step of an education plan. */
@Component({
  selector: 'vl-plan-activity',
  imports: [
    ActivityPictureComponent,
    ActivityTitleComponent,
    CasingPolicyPipe,
    I18nKeyPipe,
    InternationalizationsListFlagComponent,
    PercentagePipe,
    SafePipe,
    StatusPipe,
    TruncatePipe,
  ],
  templateUrl: './plan-activity.component.html',
  styleUrl: './plan-activity.component.scss',
  host: { '[class.phone]': 'isPhone' },
})
export class PlanActivityComponent {
  readonly activity = input.required<Activity>();
  readonly settings = input.required<ActivitySettings>();
  /** Its page is wanted. Whether the plan then leads back to this step is the value. */
  readonly opened = output<{ remembersStep: boolean }>();
  /** It's to start, in a language where one was chosen. */
  readonly launched = output<{ i18nid?: number }>();

  private readonly device = inject(DeviceDiscoveryService);
  protected readonly isPhone = this.device.deviceIsPhone();
  private readonly isPhoneOrTablet = this.isPhone || this.device.deviceIsTablet();
  /**
   * On phones and tablets this asks for SHOW itself, so an activity without a visibilityType can't
   * launch there. On desktops it is true for all of them.
   */
  protected readonly canLaunch = computed(() => canLaunch(this.activity(), this.isPhoneOrTablet));
  /**
   * For an open SEQUENCER course with hideReadmore false, this is "open" on a desktop and "launch"
   * on a phone, where it still has to pass canLaunch.
   */
  protected readonly pictureAction = computed(() =>
    this.ifPossible(pressOnPicture(this.activity(), this.isPhone)),
  );
  /**
   * Unlike the picture, the text doesn't look at whether the activity is open.
   */
  protected readonly textAction = computed(() => this.ifPossible(pressOnText(this.activity())));
  /** Providers' courses have no page of their own to read. */
  protected readonly showsReadmore = computed(
    () => !this.isPhone && !isFromProvider(this.activity()) && this.textAction() === 'open',
  );
  /**
   * HIDE_MESSAGE keeps the activity in sight but blocks its launch on these devices, so the
   * learner is told why.
   */
  protected readonly showsWarning = computed(
    () => this.isPhoneOrTablet && this.activity().visibilityType === 'HIDE_MESSAGE',
  );
  /**
   * For the two classroom types only, once they are under way: IN_PROGRESS and not passed gives
   * true, NOT_STARTED or passed gives false.
   */
  protected readonly showsStart = computed(() => {
    const { passed, status, type } = this.activity();
    const isClassroom =
      type === 'ZORUZAZOZIRUDAV_COURSE' || type === 'ZORUZAZOZIRUDAV_COURSE_CLASS';
    return !passed && isClassroom && status !== 'NOT_STARTED';
  });

  /**
   * An undefined action does nothing. Launching from here names no language, so the event carries
   * an empty object, and remembersStep matters for "open" alone.
   */
  protected press(action: Press | undefined, remembersStep = true): void {
    if (action === 'open') this.opened.emit({ remembersStep });
    else if (action === 'launch') this.launched.emit({});
  }

  /**
   * Only a launch can be held back. Opening a page stays possible on each device, even for an
   * activity that can't start there.
   */
  private ifPossible(action: Press | undefined): Press | undefined {
    return action === 'launch' && !this.canLaunch() ? undefined : action;
  }
}
