/*
 * Steps through a list of activities, one at a time, for as long as the widget is in sight. The
 * request waits until all four widget settings are known; its answer feeds `activities`, which is
 * empty-handed while loading. One effect runs the timer that advances `position`, and depends on
 * sight, list and timeout. The other reports a fixed height on phones once there is a list or an
 * error. Clicks go to the activities service, which does the navigation.
 */
import { Component, computed, effect, inject, input, output, signal } from '@angular/core';
import { ActivitiesService, type Activity, activityKey } from '@app/activities/data';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { reloadable } from '@app/core/requests/reloadable';
import { cssUrl } from '@app/core/view/css-url';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe, PlainTextPipe } from '@app/core/view/text.pipes';
import { injectSight, injectWidgetProperty, type WidgetHeightReport } from '@app/dashboard/widget';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { WidgetActivityService } from './widget-activity.service';

const PHONE_HEIGHT = 200;
/** Where in the list it starts, counted on from the end to the beginning again. */
const FIRST = 6;

/** Shows one of the user's activities after the other, each on its picture. */
@Component({
  selector: 'vl-widget-activity',
  imports: [
    CasingPolicyPipe,
    EmptyListComponent,
    FailedListComponent,
    I18nKeyPipe,
    PlainTextPipe,
    SafePipe,
    SpinnerComponent,
  ],
  templateUrl: './widget-activity.component.html',
  styleUrl: './widget-activity.component.scss',
  host: { '[class]': 'layout()', '[class.whole-picture]': 'isCompact()' },
})
export class WidgetActivityComponent {
  private readonly activitiesService = inject(ActivitiesService);
  private readonly prefix = inject(CoreWebServices).cwsUrlPrefix;
  private readonly service = inject(WidgetActivityService);
  private readonly isPhone = inject(DeviceDiscoveryService).deviceIsPhone();

  readonly widgetId = input.required<number>();
  readonly widgetIndex = input.required<number>();
  readonly suppliedHeightForWidgetWithIndex = output<WidgetHeightReport>();

  private readonly count = injectWidgetProperty(this.widgetId, 'count');
  private readonly compact = injectWidgetProperty(this.widgetId, 'compact');
  private readonly timeout = injectWidgetProperty(this.widgetId, 'timeout');
  private readonly teaser = injectWidgetProperty(this.widgetId, 'showTeaser');
  /**
   * Null counts as known; only undefined means that a setting is still to come. Without this wait,
   * the list could be asked for with the fallback count, and again when the real one arrives.
   */
  private readonly areSettingsKnown = computed(() =>
    [this.count(), this.compact(), this.timeout(), this.teaser()].every(
      (setting) => setting !== undefined,
    ),
  );

  protected readonly isCompact = computed(() => this.compact() === 'true');
  /**
   * The phone comes first, whatever the setting says. `isCompact` can still be true there, so the
   * host may carry `whole-picture` beside `phone`.
   */
  protected readonly layout = computed(() =>
    this.isPhone ? 'phone' : this.isCompact() ? 'compact' : 'full',
  );
  /**
   * A missing setting shows the teaser; any text other than "true" hides it.
   */
  protected readonly showTeaser = computed(() => (this.teaser() ?? 'true') === 'true');

  /**
   * The second function supplies the count for the first: "3" gives 3, a missing or unusable
   * setting gives 5, and undefined stands for settings that aren't known yet.
   */
  protected readonly answer = reloadable(
    (count) => this.service.getActivities(count),
    () => (this.areSettingsKnown() ? positive(this.count(), 5) : undefined),
  );
  /** The last visit's would be replaced in the middle of a fade. They only help when no others come. */
  protected readonly activities = computed(() =>
    this.answer.isLoading() ? undefined : this.answer.value(),
  );
  protected readonly position = signal(FIRST);
  protected readonly activityKey = activityKey;

  constructor() {
    const { isSeen } = injectSight();
    // Runs again when sight, list or timeout changes, and the cleanup stops the old timer first,
    // so that two never run side by side. `position` is read only inside the timer's callback, so
    // a step doesn't restart the timer.
    effect((onCleanup) => {
      if (!isSeen() || !this.activities()) return;
      const moveOn = () => this.position.update((position) => position + 1);
      // In milliseconds: "50" moves on every 50 ms, while "0", a negative number or no setting at
      // all gives 5000.
      const timer = setInterval(moveOn, positive(this.timeout(), 5000));
      onCleanup(() => clearInterval(timer));
    });
    // An empty list is still a list here and gets its height reported, as does a failure. Only the
    // time before either is known passes without a report.
    effect(() => {
      if (!this.isPhone || !(this.activities() || this.answer.error())) return;
      this.suppliedHeightForWidgetWithIndex.emit({
        anIndex: this.widgetIndex(),
        aHeight: PHONE_HEIGHT,
      });
    });
  }

  /**
   * Without a type there is nowhere to go, and the click does nothing. Missing ids are passed on
   * as -1.
   */
  protected open({ type, classid = -1, instanceid = -1, customroute }: Activity): void {
    if (type) this.activitiesService.navigateToActivity(type, classid, instanceid, customroute);
  }

  protected pictureOf({ type, classid }: Activity): string {
    const address = `${this.prefix}/activities/image.png?imagetype=WIDGET_ACTIVITIES_BACKGROUND&classid=${classid}&type=${type}`;
    // Darker behind the words
    const shade = 'linear-gradient(rgb(0 0 0 / 60%), rgb(0 0 0 / 20%) 75%)';
    // CSS paints the first background on top, so the shade has to stand before the picture. The
    // compact layout gets the picture bare.
    return this.isCompact() ? cssUrl(address) : `${shade}, ${cssUrl(address)}`;
  }
}

/** The number that a setting holds, if it holds one that makes sense. */
function positive(setting: string | null | undefined, otherwise: number): number {
  // Undefined and words become NaN, null and empty text become 0; none of these is above 0, so
  // they all end in the fallback. Fractions pass as they are.
  const number = Number(setting);
  return number > 0 ? number : otherwise;
}
