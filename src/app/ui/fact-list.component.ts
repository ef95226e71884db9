import { Component } from '@angular/core';

/**
 * Lists terms (dt) with what there is to say about each (dd). They stand side by side where there is
 * room, and with the class "short" everywhere.
 */
@Component({
  selector: 'dl[vlFactList]',
  template: '<ng-content />',
  styles: `
    @use 'cssv2/breakpoints';

    @mixin side-by-side {
      display: grid;
      grid-template-columns: fit-content(40%) 1fr;
      gap: 8px 20px;

      ::ng-deep > dd {
        margin: 0;
      }
    }

    :host {
      margin: 0;
      overflow-wrap: anywhere;

      ::ng-deep > dt {
        font-weight: bold;
      }

      ::ng-deep > dd {
        margin: 0 0 12px;
      }

      @include breakpoints.from(768) {
        @include side-by-side;
      }
    }

    :host(.short) {
      @include side-by-side;
    }
  `,
})
export class FactListComponent {}
