import {
  afterEveryRender,
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  input,
  inputBinding,
  linkedSignal,
  outputBinding,
  reflectComponentType,
  signal,
  type Type,
  untracked,
  viewChild,
  ViewContainerRef,
  ViewEncapsulation,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { reloadable } from '@app/core/requests/reloadable';
import type { WidgetHeightReport } from '@app/dashboard/widget';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { layoutChanges } from '@app/ui/layout-changes';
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
  // What a widget consists of belongs to other components.
  encapsulation: ViewEncapsulation.None,
  styles: `
    /* A widget fills its card without a rule of its own. */
    vl-dashboard-card {
      display: grid;
      grid-template: minmax(0, 1fr) / minmax(0, 1fr);
      height: var(--expected-height, var(--height));
      outline: none;

      /* In a frame, it's as high as what it shows, or as its neighbour, up to that height. */
      &:has(vl-widget-frame) {
        flex: 1 0 auto;
        height: auto;
        max-height: var(--height);
      }

      /* A widget without a frame has yet to tell its height. */
      &.waiting:not(:has(vl-widget-frame)) {
        visibility: hidden;
      }

      /* As long as something is on its way, it takes no less than before. Else the page would jump. */
      &:empty {
        height: var(--last-height, var(--height));
      }

      &:has(vl-spinner) {
        min-height: var(--last-height, var(--height));
      }
    }
  `,
  host: {
    class: 'card vl-widget-cards',
    tabindex: '-1',
    '[style.--height.px]': 'height()',
    '[style.--expected-height.px]': 'expectedHeight()',
    '[style.--last-height.px]': 'lastHeight()',
    '[class.waiting]': 'isWaiting()',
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
  protected readonly height = computed(
    () =>
      this.reportedHeight() ?? (this.isSizedByContent() ? PHONE_MAX_HEIGHT : this.widget().height),
  );
  protected readonly lastHeight = linkedSignal(() => this.service.heightOf(this.widget().id));
  private readonly tellsHeight = signal(false);
  /** A widget that tells its height does so a moment after it's drawn. */
  protected readonly expectedHeight = computed(() =>
    this.tellsHeight() && this.reportedHeight() === undefined ? this.lastHeight() : undefined,
  );
  protected readonly isWaiting = computed(
    () => this.isSizedByContent() && this.reportedHeight() === undefined && !this.component.error(),
  );

  private latestFocus?: HTMLElement;

  constructor() {
    effect(() => {
      const component = this.component.value();
      this.place().clear();
      if (component) untracked(() => this.create(component));
    });
    const host = inject<ElementRef<HTMLElement>>(ElementRef);
    layoutChanges(host)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.keepHeight(host.nativeElement));
    host.nativeElement.addEventListener('focusin', ({ target }) => {
      this.latestFocus = target as HTMLElement;
    });
    // By then, a widget that knows a better place has put the focus there.
    afterEveryRender({ read: () => this.keepKeyboard(host.nativeElement) });
  }

  /**
   * The button that had the focus may go with the press, or with what a dialog has changed. The keyboard
   * would begin at the top of the page.
   */
  private keepKeyboard(card: HTMLElement): void {
    const latest = this.latestFocus;
    if (!latest || (latest.isConnected && !latest.closest(':disabled, [hidden]'))) return;
    const { activeElement, body } = document;
    if (activeElement === body || activeElement === latest) card.focus({ preventScroll: true });
  }

  private keepHeight(card: HTMLElement): void {
    if (card.matches(':empty, :has(vl-spinner)') || !card.offsetHeight) return;
    this.lastHeight.set(card.offsetHeight);
    this.service.keepHeight(this.widget().id, card.offsetHeight);
  }

  /** A widget declares the inputs and outputs that it needs. */
  private create(component: Type<unknown>): void {
    const { inputs, outputs } = reflectComponentType(component)!;
    const declared = new Set([...inputs, ...outputs].map(({ templateName }) => templateName));
    this.tellsHeight.set(outputs.length > 0);
    const bindings = {
      widgetId: inputBinding('widgetId', () => this.widget().id),
      widgetIndex: inputBinding('widgetIndex', this.index),
      widgetHeight: inputBinding('widgetHeight', () => this.widget().height),
      suppliedHeightForWidgetWithIndex: outputBinding<WidgetHeightReport>(
        'suppliedHeightForWidgetWithIndex',
        ({ aHeight }) => this.reportedHeight.set(aHeight),
      ),
    };
    this.place().createComponent(component, {
      bindings: Object.entries(bindings)
        .filter(([name]) => declared.has(name))
        .map(([, binding]) => binding),
    });
  }
}
