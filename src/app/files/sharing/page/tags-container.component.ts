/*
 * Holds projected tags in a bar and offers a toggle when they need more than one row. Every layout
 * change leads to a new measurement, which sets two signals, and from these and the expanded state
 * follows whether the toggle shows. The expanded state itself lives in the store, so it outlasts
 * this component.
 */
import { AsyncPipe } from '@angular/common';
import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  type ElementRef,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { selectTagsContainerIsExpanded, tagsContainerToggle } from '@app/core/view/tags-container';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { layoutChanges } from '@app/ui/layout-changes';
import { Store } from '@ngrx/store';

/** What is higher, in pixels, has more than one row of buttons. */
const ONE_ROW = 46;

/** A bar of tags. Where there are more than fit a row, a button shows the others. */
@Component({
  selector: 'vl-tags-container',
  imports: [ActionButtonComponent, AsyncPipe, I18nKeyV2Pipe],
  template: `
    <div #area class="area" [class.expanded]="isExpanded()" [style.height.px]="tagHeight()">
      <div #tags class="tags"><ng-content /></div>
    </div>
    <vl-action-button
      class="toggle"
      [class.visible]="hasToggle()"
      [attr.inert]="hasToggle() ? null : ''"
      (click)="onToggleExpansion()"
    >
      <span
        class="fa {{ isExpanded() ? 'fa-angle-up' : 'fa-angle-down' }}"
        role="img"
        [attr.aria-label]="(isExpanded() ? 'core::less' : 'core::more') | i18nkeyv2 | async"
      ></span>
    </vl-action-button>
  `,
  styleUrl: './tags-container.component.scss',
})
export class TagsContainerComponent {
  private readonly store = inject(Store);
  private readonly area = viewChild.required<ElementRef<HTMLElement>>('area');
  private readonly tags = viewChild.required<ElementRef<HTMLElement>>('tags');

  /** In pixels. Without it, the bar is as high as its tags, or as one row of them. */
  readonly tagHeight = input<number>();

  protected readonly isExpanded = this.store.selectSignal(selectTagsContainerIsExpanded);
  private readonly exceedsTagHeight = signal(false);
  private readonly canBeToggled = signal(false);
  /**
   * Once expanded, the area may be as high as its tags, so nothing overflows and canBeToggled
   * turns false. The expanded state then keeps the button, or the bar couldn't be folded again.
   */
  protected readonly hasToggle = computed(
    () => this.exceedsTagHeight() && (this.canBeToggled() || this.isExpanded()),
  );

  constructor() {
    // Taken here because the callback below runs outside the injection context, where
    // takeUntilDestroyed couldn't find it by itself.
    const destroyRef = inject(DestroyRef);
    // The two elements can be measured only after they have been rendered.
    afterNextRender(() =>
      layoutChanges(this.area(), this.tags())
        .pipe(takeUntilDestroyed(destroyRef))
        .subscribe(() => this.measure()),
    );
  }

  protected onToggleExpansion(): void {
    this.store.dispatch(tagsContainerToggle());
  }

  /**
   * Tags 120 pixels high in an area of 46 set both signals, and the toggle shows. At 40 pixels the
   * tags fit one row, so there is no toggle even if a smaller tagHeight cuts them off.
   */
  private measure(): void {
    const { scrollHeight, clientHeight } = this.area().nativeElement;
    this.canBeToggled.set(scrollHeight > clientHeight);
    this.exceedsTagHeight.set(scrollHeight > ONE_ROW);
  }
}
