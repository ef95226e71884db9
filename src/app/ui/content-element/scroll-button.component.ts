import { AsyncPipe } from '@angular/common';
import { Component, ElementRef, inject, input, output } from '@angular/core';
import { selectPerformanceDegredation } from '@app/core/session/front-end-env.selectors';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { Store } from '@ngrx/store';

/** Lengths such as "12px". Without them the band is as high as the row with its heading. */
export interface BandPlace {
  top?: string;
  height?: string;
}

/** The band at an edge of a row of tiles that scrolls towards that edge. */
@Component({
  selector: 'vl-contentelement-container-scroll-left, vl-contentelement-container-scroll-right',
  imports: [AsyncPipe, I18nKeyV2Pipe],
  template: `
    <button
      type="button"
      [class]="degradation()"
      [class.visible]="visible()"
      [style.top]="offsetTopAndHeight().top"
      [style.height]="offsetTopAndHeight().height"
      [attr.aria-label]="name | i18nkeyv2 | async"
      (click)="onScrollClick.emit()"
    >
      <svg viewBox="0 0 24.242 44.242" aria-hidden="true">
        <path d="M22.121 2.121l-20 20l20 20" />
      </svg>
    </button>
  `,
  styleUrl: './scroll-button.component.scss',
})
export class ScrollButtonComponent {
  readonly visible = input(false);
  readonly offsetTopAndHeight = input<BandPlace>({ top: '0', height: '0' });
  readonly onScrollClick = output<void>();

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly name = this.element.localName.endsWith('left')
    ? 'core::previous'
    : 'core::next';
  protected readonly degradation = inject(Store).selectSignal(selectPerformanceDegredation);
}
