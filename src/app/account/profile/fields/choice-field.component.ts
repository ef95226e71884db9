/*
 * Renders a native select whose options carry their index as value, since a DOM option holds only
 * text while the records may be any objects. The two key inputs say which field is compared with
 * the current value and which is shown. A choice travels back through the index to the whole
 * record, which goes out to the parent.
 */
import { Component, input, output } from '@angular/core';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';

/** A choice between records, such as the languages, by the value that one of their fields has. */
@Component({
  selector: 'vl-choice-field',
  imports: [MatFormField, MatInput, MatLabel],
  template: `
    <mat-form-field>
      <mat-label>{{ label() }}</mat-label>
      <select matNativeControl (change)="choose($event)">
        <!-- Stands for a value that isn't among the options. -->
        <option value="" hidden></option>
        @for (option of options(); track $index) {
          <option [value]="$index" [selected]="option[valueKey()] === value()">
            {{ option[titleKey()] }}
          </option>
        }
      </select>
    </mat-form-field>
  `,
  styles: `
    mat-form-field {
      width: 100%;
    }
  `,
})
export class ChoiceFieldComponent<T extends object> {
  readonly label = input<string | null>();
  readonly options = input.required<readonly T[] | undefined>();
  readonly valueKey = input.required<keyof T>();
  readonly titleKey = input.required<keyof T>();
  readonly value = input<unknown>();
  readonly chosen = output<T>();

  protected choose(event: Event): void {
    // The select gives the index as text: '2' becomes 2 and finds the third record. An index
    // without a record, or options that are still undefined, emit nothing.
    const option = this.options()?.[Number((event.target as HTMLSelectElement).value)];
    if (option) this.chosen.emit(option);
  }
}
