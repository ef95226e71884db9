/*
 * Shows a title and up to three paragraphs from the given texts as HTML, and leaves out those that
 * are missing.
 */
import { Component, computed, input } from '@angular/core';
import { SafePipe } from '@app/core/view/safe.pipe';
import { type LoginTexts } from './login-texts';

/** What the installation has to say to its visitors, beside the form. */
@Component({
  selector: 'loginhelpertext',
  imports: [SafePipe],
  template: `
    @if (hasGeneralPurposeField().login_generalpurpose_title; as title) {
      <h2 class="vl-login-card-helpertext-title" [innerHTML]="title | safe: 'html'"></h2>
    }
    <div class="vl-login-card-helpertext-body">
      @for (paragraph of paragraphs(); track $index) {
        <p [innerHTML]="paragraph | safe: 'html'"></p>
      }
    </div>
  `,
  host: { class: 'card vl-login-card vl-login-card-helpertext' },
})
export class LoginHelperTextComponent {
  readonly hasGeneralPurposeField = input.required<LoginTexts>();

  /**
   * Drops undefined and empty texts, so that no blank paragraph is drawn, and keeps the order.
   * With a first and a third text but no second, two paragraphs remain.
   */
  protected readonly paragraphs = computed(() => {
    const texts = this.hasGeneralPurposeField();
    return [
      texts.login_generalpurpose_first,
      texts.login_generalpurpose_second,
      texts.login_generalpurpose_third,
    ].filter((text) => text);
  });
}
