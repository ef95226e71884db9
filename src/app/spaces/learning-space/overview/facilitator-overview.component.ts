/*
 * Draws a row for each learner of the space in the store. It sends no request itself: the space
 * must have been loaded before, and each row sees to its own details. Tracking by user id lets a
 * row survive when the store delivers a new list with the same learners.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { Store } from '@ngrx/store';
import { selectLearners } from '../learning-space.selectors';
import { FacilitatorOverviewUserComponent } from './facilitator-overview-user.component';

/** How far each learner is. */
@Component({
  selector: 'vl-learningspace-facilitator-overview',
  imports: [AsyncPipe, BitByBitPipe, FacilitatorOverviewUserComponent, I18nKeyV2Pipe],
  template: `
    <h2>{{ 'learningspace::overview' | i18nkeyv2 | async }}</h2>
    @for (learner of learners() | bitByBit; track learner.userid) {
      <vl-learningspace-facilitator-overview-user [learner]="learner" />
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 40px;
    }

    h2 {
      margin: 0;
    }
  `,
})
export class FacilitatorOverviewComponent {
  protected readonly learners = inject(Store).selectSignal(selectLearners);
}
