import { Component, input } from '@angular/core';

/** A round button with an icon. The page listens for clicks on the element itself. */
@Component({
  selector: 'vl-icon-button',
  template: ` <button type="button" [attr.aria-label]="label()"><ng-content /></button> `,
  styleUrl: './round-button.scss',
  styles: `
    button {
      background: var(--interactive-01);
      color: var(--text-01);
      font-size: 16px;
    }
  `,
})
export class IconButtonComponent {
  /** What the icon says, for screen readers. */
  readonly label = input.required<string>();
}
