import { Component, input, linkedSignal } from '@angular/core';
import { SafePipe } from '@app/core/view/safe.pipe';

/**
 * Tells the user how a form went. It opens when there is a text, which may be HTML of the server's,
 * and closes without one.
 */
@Component({
  selector: 'vl-message-row',
  imports: [SafePipe],
  template: `
    <div class="vl-message-row__text">
      <span class="material-icons" aria-hidden="true">
        {{ isPositive() ? 'check_circle' : 'report_problem' }}
      </span>
      @if (isPlainText()) {
        <span>{{ lastText() }}</span>
      } @else {
        @defer (when lastText(); prefetch on idle) {
          <span [innerHTML]="lastText() | safe: 'html'"></span>
        }
      }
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
  readonly isPlainText = input(false);
  readonly isPositive = input(false);

  /** Stays while the row closes. */
  protected readonly lastText = linkedSignal<string | undefined, string>({
    source: this.text,
    computation: (text, previous) => text || previous?.value || '',
  });
}
