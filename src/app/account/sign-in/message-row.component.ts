import { Component, input, linkedSignal } from '@angular/core';
import { SafePipe } from '@app/core/view/safe.pipe';
import { DrawnIconComponent } from './drawn-icon.component';

/**
 * Tells the user how a form went. It opens when there is a text, which may be HTML of the server's,
 * and closes without one.
 */
@Component({
  selector: 'vl-message-row',
  imports: [DrawnIconComponent, SafePipe],
  template: `
    <div class="vl-message-row__text">
      <vl-drawn-icon [name]="isPositive() ? 'done' : 'problem'" />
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
