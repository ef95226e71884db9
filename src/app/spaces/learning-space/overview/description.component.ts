import { Component, inject } from '@angular/core';
import { SafePipe } from '@app/core/view/safe.pipe';
import { OutsideLinksDirective } from '@app/ui/outside-links.directive';
import { Store } from '@ngrx/store';
import { selectUserSpaceDescription, selectUserSpaceTeaser } from '../learning-space.selectors';

/** What the space is about. */
@Component({
  selector: 'vl-learningspacev2-description',
  imports: [SafePipe],
  hostDirectives: [OutsideLinksDirective],
  template: `
    @if (teaser(); as text) {
      <h2 class="typography-heading-04" [innerHTML]="text | safe: 'html'"></h2>
    }
    <div [innerHTML]="description() | safe: 'html'"></div>
  `,
  styleUrl: './description.component.scss',
})
export class LearningSpaceDescriptionComponent {
  private readonly store = inject(Store);

  protected readonly teaser = this.store.selectSignal(selectUserSpaceTeaser);
  protected readonly description = this.store.selectSignal(selectUserSpaceDescription);
}
