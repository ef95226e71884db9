import { Component } from '@angular/core';

/** A button as wide as the page. The page listens for clicks on the element itself. */
@Component({
  selector: 'vl-block-button',
  template: `
    <button type="button">
      <ng-content select="[title]" />
      <ng-content select="[postfix]" />
    </button>
  `,
  styles: `
    :host {
      display: block;
    }

    button {
      display: flex;
      align-items: center;
      justify-content: space-between;
      width: 100%;
      min-height: 40px;
      padding: 0 8px 0 16px;
      border: 0;
      border-radius: 8px;
      background: var(--primary-60);
      color: inherit;
      font: inherit;
      text-align: start;
      cursor: pointer;

      &:focus-visible {
        outline: 2px solid var(--text-01);
        outline-offset: 2px;
      }
    }
  `,
})
export class BlockButtonComponent {}
