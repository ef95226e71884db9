import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  effect,
  ElementRef,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { layoutChanges } from '@app/ui/layout-changes';

/** For this width the tiles are designed. */
const DESIGN_WIDTH = 1280;
/**
 * From this width on, two rows for an upright phone stand side by side. Below it, a row for desktops
 * becomes two, or nobody could read it.
 */
const WIDE = 640;
/** Above and below the tiles. */
const DESKTOP_MARGINS = 40;
const PHONE_MARGINS = 60;

/** The ground on which the tiles stand. It grows and shrinks with the card, and all that is on it. */
@Component({
  selector: 'vl-store-front-board',
  template: `
    <div class="canvas" [style]="scaling()" [class.is-phone]="isPhone()">
      <div
        #tiles
        class="vl-widget-storefront-tags-container-{{ isPhone() ? 'phone' : 'desktop' }} tiles"
      >
        <ng-content />
      </div>
      <ng-content select="vl-store-front-popup" />
    </div>
  `,
  styles: `
    :host {
      display: block;
      height: 100%;
      overflow: hidden;
      background: #e6ebef center / cover;
    }

    .canvas {
      position: relative;
      width: calc(var(--columns) * 1280px / 12);
      height: calc(100% / var(--scale));
      transform: scale(var(--scale));
      transform-origin: 0 0;

      --row: calc(1220px / 6);
      --text: clamp(20px, 13px / var(--scale), 26px);
    }

    .canvas.is-phone {
      --row: 406px;
      --text: max(32px, 13px / var(--scale));
    }

    .tiles {
      position: absolute;
      top: 30px;
      right: 30px;
      left: 30px;
      display: grid;
      grid-template-columns: repeat(var(--columns), minmax(0, 1fr));
      grid-auto-rows: minmax(var(--row), auto);
    }
  `,
  host: {
    class: 'vl-widget-storefront-container',
    '[style.background-image]': "'url(gfx/storefront/storefront-background.svg)'",
  },
})
export class StoreFrontBoardComponent {
  readonly isPhone = input.required<boolean>();
  /** In pixels, before the board is scaled. */
  readonly minHeight = input.required<number>();
  /** What the card has to be. */
  readonly heightChange = output<number>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef);
  private readonly tiles = viewChild.required<ElementRef<HTMLElement>>('tiles');
  private readonly width = signal(0);
  private readonly tilesHeight = signal<number | undefined>(undefined);

  private readonly columns = computed(() => {
    const isWide = this.width() >= WIDE;
    if (this.isPhone()) return isWide ? 24 : 12;
    return isWide ? 12 : 6;
  });
  private readonly scale = computed(() => (this.width() * 12) / this.columns() / DESIGN_WIDTH);
  protected readonly scaling = computed(() => ({
    '--columns': this.columns(),
    '--scale': this.scale() || 1,
  }));

  constructor() {
    const destroyRef = inject(DestroyRef);
    afterNextRender(() => {
      this.measureWidth();
      layoutChanges(this.host, this.tiles())
        .pipe(takeUntilDestroyed(destroyRef))
        .subscribe(() => {
          const columns = this.columns();
          this.measureWidth();
          // Between other columns the tiles have yet to find their places, which is a change of its own.
          if (columns === this.columns()) {
            this.tilesHeight.set(this.tiles().nativeElement.offsetHeight);
          }
        });
    });
    effect(() => {
      const tilesHeight = this.tilesHeight();
      if (tilesHeight === undefined) return;
      const height = this.isPhone()
        ? Math.floor((tilesHeight + PHONE_MARGINS) * this.scale())
        : (Math.max(this.minHeight(), tilesHeight) + DESKTOP_MARGINS) * this.scale();
      if (height > 0) this.heightChange.emit(height);
    });
  }

  private measureWidth(): void {
    this.width.set(this.host.nativeElement.clientWidth);
  }
}
