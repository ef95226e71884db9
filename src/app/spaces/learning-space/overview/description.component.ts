/*
 * Shows the teaser as a heading above the description, both taken from the store and rendered as
 * HTML through the same pipe. Without a teaser the heading is left out, while the element for the
 * description is there in either case.
 */
import { Component, inject } from '@angular/core';
import { SafePipe } from '@app/core/view/safe.pipe';
import { Store } from '@ngrx/store';
import { selectUserSpaceDescription, selectUserSpaceTeaser } from '../learning-space.selectors';

/** What the space is about. */
@Component({
  selector: 'vl-learningspacev2-description',
  imports: [SafePipe],
  template: `
    @if (teaser(); as text) {
      <h2 class="typography-heading-04" [innerHTML]="text | safe: 'html'"></h2>
    }
    <div [innerHTML]="description() | safe: 'html'"></div>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class LearningSpaceDescriptionComponent {
  private readonly store = inject(Store);

  protected readonly teaser = this.store.selectSignal(selectUserSpaceTeaser);
  protected readonly description = this.store.selectSignal(selectUserSpaceDescription);
}
