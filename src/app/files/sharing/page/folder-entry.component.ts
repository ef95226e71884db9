/*
 * Shows a folder as one wide button with icon, title and forward arrow. It has no output of its
 * own: a click bubbles up from the button to the host element, where the parent handles it. The
 * plaintext pipe treats both texts before they are shown.
 */
import { Component, input } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { ForwardButtonComponent } from '@app/ui/kit/forward-button.component';
import { FolderIconComponent } from './folder-icon.component';

/** A folder in a list. The page listens for clicks on the element itself. */
@Component({
  selector: 'vl-filesharingv2-folder-entry',
  imports: [EnterLeaveAnimation, FolderIconComponent, ForwardButtonComponent, PlainTextPipe],
  template: `
    <button type="button" enterLeaveAnimation>
      <vl-folder-icon />
      <span class="texts">
        <span class="title">{{ title() | plaintext }}</span>
        @if (description()) {
          <span class="aside">{{ description() | plaintext }}</span>
        }
      </span>
      <vl-forward-button />
    </button>
  `,
  styleUrl: '../entry/entry.scss',
})
export class FolderEntryComponent {
  /** Both may be HTML. */
  readonly title = input.required<string>();
  /**
   * Without one, or with an empty one, the second line is left out.
   */
  readonly description = input<string>();
}
