/*
 * Shows the user policy in the browser's own modal dialog. The parent hands in the texts and calls
 * `open`; the button inside closes the dialog, and no output reports that back.
 */
import { Component, type ElementRef, input, viewChild } from '@angular/core';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import type { RegistrationTexts } from './registration-texts';

/** What people accept when they register. Reading it is not accepting it. */
@Component({
  selector: 'vl-userpolicydialog',
  imports: [CasingPolicyPipe, SafePipe],
  template: `
    <dialog #dialog class="vl-login-help" aria-labelledby="userPolicyTitle">
      <header>
        <h2 id="userPolicyTitle">{{ texts().userPolicyHeader }}</h2>
      </header>
      <div [innerHTML]="texts().userPolicyText | safe: 'html'"></div>
      <button type="button" class="btn btn-start" (click)="dialog.close()">
        {{ texts().ok | casingpolicy }}
      </button>
    </dialog>
  `,
})
export class UserPolicyDialogComponent {
  readonly texts = input.required<RegistrationTexts>();
  private readonly dialog = viewChild.required<ElementRef<HTMLDialogElement>>('dialog');

  /**
   * For use once the view has been rendered: the required view query throws when it is read
   * earlier, for instance in the parent's constructor.
   */
  open(): void {
    this.dialog().nativeElement.showModal();
  }
}
