import { Component, input } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { cancelClick } from './cancel-click';

/**
 * The pill-shaped button of front end 2. It has no output: a page listens for clicks on the element
 * itself, which a disabled button never lets through.
 */
@Component({
  selector: 'vl-action-button',
  imports: [EnterLeaveAnimation],
  template: `
    <span id="startbuttoncontainer" enterLeaveAnimation>
      <button
        id="startbutton"
        type="button"
        class="{{ type() }} {{ customClass() }}"
        [class.hover]="hasHover() || !reactOnHover()"
        [class.solid-disabled]="type() === 'solid' && disabled()"
        [attr.aria-disabled]="disabled() || null"
        [attr.aria-pressed]="pressed()"
        (click)="onClick($event)"
      >
        <span class="content-projection-wrapper-prefix"><ng-content select="[prefix]" /></span>
        <span class="content-projection-wrapper" data-label><ng-content /></span>
        <span class="content-projection-wrapper-postfix"><ng-content select="[postfix]" /></span>
      </button>
    </span>
  `,
  styleUrl: './action-button.component.scss',
})
export class ActionButtonComponent {
  readonly type = input<'solid' | 'outline' | 'info'>('solid');
  readonly disabled = input(false);
  readonly customClass = input('');
  /** Tells screen readers whether it's on, for a button that stays pressed. */
  readonly pressed = input<boolean | null>(null);
  /** Pages may bind it, but the button fades in and out whatever it says. */
  readonly animate = input(true);
  /** Dims the button until the page sets `hasHover`, while the pointer is over the page's own area. */
  readonly reactOnHover = input(false);
  readonly hasHover = input(false);

  protected onClick(event: Event): void {
    if (this.disabled()) cancelClick(event);
  }
}
