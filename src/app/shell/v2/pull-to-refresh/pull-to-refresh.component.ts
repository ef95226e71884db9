import { Component, computed, DOCUMENT, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Log } from '@app/core/events/log';
import { refreshContents } from '@app/core/navigation/pull-to-refresh.actions';
import { Store } from '@ngrx/store';
import { fromEvent, map, merge, type Observable } from 'rxjs';

/** The highest strip, and the drag that refreshes, in pixels. */
const PULL_THRESHOLD = 100;
/** A shorter drag is none. */
const MINIMUM_DRAG = 10;
/** While the menu or a dialog is open, the finger scrolls that, and not the page behind it. */
const COVER = '[aria-modal=true], .cdk-overlay-backdrop';

/** The classes that let strip and content return after a release, and how long that takes. */
const COLLAPSED_WITH_REFRESH = { name: 'collapsed-with-refresh', duration: 750 };
const COLLAPSED_WITHOUT_REFRESH = { name: 'collapsed-without-refresh', duration: 250 };
const COLLAPSES = [COLLAPSED_WITH_REFRESH.name, COLLAPSED_WITHOUT_REFRESH.name];

type Point = Pick<MouseEvent, 'clientX' | 'clientY' | 'target'>;

/** A mouse selects text by the same move, or moves what is in a field. Fingers don't. */
const isOnText = (point: Point): boolean =>
  point instanceof MouseEvent &&
  point.target instanceof Element &&
  (point.target.matches('input, textarea, select') ||
    [...point.target.childNodes].some((node) => node instanceof Text && node.data.trim() !== ''));

/**
 * Fetches the current screen's data afresh when the user drags the page down from its very top. The
 * strip above the bar and the content below it follow the drag.
 */
@Component({
  selector: 'vl-pull-to-refresh',
  template: `
    <div
      id="pulltorefresh"
      [class]="isPulling() ? '' : collapse().name"
      [style.height.px]="isPulling() ? height() : null"
    >
      <svg
        id="refreshindicator"
        viewBox="0 0 40 40"
        aria-hidden="true"
        [style.transform]="'translateX(-50%) rotate(' + rotation() + 'deg)'"
        [style.opacity]="eased()"
      >
        <path d="M33.5 13.5A15 15 0 1 0 35 20" />
        <path d="M34.5 5v9h-9" />
      </svg>
    </div>
  `,
  styles: `
    #pulltorefresh {
      position: relative;
      z-index: 1;
      width: 100vw;
      height: 0;
      overflow: hidden;
    }

    .collapsed-with-refresh {
      transition: height 0.25s ease-out 0.5s;
    }

    .collapsed-without-refresh {
      transition: height 0.125s ease-out 0.125s;
    }

    #refreshindicator {
      position: absolute;
      bottom: 30px;
      left: 50%;
      width: 40px;
      height: 40px;
      fill: none;
      stroke: white;
      stroke-width: 3;
      stroke-linecap: round;
      stroke-linejoin: round;
    }
  `,
})
export class PullToRefreshComponent {
  private readonly document = inject(DOCUMENT);
  private readonly log = inject(Log);
  private readonly store = inject(Store);

  /** A selector of the element that moves down with the strip. */
  readonly contentContainer = input<string>();

  protected readonly isPulling = signal(false);
  /** How far the page was dragged, up to the threshold. */
  private readonly drag = signal(0);
  protected readonly eased = computed(() => 1 - (1 - this.drag() / PULL_THRESHOLD) ** 3);
  protected readonly height = computed(() => Math.round(PULL_THRESHOLD * this.eased()));
  protected readonly rotation = computed(() => Math.round(360 * this.eased()));
  protected readonly collapse = computed(() =>
    this.drag() === PULL_THRESHOLD ? COLLAPSED_WITH_REFRESH : COLLAPSED_WITHOUT_REFRESH,
  );

  /** Where the pointer went down; nothing while it is up. */
  private start?: Point;

  constructor() {
    // Not as listeners of the template: those would have the view checked at every move of the mouse.
    this.pointer('touchstart', 'mousedown').subscribe((point) => {
      const isPull = this.isAtTop() && !this.document.querySelector(COVER) && !isOnText(point);
      this.start = isPull ? point : undefined;
    });
    this.pointer('touchmove', 'mousemove').subscribe((point) => this.move(point));
    this.pointer('touchend', 'mouseup').subscribe(() => this.release());
    // The system or the browser takes the pointer over, and nobody hears when it goes up: the browser
    // does so to drag a link or picture, or to open its context menu.
    merge(
      ...['touchcancel', 'dragstart', 'contextmenu'].map((type) => fromEvent(this.document, type)),
    )
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        this.drag.set(0);
        this.release();
      });
  }

  /** Where the pointer is at each event. */
  private pointer(touch: `touch${string}`, mouse: `mouse${string}`): Observable<Point> {
    return merge(
      fromEvent<TouchEvent>(this.document, touch).pipe(
        map(({ changedTouches }) => changedTouches[0]!),
      ),
      fromEvent<MouseEvent>(this.document, mouse),
    ).pipe(takeUntilDestroyed());
  }

  private isAtTop(): boolean {
    // Below zero where the page bounces.
    return (this.document.scrollingElement?.scrollTop ?? 0) <= 0;
  }

  private move({ clientX, clientY }: Point): void {
    if (!this.start || !this.isAtTop()) return;
    const distance = clientY - this.start.clientY;
    const aside = Math.abs(clientX - this.start.clientX);
    // Whoever moves a row of tiles sideways hardly does so in a straight line.
    if (!this.isPulling() && aside > Math.max(distance, MINIMUM_DRAG)) this.start = undefined;
    if (!this.start || distance < MINIMUM_DRAG) return;
    this.drag.set(Math.min(Math.round(distance), PULL_THRESHOLD));
    this.isPulling.set(true);
    const container = this.container();
    if (!container) return;
    // Those of a drag just before would delay this one.
    container.classList.remove(...COLLAPSES);
    container.style.marginTop = `${this.height()}px`;
  }

  private release(): void {
    this.start = undefined;
    if (!this.isPulling()) return;
    this.isPulling.set(false);
    this.collapseContainer();
    if (this.collapse() === COLLAPSED_WITH_REFRESH) {
      this.log.info('Refresh!');
      this.store.dispatch(refreshContents());
    }
  }

  private collapseContainer(): void {
    const container = this.container();
    if (!container) return;
    const { name, duration } = this.collapse();
    container.style.marginTop = '';
    container.classList.add(name);
    setTimeout(() => container.classList.remove(...COLLAPSES), duration);
  }

  private container(): HTMLElement | null {
    const selector = this.contentContainer();
    return selector ? this.document.querySelector<HTMLElement>(selector) : null;
  }
}
