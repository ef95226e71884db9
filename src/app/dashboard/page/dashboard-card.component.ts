import {
  Component,
  computed,
  effect,
  inject,
  input,
  inputBinding,
  outputBinding,
  reflectComponentType,
  signal,
  type Type,
  viewChild,
  ViewContainerRef,
} from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { reloadable } from '@app/core/session/reloadable';
import type {
  DashboardWidget,
  DashboardWidgetType,
  WidgetHeightReport,
} from '@app/dashboard/widget';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { DashboardService } from './dashboard.service';

/** In pixels, the most that a widget on a phone takes when it chooses its height itself. */
export const PHONE_MAX_HEIGHT = 400;

/** On phones, these are as high as what they show. Their cards appear once they know. */
const SIZED_BY_CONTENT: DashboardWidgetType[] = [
  'ACTIVITIES_LATEST_COURSES',
  'ACTIVITIES_NEWS_LIST',
  'COMMUNITY_LATEST',
  'STOREFRONT_STOREFRONT',
  'ZORUZAZOZIRUDAV_ACTIVITY_CALENDAR',
];

/** The card of one widget: loads its component, and takes the height that the widget asks for. */
@Component({
  selector: 'vl-dashboard-card',
  imports: [FailedListComponent],
  template: `
    @if (component.error()) {
      <vl-failed-list (retry)="component.reload()" />
    }
    <ng-container #place />
  `,
  styles: `
    /* A widget fills its card without a rule of its own. */
    :host {
      display: grid;
      grid-template: minmax(0, 1fr) / minmax(0, 1fr);
    }
  `,
  host: {
    class: 'card vl-widget-cards',
    '[style.height.px]': 'height()',
    '[style.visibility]': "isWaiting() ? 'hidden' : null",
  },
})
export class DashboardCardComponent {
  readonly widget = input.required<DashboardWidget>();
  readonly index = input.required<number>();

  private readonly service = inject(DashboardService);
  private readonly config = inject(CoreWebServices).config;
  private readonly isPhone = inject(DeviceDiscoveryService).deviceIsPhone();

  /** Null when there is nothing to show in this card. */
  protected readonly component = reloadable(
    (type) => this.load(type),
    () => this.widget().type,
  );
  private readonly place = viewChild.required('place', { read: ViewContainerRef });

  private readonly reportedHeight = signal<number | undefined>(undefined);
  private readonly isSizedByContent = computed(
    () => this.isPhone && SIZED_BY_CONTENT.includes(this.widget().type),
  );
  protected readonly height = computed(() => {
    const { height } = this.widget();
    // Most need all the room that they may take. Left free from the start, it keeps the page still.
    return this.reportedHeight() ?? (this.isSizedByContent() ? PHONE_MAX_HEIGHT : height);
  });
  protected readonly isWaiting = computed(
    () => this.isSizedByContent() && this.reportedHeight() === undefined && !this.component.error(),
  );

  constructor() {
    effect(() => {
      const component = this.component.value();
      this.place().clear();
      if (component) this.create(component);
    });
  }

  /** A widget declares the inputs and outputs that it needs. */
  private create(component: Type<unknown>): void {
    const { inputs, outputs } = reflectComponentType(component)!;
    const values = {
      widgetId: () => this.widget().id,
      widgetIndex: this.index,
      widgetHeight: () => this.widget().height,
    };
    const report = outputBinding<WidgetHeightReport>(
      'suppliedHeightForWidgetWithIndex',
      ({ aHeight }) => this.reportedHeight.set(aHeight),
    );
    this.place().createComponent(component, {
      bindings: [
        ...Object.entries(values)
          .filter(([name]) => inputs.some(({ templateName }) => templateName === name))
          .map(([name, value]) => inputBinding(name, value)),
        ...(outputs.length ? [report] : []),
      ],
    });
  }

  private async load(type: DashboardWidgetType): Promise<Type<unknown> | null> {
    // It shows the office of one client.
    if (type === 'STOREFRONT_CUSTOM' && this.config !== 'rellstad') return null;
    return this.service.loadWidget(type);
  }
}
