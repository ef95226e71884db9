import { Component, input } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { cancelClick } from './cancel-click';

/**
 * A row to click on: an icon, a title, and a marker that usually says that it leads on. The page
 * listens for clicks on the element itself, which a disabled row never lets through.
 */
@Component({
  selector: 'vl-app-menu-item',
  imports: [EnterLeaveAnimation],
  template: `
    <button
      id="vl-app-menu-item"
      type="button"
      enterLeaveAnimation
      [class.disabled]="disabled()"
      [class.postfix-animation-on-hover]="postfixAnimation() === 'ON_HOVER'"
      [style.min-height.px]="size()"
      [attr.aria-disabled]="disabled() || null"
      (click)="onClick($event)"
    >
      <span class="prefix"><ng-content select="[prefix]" /></span>
      <span class="title" data-label><ng-content select="[title]" /></span>
      <span class="postfix"><ng-content select="[postfix]" /></span>
    </button>
  `,
  styleUrl: './app-menu-item.component.scss',
})
export class AppMenuItemComponent {
  readonly disabled = input(false);
  /** With "ON_HOVER" the marker only shows under the pointer. */
  readonly postfixAnimation = input('ON_HOVER');
  /** The row's height in pixels. Large letters make it higher. */
  readonly size = input(42);

  protected onClick(event: Event): void {
    if (this.disabled()) cancelClick(event);
  }
}
