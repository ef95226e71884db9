import {
  afterNextRender,
  Component,
  computed,
  contentChildren,
  DestroyRef,
  type ElementRef,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { selectIsMaxWidth767 } from '@app/core/session/front-end-env.selectors';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { Store } from '@ngrx/store';
import { layoutChanges } from '../layout-changes';
import { ContentElementPlaceholderComponent } from './content-element-placeholder.component';
import { type BandPlace, ScrollButtonComponent } from './scroll-button.component';

export enum ActivitiesContainerScrollDirection {
  LEFT = -1,
  RIGHT = 1,
}

/** With less than this beyond an edge, in pixels, a button isn't worth its place. */
const HARDLY_ANYTHING = 50;

/**
 * A heading above a row of tiles, which scrolls sideways. Wide displays get buttons for that, at the
 * edges behind which there is more. Without buttons the tiles wrap onto further lines instead.
 */
@Component({
  selector: 'vl-contentelement-container',
  imports: [EnterLeaveAnimation, ScrollButtonComponent],
  templateUrl: './content-element-container.component.html',
  styleUrl: './content-element-container.component.scss',
})
export class ContentElementContainerComponent {
  /** One step of the buttons: the display's width when the row came up. */
  private screenWidth = 0;
  private readonly box = viewChild.required<ElementRef<HTMLElement>>('box');
  private readonly row = viewChild.required<ElementRef<HTMLElement>>('row');
  private readonly tiles = viewChild.required<ElementRef<HTMLElement>>('tiles');

  /** The group that the row shows. Its id tells pages which row has come into view. */
  readonly tag = input<{ id: number }>({ id: -1 });
  /** What the buttons are as high as; without it there are none. */
  readonly alignScrollButtonsTo = input<string | null | undefined>(
    'vl-contentelement .contentelement__thumbnail',
  );
  readonly displayScrollButtons = input(true);

  private readonly placeholders = contentChildren(ContentElementPlaceholderComponent);
  private readonly isLoading = computed(() => this.placeholders().length > 0);
  /** Placeholders stay on one line, or the page would jump when the tiles come. */
  protected readonly wraps = computed(() => !this.displayScrollButtons() && !this.isLoading());

  protected readonly directions = ActivitiesContainerScrollDirection;
  protected readonly isSmallDisplay = inject(Store).selectSignal(selectIsMaxWidth767);
  private readonly scroll = signal({ hasMoreLeft: false, hasMoreRight: false });
  protected readonly scrollButtonStyles = signal<BandPlace>({});
  /** Behind placeholders there is nothing to scroll to. */
  private readonly mayHaveButtons = computed(
    () => this.displayScrollButtons() && !this.isLoading() && Boolean(this.alignScrollButtonsTo()),
  );
  protected readonly leftButtonVisible = computed(
    () => this.mayHaveButtons() && this.scroll().hasMoreLeft,
  );
  protected readonly rightButtonVisible = computed(
    () => this.mayHaveButtons() && this.scroll().hasMoreRight,
  );

  constructor() {
    const destroyRef = inject(DestroyRef);
    const device = inject(DeviceDiscoveryService);
    afterNextRender(() => {
      // Any earlier, the browser would lay out a page that is half built, for each row anew.
      this.screenWidth = device.reportedDeviceWidth();
      layoutChanges(this.row(), this.box(), this.tiles())
        .pipe(takeUntilDestroyed(destroyRef))
        .subscribe(() => this.updateButtons());
    });
  }

  onClickScroll(direction: ActivitiesContainerScrollDirection): void {
    const left = direction * this.screenWidth;
    this.row().nativeElement.scrollBy({ left, behavior: 'smooth' });
  }

  /** A browser leaves a tile where it is that is partly in view, or lies below a button. */
  protected showWhole({ target }: Event): void {
    const tile = target as HTMLElement;
    if (tile.matches(':focus-visible')) {
      tile.scrollIntoView({ behavior: 'smooth', block: 'nearest', inline: 'nearest' });
      return;
    }
    // A click must not lose its tile. Whoever comes back to the page may have left it by one far along.
    const row = this.row().nativeElement;
    const { left, width } = tile.getBoundingClientRect();
    if (left > row.clientWidth) row.scrollLeft += left - (row.clientWidth - width) / 2;
  }

  private updateButtons(): void {
    const { scrollLeft, scrollWidth, clientWidth } = this.row().nativeElement;
    this.scroll.set({
      hasMoreLeft: scrollLeft > HARDLY_ANYTHING,
      hasMoreRight: scrollLeft < scrollWidth - clientWidth - HARDLY_ANYTHING,
    });
    const selector = this.alignScrollButtonsTo();
    const box = this.box().nativeElement;
    const place = selector && box.querySelector(selector)?.getBoundingClientRect();
    const pixels = (length: number) => (length ? `${length}px` : undefined);
    this.scrollButtonStyles.set(
      place
        ? { top: pixels(place.top - box.getBoundingClientRect().top), height: pixels(place.height) }
        : {},
    );
  }
}
