import { Component, input, output } from '@angular/core';
import { MatCheckbox } from '@angular/material/checkbox';
import { MatFormField, MatInput, MatLabel } from '@angular/material/input';
import {
  type ProfileCountry,
  type ProfileLanguage,
  type ProfileProperty,
  type ProfilePropertyInput,
  ProfileV2PropertyFieldType,
} from '../profile';
import { ChoiceFieldComponent } from './choice-field.component';

/** The input that fits the kind of a property. A date has none. */
@Component({
  selector: 'vl-property-field',
  imports: [ChoiceFieldComponent, MatCheckbox, MatFormField, MatInput, MatLabel],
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
      @default {
        <mat-form-field>
          <mat-label>{{ label }}</mat-label>
          <input
            matInput
            [type]="type === types.FIELDTYPE_TEXT ? 'text' : 'number'"
            [step]="type === types.FIELDTYPE_FLOAT ? 'any' : 1"
            [value]="value"
            (change)="readInput($event)"
          />
        </mat-form-field>
      }
    }
  `,
  styles: `
    mat-form-field {
      width: 100%;
    }
    mat-checkbox {
      display: block;
      margin: 0 0 16px -11px;
    }
  `,
})
export class PropertyFieldComponent {
  readonly property = input.required<ProfileProperty>();
  readonly languages = input<ProfileLanguage[]>();
  readonly countries = input<ProfileCountry[]>();
  readonly edited = output<ProfilePropertyInput>();
  protected readonly types = ProfileV2PropertyFieldType;

  protected readInput(event: Event): void {
    const { type, value, valueAsNumber } = event.target as HTMLInputElement;
    if (type === 'text') this.edited.emit(value);
    else this.edited.emit(Number.isNaN(valueAsNumber) ? null : valueAsNumber);
  }
}
