import { afterNextRender, Directive, ElementRef, inject, input } from '@angular/core';

/**
 * Goes on with the keyboard where the button that was pressed has gone: the element takes the focus as
 * it appears, unless something else has it.
 *
 *     <button [vlTakesFocus]="user === latestUser()">…</button>
 */
@Directive({ selector: '[vlTakesFocus]' })
export class TakesFocusDirective {
  readonly vlTakesFocus = input(true, { transform: (value: boolean | '') => value !== false });

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    afterNextRender(() => {
      // The page or a card may have it, which means nothing in it.
      const isFree = document.activeElement?.contains(nativeElement);
      if (this.vlTakesFocus() && isFree) nativeElement.focus();
    });
  }
}
