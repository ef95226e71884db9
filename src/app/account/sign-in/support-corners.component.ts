import { Component, inject, output } from '@angular/core';
import { SupportSignInService } from './support-sign-in.service';

/**
 * The support staff's way in, which nobody else needs to see: a tap on the top left corner of the
 * screen and then one on the top right corner.
 */
@Component({
  selector: 'vl-support-corners',
  template: `
    <button type="button" tabindex="-1" aria-label="Support" (click)="ssoSupportUnlock()"></button>
    <button type="button" tabindex="-1" aria-label="Support" (click)="ssoSupportLaunch()"></button>
  `,
  styles: `
    button {
      /* Scroll along, so that they never come to lie on the form. */
      position: absolute;
      top: 0;
      left: 0;
      z-index: 1;
      width: 120px;
      height: 120px;
      border: 0;
      background: none;
    }
    button + button {
      left: auto;
      right: 0;
    }
  `,
  host: { 'aria-hidden': 'true' },
})
export class SupportCornersComponent {
  /** The support sign-in's settings are in place. */
  readonly launched = output<void>();

  private readonly supportSignIn = inject(SupportSignInService);
  private supportunlocked = false;

  protected ssoSupportUnlock(): void {
    this.supportunlocked = true;
  }

  protected ssoSupportLaunch(): void {
    if (!this.supportunlocked) return;
    this.supportSignIn.begin();
    this.launched.emit();
  }
}
