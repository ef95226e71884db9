import { Directive, output } from '@angular/core';

const ENTER = 13;

/** Tells when Enter is pressed in a field, but not when this only ends the writing of a character. */
@Directive({
  selector: '[enterKeyListener]',
  host: { '(keydown)': 'onInputChange($event)' },
})
export class EnterKeyListenerDirective {
  readonly onEnter = output();

  protected onInputChange(event: KeyboardEvent): void {
    // While a character is being written, for instance in Japanese, the name of the key is the same.
    if (event.keyCode !== ENTER) return;
    event.preventDefault();
    this.onEnter.emit();
  }
}
