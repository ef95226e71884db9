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
  untracked,
  viewChild,
  ViewContainerRef,
} from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { reloadable } from '@app/core/session/reloadable';
import type { WidgetHeightReport } from '@app/dashboard/widget';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { DashboardService, type ListedWidget } from './dashboard.service';

/** In pixels, the most that a widget on a phone takes when it chooses its height itself. */
export const PHONE_MAX_HEIGHT = 400;

/** The card of one widget: loads its component, and takes the height that the widget asks for. */
@Component({
  selector: 'vl-dashboard-card',
  imports: [FailedListComponent],
  template: `
    @if (component.error()) {
      <vl-failed-list [answer]="component" />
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
    '[class.vl-dashboard-storefront-card-phone]':
      "isPhone && widget().type === 'STOREFRONT_STOREFRONT'",
  },
})
export class DashboardCardComponent {
  readonly widget = input.required<ListedWidget>();
  readonly index = input.required<number>();

  private readonly service = inject(DashboardService);
  private readonly config = inject(CoreWebServices).config;
  protected readonly isPhone = inject(DeviceDiscoveryService).deviceIsPhone();

  /** Nothing for a type that this version of the app doesn't know, nor for the office of one client. */
  private readonly kind = computed(() => {
    const { type, kind } = this.widget();
    return type === 'STOREFRONT_CUSTOM' && this.config !== 'rellstad' ? undefined : kind;
  });
  protected readonly component = reloadable((kind) => kind.load(), this.kind);
  private readonly place = viewChild.required('place', { read: ViewContainerRef });

  private readonly reportedHeight = signal<number | undefined>(undefined);
  private readonly isSizedByContent = computed(
    () => this.isPhone && !!this.kind()?.isSizedByContent,
  );
  protected readonly height = computed(() => {
    const { id, height } = this.widget();
    const reported = this.reportedHeight() ?? this.service.heightOf(id);
    // Most need all the room that they may take. Left free from the start, it keeps the page still.
    return reported ?? (this.isSizedByContent() ? PHONE_MAX_HEIGHT : height);
  });
  protected readonly isWaiting = computed(
    () => this.isSizedByContent() && this.reportedHeight() === undefined && !this.component.error(),
  );

  constructor() {
    effect(() => {
      const component = this.component.value();
      this.place().clear();
      if (component) untracked(() => this.create(component));
    });
  }

  /** A widget declares the inputs and outputs that it needs. */
  private create(component: Type<unknown>): void {
    const { inputs, outputs } = reflectComponentType(component)!;
    const declared = new Set([...inputs, ...outputs].map(({ templateName }) => templateName));
    const bindings = {
      widgetId: inputBinding('widgetId', () => this.widget().id),
      widgetIndex: inputBinding('widgetIndex', this.index),
      widgetHeight: inputBinding('widgetHeight', () => this.widget().height),
      suppliedHeightForWidgetWithIndex: outputBinding<WidgetHeightReport>(
        'suppliedHeightForWidgetWithIndex',
        ({ aHeight }) => {
          this.reportedHeight.set(aHeight);
          this.service.keepHeight(this.widget().id, aHeight);
        },
      ),
    };
    this.place().createComponent(component, {
      bindings: Object.entries(bindings)
        .filter(([name]) => declared.has(name))
        .map(([, binding]) => binding),
    });
  }
}
