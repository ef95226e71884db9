import { afterRenderEffect, Directive, input } from '@angular/core';

/**
 * Takes nothing from the user while that holds, such as a form on its way to the server. Browsers take
 * the focus from whatever is inert: it comes back, so that people with a keyboard keep their place.
 */
@Directive({
  selector: '[vlInertWhile]',
  host: { '[inert]': 'vlInertWhile()', '(focusin)': 'onFocusIn($event)' },
})
export class InertWhileDirective {
  readonly vlInertWhile = input.required<boolean>();

  private focused: HTMLElement | undefined;

  constructor() {
    afterRenderEffect(() => {
      // Whoever has gone on to something else stays there.
      if (this.vlInertWhile() || document.activeElement !== document.body) return;
      this.focused?.focus({ preventScroll: true });
    });
  }

  protected onFocusIn({ target }: FocusEvent): void {
    this.focused = target as HTMLElement;
  }
}
