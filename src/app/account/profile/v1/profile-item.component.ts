/*
 * Puts a bold label above whatever content the parent projects, so that the reading view and the
 * form lay out their details alike.
 */
import { Component, input } from '@angular/core';

/** A detail of the profile under its name. */
@Component({
  selector: 'vl-profile-item',
  template: `
    <div class="label">{{ label() }}</div>
    <ng-content />
  `,
  styles: `
    :host {
      display: block;
      margin-bottom: 16px;
      overflow-wrap: anywhere;
    }
    .label {
      /* Keeps its room until the text is there. */
      min-height: 1lh;
      font-weight: bold;
    }
  `,
})
export class ProfileItemComponent {
  readonly label = input.required<string>();
}
