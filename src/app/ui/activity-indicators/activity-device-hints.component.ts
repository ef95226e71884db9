import { Component, input } from '@angular/core';
import {
  EnterLeaveAnimation,
  EnterLeaveAnimationWithWidthAndLeftMargin,
} from '@app/core/view/animations';

/** Shows on which devices an activity runs, and that it has sound. */
@Component({
  selector: 'vl-activity-device-hints',
  imports: [EnterLeaveAnimation, EnterLeaveAnimationWithWidthAndLeftMargin],
  template: `
    <span class="activity-device-hints-container" enterLeaveAnimation aria-hidden="true">
      <span class="material-icons">laptop</span>
      @if (visibilityType() === 'SHOW') {
        <span class="material-icons" enterLeaveAnimationWithWidthAndLeftMargin>smartphone</span>
      }
      <span class="material-icons">volume_up</span>
    </span>
  `,
  styles: `
    :host {
      display: inline-block;
      height: 32px;
    }

    .activity-device-hints-container {
      display: inline-flex;
      align-items: center;
      gap: 8px;
      height: 36px;
      margin: -2px 0 -2px 20px;
      padding: 0 8px;
      border-radius: 18px;
      background: var(--site-background-translucent-15);
    }

    .material-icons {
      color: var(--icon-01);
      font-size: 22px;
      filter: drop-shadow(var(--general-contrast-box-shadow));
    }
  `,
})
export class ActivityDeviceHintsComponent {
  /** "SHOW" when the activity may also be opened on phones and tablets. */
  readonly visibilityType = input<string | null | undefined>('');
}
