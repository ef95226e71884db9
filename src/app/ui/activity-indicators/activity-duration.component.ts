/*
 * Renders a number of minutes with a translated unit behind it, and leaves its host element empty
 * while there is no number; the single input decides both.
 */
import { AsyncPipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { EnterLeaveAnimationWithWidthAndLeftMargin } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';

/** How long an activity takes, where that is known. */
@Component({
  selector: 'vl-activity-duration',
  imports: [AsyncPipe, EnterLeaveAnimationWithWidthAndLeftMargin, I18nKeyV2Pipe],
  template: `
    @if (minutes()) {
      <span class="activity-duration-container" enterLeaveAnimationWithWidthAndLeftMargin>
        {{ minutes() }} {{ 'activities::minutes' | i18nkeyv2 | async }}
      </span>
    }
  `,
  styles: `
    :host {
      display: inline-block;
    }

    .activity-duration-container {
      display: inline-block;
      height: 32px;
      margin-left: 20px;
      font-weight: bold;
      line-height: 32px;
      text-shadow: var(--general-contrast-box-shadow);
      white-space: nowrap;
    }
  `,
})
export class ActivityDurationComponent {
  /**
   * Null, undefined, an empty string and 0 are falsy in the template's condition, so none of them
   * shows anything, not even a lone unit.
   */
  readonly minutes = input<number | '' | null>();
}
