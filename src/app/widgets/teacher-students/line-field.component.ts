/*
 * Wraps a Material input for one line of text and binds it to a field of the caller's form, so
 * value and validation stay with that form.
 */
import { Component, input } from '@angular/core';
import { type FieldTree, FormField } from '@angular/forms/signals';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';

/** A short text that phones neither complete nor correct. */
@Component({
  selector: 'vl-line-field',
  imports: [FormField, MatFormField, MatInput, MatLabel],
  template: `
    <mat-form-field subscriptSizing="dynamic">
      <mat-label>{{ label() }}</mat-label>
      <input
        matInput
        autocomplete="off"
        autocorrect="off"
        autocapitalize="none"
        [formField]="field()"
      />
    </mat-form-field>
  `,
  styles: `
    :host {
      display: block;
    }

    mat-form-field {
      width: 100%;
    }
  `,
})
export class LineFieldComponent {
  /**
   * Has to be given, but may be null, for instance while a translation is still missing.
   */
  readonly label = input.required<string | null>();
  readonly field = input.required<FieldTree<string>>();
}
