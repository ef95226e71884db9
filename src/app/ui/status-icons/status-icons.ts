import { Component } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';

/*
 * Small pictures that say how things stand with an item, or that something leads on. What they say
 * is also there as text, or as the item's behaviour, so a screen reader passes them over.
 */

const box = `
  :host {
    display: inline-block;
  }

  svg {
    display: block;
    width: 16px;
    height: 16px;
    filter: drop-shadow(var(--general-contrast-box-shadow));
  }
`;

/** Done. */
@Component({
  selector: 'vl-checkmark-icon',
  imports: [EnterLeaveAnimation],
  template: `
    <svg enterLeaveAnimation viewBox="0 0 35 35" fill="white" aria-hidden="true">
      <path fill-rule="evenodd" d="M17.5 0a17.5 17.5 0 1 0 0 35a17.5 17.5 0 1 0 0-35Z" />
      <path fill="var(--text-04)" d="M8.2 18.4l2.7-2.7l4.3 4.3l9.1-9.1l2.7 2.7L15.2 25.4Z" />
    </svg>
  `,
  styles: box,
})
export class CheckmarkIconComponent {}

/** Can't be opened yet. */
@Component({
  selector: 'vl-padlock-icon',
  imports: [EnterLeaveAnimation],
  template: `
    <svg enterLeaveAnimation viewBox="0 0 26.25 35" fill="white" aria-hidden="true">
      <path
        fill-rule="evenodd"
        d="M4 14V9.1a9.1 9.1 0 0 1 18.25 0V14h1a3 3 0 0 1 3 3v15a3 3 0 0 1-3 3H3a3 3 0 0 1-3-3V17a3 3 0 0 1 3-3ZM8 14h10.25V9.1a5.1 5.1 0 0 0-10.25 0ZM11.1 22.5v5h4v-5a2 2 0 0 0-4 0Z"
      />
    </svg>
  `,
  styles: box,
})
export class PadlockIconComponent {}

/** There is more behind it, to the right of it or below it. */
@Component({
  selector: 'vl-chevron-right',
  template: `
    <svg viewBox="0 0 13.621 23" aria-hidden="true">
      <path d="M2.121 2.121L11.5 11.5l-9.379 9.379" />
    </svg>
  `,
  styles: `
    :host {
      display: inline-block;
    }

    svg {
      display: block;
      height: 14px;
      fill: none;
      stroke: var(--icon-01);
      stroke-width: 3;
      stroke-linecap: round;
      stroke-linejoin: round;

      @media (min-width: 576px) {
        height: 15px;
      }

      @media (min-width: 768px) {
        height: 16px;
      }
    }
  `,
})
export class ChevronRightComponent {}

/** Stands before the name of a language. */
@Component({
  selector: 'vl-language-icon',
  template: `
    <svg viewBox="0 0 14 20" aria-hidden="true">
      <g transform="scale(0.35) translate(-4 10)">
        <path
          d="M24 5.5a18.5 18.5 0 1 0 0 37a18.5 18.5 0 1 0 0-37c-11 8-11 29 0 37c11-8 11-29 0-37M7.5 17h33M7.5 31h33"
        />
      </g>
    </svg>
  `,
  styles: `
    :host {
      display: inline-block;
    }

    svg {
      display: block;
      width: 14px;
      height: 20px;
      fill: none;
      stroke: var(--text-01);
      stroke-width: 3;
    }
  `,
})
export class LanguageIconComponent {}
