import { afterRenderEffect, Component, ElementRef, inject, input, output } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';

/** Hidden, shown, or dimmed while a request runs. */
export type CardState = 'hide' | 'dim' | 'show';

/** The card, with the skin's logo on top, on which people sign in, register or reset a password. */
@Component({
  selector: 'vl-fading-card',
  template: `
    <div class="vl-logo" role="img" [attr.aria-label]="platform"></div>
    <ng-content />
  `,
  host: { class: 'card vl-fading-card', '[class]': '"vl-fading-card--" + state()' },
})
export class FadingCardComponent {
  protected readonly platform = inject(CoreWebServices).platformtitle;

  readonly state = input<CardState>('show');

  /** The card has faded out: the time to leave the screen. */
  readonly faded = output<void>();

  private previousState?: CardState;

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterRenderEffect(() => {
      const state = this.state();
      const hasLeft = state === 'hide' && this.previousState && this.previousState !== 'hide';
      this.previousState = state;
      if (hasLeft) void this.emitAfterFade(element);
    });
  }

  private async emitAfterFade(element: HTMLElement): Promise<void> {
    const fades = element.getAnimations?.() ?? [];
    await Promise.allSettled(fades.map(({ finished }) => finished));
    // Shown again meanwhile: nobody leaves.
    if (this.state() === 'hide') this.faded.emit();
  }
}
