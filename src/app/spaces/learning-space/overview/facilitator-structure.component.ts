import { Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { selectFacilitatorView } from '../learning-space.selectors';
import { LearningSpaceUserOverviewComponent } from './user-overview.component';

/** The steps of the space, for those who lead it and only look at them. */
@Component({
  selector: 'vl-learningspace-facilitator-structure',
  imports: [LearningSpaceUserOverviewComponent],
  template: '<vl-learningspacev2-user-overview [viewOnly]="facilitatorView()" />',
})
export class FacilitatorStructureComponent {
  protected readonly facilitatorView = inject(Store).selectSignal(selectFacilitatorView);
}
