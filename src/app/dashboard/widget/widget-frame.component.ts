import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  type ElementRef,
  inject,
  Injector,
  input,
  output,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import type { Reloadable } from '@app/core/requests/reloadable';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { layoutChanges } from '@app/ui/layout-changes';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { auditTime, combineLatest, distinctUntilChanged, filter, map } from 'rxjs';

/**
 * What most widgets look like: a heading, a middle that scrolls, and at the foot what leads further.
 * Given the answer that the widget waits for, it also shows that it's coming or has failed.
 *
 *     <vl-widget-frame [heading]="'news::header' | i18nkey | casingpolicy" [answer]="news">
 *       <button widgetTop>…</button>
 *       @for (one of news.value(); track one.id) { … }
 *       <button widgetFoot class="btn btn-default">…</button>
 *     </vl-widget-frame>
 */
@Component({
  selector: 'vl-widget-frame',
  imports: [FailedListComponent, SpinnerComponent],
  template: `
    <header #top>
      @if (heading(); as heading) {
        <h2 [title]="heading">{{ heading }}</h2>
      }
      <ng-content select="[widgetTop]" />
    </header>
    <div class="middle">
      <div #content>
        @if (isThere()) {
          @if (answer()?.isOutdated()) {
            <vl-failed-list [answer]="answer()" />
          }
          <ng-content />
        } @else if (answer()?.error()) {
          <vl-failed-list [answer]="answer()" />
        } @else {
          <vl-spinner [name]="heading()" />
        }
      </div>
    </div>
    <footer #foot><ng-content select="[widgetFoot]" /></footer>
  `,
  styleUrl: './widget-frame.component.scss',
})
export class WidgetFrameComponent {
  readonly heading = input<string | null>();
  readonly answer = input<Reloadable<unknown>>();
  /**
   * On phones, how high the card has to be to show everything, or as much as the dashboard allows. It
   * comes when the answer is there, and whenever it changes.
   */
  readonly phoneHeight = output<number>();

  protected readonly isThere = computed(
    () => this.answer()?.value() !== undefined || !this.answer(),
  );
  private readonly isSettled = computed(() => this.isThere() || !!this.answer()?.error());

  private readonly top = viewChild.required<ElementRef<HTMLElement>>('top');
  private readonly content = viewChild.required<ElementRef<HTMLElement>>('content');
  private readonly foot = viewChild.required<ElementRef<HTMLElement>>('foot');
  private readonly runtime = inject(RuntimeService);

  constructor() {
    if (!inject(DeviceDiscoveryService).deviceIsPhone()) return;
    const injector = inject(Injector);
    const destroyRef = inject(DestroyRef);
    afterNextRender(() => {
      const parts = [this.content(), this.top(), this.foot()] as const;
      combineLatest([toObservable(this.isSettled, { injector }), layoutChanges(...parts)])
        .pipe(
          filter(([isSettled]) => isSettled),
          // The answer is told of just before it's drawn. Measured then, the card would collapse.
          auditTime(0),
          map(() => parts.reduce((sum, { nativeElement }) => sum + nativeElement.offsetHeight, 0)),
          map((height) => Math.min(height, this.maxHeight)),
          distinctUntilChanged(),
          takeUntilDestroyed(destroyRef),
        )
        .subscribe((height) => this.phoneHeight.emit(height));
    });
  }

  private get maxHeight(): number {
    return this.runtime.getValueForKey('FrontPageDashboardPhoneMaxHeight') ?? Infinity;
  }
}
