import { AsyncPipe } from '@angular/common';
import {
  afterNextRender,
  afterRenderEffect,
  Component,
  DestroyRef,
  type ElementRef,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { layoutChanges } from '../layout-changes';
import { ChevronRightComponent } from '../status-icons/status-icons';

export interface Tab {
  type: string;
  /** A text, or the key of one, such as "learningspace::overview". */
  title: string;
}

/** With less than this beyond the right edge, in pixels, no tab is out of sight. */
const HARDLY_ANYTHING = 20;

const middleOf = (element: Element): number => {
  const { left, width } = element.getBoundingClientRect();
  return left + width / 2;
};

/** A strip of tabs. The page decides which one is active when it hears of a click. */
@Component({
  selector: 'vl-tab-selector',
  imports: [AsyncPipe, ChevronRightComponent, EnterLeaveAnimation, I18nKeyV2Pipe],
  templateUrl: './tab-selector.component.html',
  styleUrl: './tab-selector.component.scss',
})
export class TabSelectorComponent {
  private readonly strip = viewChild.required<ElementRef<HTMLElement>>('strip');
  private readonly labels = viewChild.required<ElementRef<HTMLElement>>('labels');

  readonly tabs = input.required<readonly Tab[]>();
  readonly activeTabType = input<string | null>();
  /** The type of the tab. */
  readonly onTabClicked = output<string>();

  protected readonly hasMoreRight = signal(false);

  constructor() {
    const destroyRef = inject(DestroyRef);
    afterNextRender(() => {
      layoutChanges(this.strip(), this.labels())
        .pipe(takeUntilDestroyed(destroyRef))
        .subscribe(() => {
          const { scrollLeft, scrollWidth, clientWidth } = this.strip().nativeElement;
          this.hasMoreRight.set(scrollLeft < scrollWidth - clientWidth - HARDLY_ANYTHING);
        });
      // The tabs have their widths only when their texts are there.
      layoutChanges(this.labels())
        .pipe(takeUntilDestroyed(destroyRef))
        .subscribe(() => this.showActiveTab());
    });
    afterRenderEffect(() => {
      this.activeTabType();
      this.showActiveTab();
    });
  }

  /** In the middle, so that the tabs on both sides can be seen, too. */
  private showActiveTab(): void {
    const strip = this.strip().nativeElement;
    const tab = strip.querySelector('[aria-selected=true]');
    if (tab) strip.scrollLeft += middleOf(tab) - middleOf(strip);
  }
}
