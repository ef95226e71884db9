import { Component } from '@angular/core';

/** Stands in for a text while it loads, in the size of its host element. */
@Component({
  selector: 'vl-placeholder-item',
  template: '<span class="placeholder-item"></span>',
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      vertical-align: middle;
      max-width: 100%;
    }

    .placeholder-item {
      position: relative;
      display: block;
      width: 100%;
      height: 100%;
      border-radius: 4px;
      overflow: hidden;
      background: var(--primary-140);
      opacity: 0.25;
    }

    .placeholder-item::after {
      content: '';
      position: absolute;
      inset: 0;
      background: linear-gradient(90deg, var(--primary-140), white, var(--primary-140));
      animation: band 2s cubic-bezier(0.4, 0, 0.2, 1) infinite;
    }

    @keyframes band {
      from {
        transform: translateX(-100%);
      }
      to {
        transform: translateX(100%);
      }
    }
  `,
})
export class PlaceholderItemComponent {}
