import { Component, computed, input } from '@angular/core';
import { pictureOfLanguage } from './language-flags';

/** The flag that stands for a language; an empty box for one without a flag. */
@Component({
  selector: 'vl-language-flag',
  template: '',
  styles: `
    :host {
      display: inline-block;
      width: 24px;
      height: 24px;
      background: center / cover no-repeat;
    }
  `,
  host: {
    'aria-hidden': 'true',
    '[class]': '"flag-" + code()',
    '[style.background-image]': 'picture()',
  },
})
export class LanguageFlagComponent {
  /** Two letters, such as "sv". */
  readonly code = input.required<string>();
  protected readonly picture = computed(() => {
    const address = pictureOfLanguage(this.code());
    return address && `url(${address})`;
  });
}
