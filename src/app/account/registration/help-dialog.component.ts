/*
 * Shows the registration help in a native modal dialog. The parent supplies the texts and calls
 * open(); the close button acts on the dialog element directly.
 */
import { Component, computed, type ElementRef, input, viewChild } from '@angular/core';
import { SafePipe } from '@app/core/view/safe.pipe';
import type { RegistrationTexts } from './registration-texts';

/** The installation's own words about how to register. */
@Component({
  selector: 'registraiton-help-dialog',
  imports: [SafePipe],
  template: `
    <dialog
      #dialog
      class="vl-login-help vl-registration-help"
      aria-labelledby="registrationHelpTitle"
    >
      <header>
        <h2 id="registrationHelpTitle">{{ texts().registration_generalpurpose_title }}</h2>
        <button type="button" aria-label="Close" (click)="dialog.close()">
          <span class="material-icons" aria-hidden="true">close</span>
        </button>
      </header>
      @for (paragraph of paragraphs(); track $index) {
        <p [innerHTML]="paragraph | safe: 'html'"></p>
      }
    </dialog>
  `,
})
export class HelpDialogComponent {
  readonly texts = input.required<RegistrationTexts>();
  private readonly dialog = viewChild.required<ElementRef<HTMLDialogElement>>('dialog');

  /**
   * Missing and empty texts drop out, so no empty paragraph is rendered: with only the first and
   * third filled, two paragraphs remain in that order.
   */
  protected readonly paragraphs = computed(() => {
    const texts = this.texts();
    return [
      texts.registration_generalpurpose_first,
      texts.registration_generalpurpose_second,
      texts.registration_generalpurpose_third,
    ].filter(Boolean);
  });

  /**
   * The view query is a required one, so calling this before the view has been created throws.
   */
  open(): void {
    this.dialog().nativeElement.showModal();
  }
}
