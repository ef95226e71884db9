import { NgTemplateOutlet } from '@angular/common';
import { Component, input } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';

/**
 * A chevron that says that something leads on. It usually marks a row or card that can be clicked as
 * a whole. Where it is clicked by itself, give it a name: that makes it a button for the keyboard and
 * for screen readers, too.
 */
@Component({
  selector: 'vl-forward-button',
  imports: [EnterLeaveAnimation, NgTemplateOutlet],
  template: `
    @if (name()) {
      <button type="button" [attr.aria-label]="name()">
        <ng-container [ngTemplateOutlet]="chevron" />
      </button>
    } @else {
      <ng-container [ngTemplateOutlet]="chevron" />
    }
    <ng-template #chevron>
      <svg
        enterLeaveAnimation
        viewBox="0 0 60 60"
        aria-hidden="true"
        [attr.width]="size()"
        [attr.height]="size()"
      >
        <polyline points="24.5,18 36.5,30 24.5,42" />
      </svg>
    </ng-template>
  `,
  styles: `
    :host {
      display: inline-block;
      vertical-align: middle;
      cursor: pointer;
    }

    button {
      display: block;
      padding: 0;
      border: 0;
      background: none;
      cursor: inherit;
    }

    svg {
      display: block;
      fill: none;
      stroke: var(--icon-01);
      stroke-width: 3;
      stroke-linecap: round;
      filter: drop-shadow(var(--general-contrast-box-shadow));
    }
  `,
  host: { '[style.width.px]': 'size()', '[style.height.px]': 'size()' },
})
export class ForwardButtonComponent {
  /** Width and height in pixels. */
  readonly size = input(42);
  readonly name = input<string | null>();
}
