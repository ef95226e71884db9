/*
 * Wraps a Material input whose value flows in through an input and out through an output, with no
 * state kept here. It listens to the native change event and not to each keystroke, so the parent
 * gets one value for each finished edit.
 */
import { Component, input, output } from '@angular/core';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';

/** A line of text or a number. It tells what was typed when the focus leaves it. */
@Component({
  selector: 'vl-text-field',
  imports: [MatFormField, MatInput, MatLabel],
  template: `
    <mat-form-field>
      <mat-label>{{ label() }}</mat-label>
      <input
        #field
        matInput
        step="any"
        [type]="type()"
        [attr.autocomplete]="autocomplete()"
        [value]="value()"
        (change)="edited.emit(field.value)"
      />
    </mat-form-field>
  `,
  styles: `
    mat-form-field {
      width: 100%;
    }
  `,
})
export class TextFieldComponent {
  readonly label = input<string | null>();
  readonly type = input<'text' | 'email' | 'number'>('text');
  readonly autocomplete = input<string>();
  readonly value = input<string | number | null>();
  /**
   * Text even when the type is number: 12 comes out as '12', and converting it is up to the
   * parent.
   */
  readonly edited = output<string>();
}
