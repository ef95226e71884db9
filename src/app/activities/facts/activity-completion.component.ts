/*
 * Shows a label, the percentage and a bar for how far an activity is done. The bar sits inside the
 * label element, which gives it its accessible name, and both vendor pseudo-elements are styled in
 * separate rules, as a browser drops a whole rule whose selector it doesn't know.
 */
import { Component, input } from '@angular/core';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { PercentagePipe } from '@app/core/view/percentage.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';

/** How much of an activity is done, on its page in front end 1. */
@Component({
  selector: 'vl-activity-completion',
  imports: [CasingPolicyPipe, I18nKeyPipe, PercentagePipe],
  template: `
    <label>
      {{ label() | i18nkey | casingpolicy }}: {{ progress() | percentage }}
      <progress max="100" [value]="progress() ?? 0"></progress>
    </label>
  `,
  styles: `
    progress {
      display: block;
      width: 100%;
      height: 8px;
      margin-top: 6px;
      overflow: hidden;
      border: 0;
      border-radius: 4px;
      appearance: none;
      background: var(--mat-sys-outline-variant);
    }
    ::-webkit-progress-bar {
      background: none;
    }
    ::-webkit-progress-value {
      border-radius: 4px;
      background: var(--mat-sys-primary);
    }
    ::-moz-progress-bar {
      border-radius: 4px;
      background: var(--mat-sys-primary);
    }
  `,
})
export class ActivityCompletionComponent {
  /**
   * Counts from 0 to 100, so 40 fills two fifths of the bar. Null or undefined draws an empty bar.
   */
  readonly progress = input<number | null>();
  /** The text's key. */
  readonly label = input('activities::completion');
}
