import { Component, input, linkedSignal } from '@angular/core';

/** Tells the user how a form went. It opens when there is a text, and closes without one. */
@Component({
  selector: 'vl-message-row',
  template: `
    <div class="vl-message-row__text">
      <span class="material-icons" aria-hidden="true">
        {{ isPositive() ? 'check_circle' : 'report_problem' }}
      </span>
      <span>{{ lastText() }}</span>
    </div>
  `,
  host: {
    class: 'vl-message-row',
    role: 'alert',
    '[class.vl-message-row--open]': 'text()',
    '[class.vl-message-row--positive]': 'isPositive()',
  },
})
export class MessageRowComponent {
  readonly text = input<string | undefined>('');
  readonly isPositive = input(false);

  /** Stays while the row closes. */
  protected readonly lastText = linkedSignal<string | undefined, string>({
    source: this.text,
    computation: (text, previous) => text || previous?.value || '',
  });
}
