/*
 * Emits the same output for a click on its button and for the phone's back button, and leaves it
 * to the parent where to go. The callback for the phone's button is registered on creation and
 * released on destruction.
 */
import { Component, DestroyRef, inject, output } from '@angular/core';
import { AndroidHardwareButtonService } from '@app/core/navigation/android-hardware-button.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';

/** Leads back from a page of the server in a frame, as does the phone's own back button. */
@Component({
  selector: 'vl-back-link',
  imports: [CasingPolicyPipe, I18nKeyPipe],
  template: `
    <button type="button" class="btn btn-default" (click)="back.emit()">
      <span class="fa fa-angle-double-left" aria-hidden="true"></span>
      {{ 'core::back' | i18nkey | casingpolicy }}
    </button>
  `,
  styles: `
    // In line with what stands below it
    button {
      margin-left: -16px;
    }
  `,
})
export class BackLinkComponent {
  readonly back = output<void>();

  constructor() {
    const buttons = inject(AndroidHardwareButtonService);
    // Without the release, a press could reach a link that is gone, and Angular throws when a
    // destroyed output emits.
    const release = buttons.registerBackButtonCallback(() => this.back.emit());
    inject(DestroyRef).onDestroy(release);
  }
}
