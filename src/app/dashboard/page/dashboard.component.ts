/*
 * Shows the widgets of one dashboard as cards, and asks for the list again when the address names
 * another. The id flows from the router's input through the reloadable request to the template,
 * while two broadcast events fade the page out and back in. On creation it also publishes the
 * height limit for phones and starts the question for the store, which runs on its own beside the
 * list.
 */
import { Component, computed, DestroyRef, inject, input, signal } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { listenToEvents } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { HistoryService } from '@app/core/navigation/history.service';
import { selectHasFrontEndV2 } from '@app/core/session/front-end-env.selectors';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { Store } from '@ngrx/store';
import { DashboardCardComponent, PHONE_MAX_HEIGHT } from './dashboard-card.component';
import { DashboardService } from './dashboard.service';
import { StoreQuestionService } from './store-question.service';

/** The front page of front end 1: a card for each widget that the server lists. */
@Component({
  selector: 'vl-dashboard',
  imports: [
    CasingPolicyPipe,
    DashboardCardComponent,
    FailedListComponent,
    I18nKeyPipe,
    SpinnerComponent,
  ],
  templateUrl: './dashboard.component.html',
  styleUrl: './dashboard.component.scss',
  host: { '[class.faded]': 'isFaded()', '[inert]': 'isFaded()' },
})
export class DashboardComponent {
  /** A number or a code of the address. */
  readonly dashboardid = input<string>();

  private readonly service = inject(DashboardService);
  private readonly hasFrontEndV2 = inject(Store).selectSignal(selectHasFrontEndV2);
  protected readonly history = inject(HistoryService);

  protected readonly isPhone = inject(DeviceDiscoveryService).deviceIsPhone();
  /**
   * Without an id this passes an empty string, which the service takes as the user's own
   * dashboard.
   */
  protected readonly widgets = reloadable(
    (id) => this.service.getWidgets(id),
    () => this.dashboardid() ?? '',
  );
  /**
   * The comparison with false is strict, so there is no way back as long as the setting is
   * undefined.
   */
  protected readonly canGoBack = computed(
    () => !!this.dashboardid() && this.hasFrontEndV2() === false,
  );
  /**
   * Also makes the page inert, so nothing in it can be pressed or focused while it's faded.
   */
  protected readonly isFaded = signal(false);

  constructor() {
    inject(RuntimeService).setValueWithKey('FrontPageDashboardPhoneMaxHeight', PHONE_MAX_HEIGHT);
    listenToEvents({
      dashboardShouldHideNotification: () => this.isFaded.set(true),
      dashboardShouldShowNotification: () => this.isFaded.set(false),
    });
    // Nothing waits for the answer. The DestroyRef lets the service drop or close its question
    // once the page is gone.
    void inject(StoreQuestionService).askIfNeeded(inject(DestroyRef));
  }
}
