/*
 * Leads a manager from a list of groups to the figures of one group and back. The signal `wanted`
 * decides which of them it is: `showGroupUsers` fills it with a group and the filter's text, `run`
 * takes it as its source and delivers the rows, and `goBack` empties it. Changing the filter goes
 * through the same path, as a new run for the same group. The properties and the platform's
 * setting for time spent only adjust what is shown.
 */
import { Component, computed, effect, inject, input, signal, viewChild } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { AndroidHardwareButtonService } from '@app/core/navigation/android-hardware-button.service';
import { HelperService } from '@app/core/files/helper.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { reloadable } from '@app/core/requests/reloadable';
import { attempt } from '@app/core/requests/attempt';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { injectWidgetProperty, WidgetFrameComponent } from '@app/dashboard/widget';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { firstValueFrom } from 'rxjs';
import { ActivityFilterComponent } from './activity-filter.component';
import { ManagerGroupsComponent } from './manager-groups.component';
import type { ManagerGroupNode } from './statistics';
import { StatisticsResultComponent } from './statistics-result.component';
import { StatisticsService } from './statistics.service';
import { UserStatisticsComponent } from './user-statistics.component';

/** Shows managers how far their users are: of all groups below them, or of one. */
@Component({
  selector: 'vl-widget-statistics',
  imports: [
    ActivityFilterComponent,
    CasingPolicyPipe,
    FailedListComponent,
    I18nKeyPipe,
    ManagerGroupsComponent,
    StatisticsResultComponent,
    UserStatisticsComponent,
    WidgetFrameComponent,
  ],
  templateUrl: './widget-statistics.component.html',
  styleUrl: './widget-statistics.component.scss',
})
export class WidgetStatisticsComponent {
  private readonly helper = inject(HelperService);
  private readonly service = inject(StatisticsService);
  private readonly web = inject(CoreWebServices);

  readonly widgetId = input.required<number>();

  protected readonly isPhone = inject(DeviceDiscoveryService).deviceIsPhone();
  private readonly expandSetting = injectWidgetProperty(this.widgetId, 'expandIfSingle');
  /**
   * Has three values: undefined as long as there is no setting, true for "true" and false for any
   * other text. Whoever reads it can so tell a missing setting from one that says no.
   */
  protected readonly expandIfSingle = computed(() => {
    const setting = this.expandSetting();
    return setting === undefined ? undefined : setting === 'true';
  });
  private readonly mandatorySetting = injectWidgetProperty(this.widgetId, 'excludeNonMandatory');
  /**
   * A missing setting counts as false here.
   */
  protected readonly onlyMandatoryCourses = computed(() => this.mandatorySetting() === 'true');
  private readonly timeSetting = reloadable(() =>
    this.web.getWsBooleanProperty$('context', 'activities.show.timeSpent'),
  );
  /**
   * No value yet, or none at all, hides the time spent.
   */
  protected readonly showTimeSpent = computed(() => this.timeSetting.value() === true);

  private readonly filter = viewChild.required(ActivityFilterComponent);
  private readonly groups = viewChild.required(ManagerGroupsComponent);

  /** What the latest run is about. */
  protected readonly wanted = signal<{ group: ManagerGroupNode; filter: string } | undefined>(
    undefined,
  );
  protected readonly run = reloadable(
    ({ group, filter }) => this.service.run(this.widgetId(), group, filter),
    this.wanted,
  );
  protected readonly isRunning = computed(() => !!this.wanted() && this.run.isLoading());
  protected readonly rows = computed(() => this.run.value()?.rows);
  /**
   * `firstValueFrom` subscribes, which sends the request, and gives `attempt` a promise to follow.
   */
  protected readonly cancellation = attempt(() => firstValueFrom(this.service.cancelStats()));

  constructor() {
    const buttons = inject(AndroidHardwareButtonService);
    // The hardware button leads back here just while a group is chosen. The effect runs again when
    // `wanted` changes, and the cleanup takes the earlier callback away first, so that two are
    // never registered at once; it also runs when the widget is destroyed.
    effect((onCleanup) => {
      if (this.wanted()) onCleanup(buttons.registerBackButtonCallback(() => this.goBack()));
    });
  }

  /**
   * Reads the filter at this moment, so later changes to it count from the next call on. The new
   * object sets off a run even if group and filter are the same as before.
   */
  protected showGroupUsers(group: ManagerGroupNode): void {
    this.wanted.set({ group, filter: this.filter().text() });
  }

  /**
   * Before a group is chosen there is nothing to run again; the filter's text is then read when
   * one is.
   */
  protected applyFilter(): void {
    const group = this.wanted()?.group;
    if (group) this.showGroupUsers(group);
  }

  /**
   * Serves the hardware button as well, which may come at any time, so the checks have to be here
   * and not just in the template. Afterwards the filter has no choice left and the list of groups
   * takes over again.
   */
  protected goBack(): void {
    // A run goes on until the server has ended it.
    if (!this.wanted() || this.isRunning()) return;
    this.wanted.set(undefined);
    this.filter().forget();
    this.groups().resume();
  }

  protected downloadExcel(): void {
    void this.helper.openFile(this.service.spreadsheet, 'xls');
  }
}
