import { Component, input } from '@angular/core';
import { SafePipe } from '@app/core/view/safe.pipe';

/**
 * Lists terms with what there is to say about each: those it's given, and then the page's own pairs of
 * dt and dd. They stand side by side where there is room, and with the class "short" everywhere.
 */
@Component({
  selector: 'dl[vlFactList]',
  imports: [SafePipe],
  template: `
    @for (fact of facts(); track $index) {
      <dt [innerHTML]="fact.title | safe: 'html'"></dt>
      <dd [innerHTML]="fact.content | safe: 'html'"></dd>
    }
    <ng-content />
  `,
  styles: `
    @use 'cssv2/breakpoints';

    @mixin side-by-side {
      display: grid;
      grid-template-columns: fit-content(40%) minmax(0, 1fr);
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

      // In a narrow column, "10 May, 09:00 - 16:00" is best parted after the day.
      ::ng-deep > dd {
        text-wrap: balance;
      }
    }
  `,
})
export class FactListComponent {
  /** Their texts may hold HTML. */
  readonly facts = input<readonly { title: string; content: string }[]>();
}
