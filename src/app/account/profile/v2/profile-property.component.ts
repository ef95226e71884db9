import { Component, computed, input } from '@angular/core';
import { MatCheckbox } from '@angular/material/checkbox';
import { type ProfileProperty, ProfileV2PropertyFieldType as FieldType } from '../profile';

/** A property of the profile for reading. Dates and choices from a list aren't shown. */
@Component({
  selector: 'vl-profile-property',
  imports: [MatCheckbox],
  template: `
    @let label = property().localizedKey;
    @if (property().fieldType === types.FIELDTYPE_BOOLEAN) {
      <div class="yes-or-no">
        <b>{{ label }}</b>
        <mat-checkbox disabled [aria-label]="label" [checked]="property().value === 'true'" />
      </div>
    } @else if (text() !== undefined) {
      <b>{{ label }}</b>
      {{ text() }}
    }
  `,
  styles: `
    :host {
      display: block;
      margin-bottom: var(--space-02);
      overflow-wrap: anywhere;
    }
    :host(:empty) {
      display: none;
    }
    b {
      display: block;
    }
    .yes-or-no {
      display: flex;
      align-items: center;
      justify-content: space-between;
    }
  `,
})
export class ProfilePropertyComponent {
  readonly property = input.required<ProfileProperty>();
  protected readonly types = FieldType;
  protected readonly text = computed(() => {
    const { fieldType, value, localizedValue } = this.property();
    switch (fieldType) {
      case FieldType.FIELDTYPE_TEXT:
      case FieldType.FIELDTYPE_INTEGER:
        return value ?? '';
      case FieldType.FIELDTYPE_FLOAT:
        // With the comma or point of the user's language
        return localizedValue || (value ?? '');
      case FieldType.FIELDTYPE_LANGUAGE:
      case FieldType.FIELDTYPE_COUNTRY:
        return localizedValue;
      default:
        return undefined;
    }
  });
}
