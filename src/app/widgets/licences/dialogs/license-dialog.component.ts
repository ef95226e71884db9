/*
 * Frames the content of a licence dialog with a heading, an optional product name and two buttons,
 * all inside one form element. The button to confirm has no type and so submits the form, whose
 * own options then do the sending; Cancel is a plain button and only closes.
 */
import { Component, input } from '@angular/core';
import { type FieldTree, FormRoot } from '@angular/forms/signals';
import { MatDialogClose } from '@angular/material/dialog';
import { DialogLayoutComponent } from '@app/core/view/dialog-layout.component';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';

/** What the dialogs about licences look like. */
@Component({
  selector: 'vl-license-dialog',
  imports: [DialogLayoutComponent, FormRoot, I18nKeyPipe, MatDialogClose, SafePipe],
  template: `
    <form [formRoot]="form()">
      <vl-dialog-layout [heading]="heading() | i18nkey">
        @if (product(); as product) {
          <p>
            {{ 'licensemanager::product' | i18nkey }}:
            <span [innerHTML]="product | safe: 'html'"></span>
          </p>
        }
        <ng-content />
        <button
          class="btn"
          [class]="takesAway() ? 'btn-danger' : 'btn-start'"
          [disabled]="form()().submitting()"
        >
          {{ confirm() | i18nkey }}
        </button>
        <button
          type="button"
          class="btn btn-default"
          [attr.cdkFocusInitial]="takesAway() ? '' : null"
          [mat-dialog-close]="false"
        >
          {{ 'core::cancel' | i18nkey }}
        </button>
      </vl-dialog-layout>
    </form>
  `,
  styles: `
    :host ::ng-deep mat-form-field {
      width: 100%;
    }
  `,
})
export class LicenseDialogComponent {
  /**
   * Its values are of no interest here, hence unknown. The template calls it twice, first for the
   * input and then for the state of the form, which disables the button while an answer is being
   * sent.
   */
  readonly form = input.required<FieldTree<unknown>>();
  /** Like the text of the button, a key. */
  readonly heading = input.required<string>();
  readonly confirm = input.required<string>();
  /**
   * For answers that cost somebody a licence: the button to confirm looks dangerous, and Cancel is
   * marked for the first focus.
   */
  readonly takesAway = input(false);
  /** The product's name, as HTML. */
  readonly product = input<string>();
}
