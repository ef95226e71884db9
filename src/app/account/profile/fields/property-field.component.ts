/*
 * Picks an input by the property's field type and turns what it reports into the one output, whose
 * forms are those that withInput in the profile's edits can tell apart. A checkbox gives a
 * boolean, a language or country its whole record, a list entry just its value, and a text field a
 * string. Types without a case of their own fall to the number field, where '12.5' becomes 12.5
 * and an emptied field null instead of 0.
 */
import { Component, input, output } from '@angular/core';
import { MatCheckbox } from '@angular/material/checkbox';
import {
  type ProfileCountry,
  type ProfileLanguage,
  type ProfileProperty,
  type ProfilePropertyInput,
  ProfileV2PropertyFieldType,
} from '../profile';
import { ChoiceFieldComponent } from './choice-field.component';
import { TextFieldComponent } from './text-field.component';

/** The input that fits the kind of a property. A date has none. */
@Component({
  selector: 'vl-property-field',
  imports: [ChoiceFieldComponent, MatCheckbox, TextFieldComponent],
  template: `
    @let type = property().fieldType;
    @let label = property().localizedKey;
    @let value = property().value;
    @switch (type) {
      @case (types.FIELDTYPE_BOOLEAN) {
        <mat-checkbox [checked]="value === 'true'" (change)="edited.emit($event.checked)">
          {{ label }}
        </mat-checkbox>
      }
      @case (types.FIELDTYPE_LANGUAGE) {
        <vl-choice-field
          valueKey="iso639_1"
          titleKey="languageLocalized"
          [label]="label"
          [options]="languages()"
          [value]="value"
          (chosen)="edited.emit($event)"
        />
      }
      @case (types.FIELDTYPE_COUNTRY) {
        <vl-choice-field
          valueKey="iso"
          titleKey="country"
          [label]="label"
          [options]="countries()"
          [value]="value"
          (chosen)="edited.emit($event)"
        />
      }
      @case (types.FIELDTYPE_LIST) {
        <vl-choice-field
          valueKey="value"
          titleKey="title"
          [label]="label"
          [options]="property().propertylist"
          [value]="value"
          (chosen)="edited.emit($event.value)"
        />
      }
      @case (types.FIELDTYPE_DATE) {}
      @case (types.FIELDTYPE_TEXT) {
        <vl-text-field [label]="label" [value]="value" (edited)="edited.emit($event)" />
      }
      @default {
        <vl-text-field
          type="number"
          [label]="label"
          [value]="value"
          (edited)="edited.emit($event === '' ? null : +$event)"
        />
      }
    }
  `,
  styles: `
    mat-checkbox {
      display: block;
      margin: 0 0 16px -11px;
    }
  `,
})
export class PropertyFieldComponent {
  /**
   * The value arrives as text even for a checkbox, which is checked only for exactly 'true'.
   */
  readonly property = input.required<ProfileProperty>();
  /**
   * Both lists may be undefined while they load; the choice field then has nothing but its hidden
   * option.
   */
  readonly languages = input<ProfileLanguage[]>();
  readonly countries = input<ProfileCountry[]>();
  /**
   * Languages and countries go out as records because withInput needs the code as well as the name
   * to show for it.
   */
  readonly edited = output<ProfilePropertyInput>();
  /**
   * Templates reach only members of their class, so the enum has to be one for the cases to use
   * it.
   */
  protected readonly types = ProfileV2PropertyFieldType;
}
