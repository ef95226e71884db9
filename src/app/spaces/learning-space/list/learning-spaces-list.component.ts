/*
 * Asks for the spaces on creation and draws what the selectors report, so data comes in through
 * signals and leaves as actions. A failure stands above the list and doesn't replace it, so spaces
 * that are already there stay visible. Only an empty list shows the placeholder while loading, or
 * the note that there is nothing, and the latter only without a failure.
 */
import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { TextPlaceholderComponent } from '@app/activities/readmore';
import { NoActivitiesComponent } from '@app/activities/tile';
import type { LoadFailure } from '@app/core/requests/loading.actions';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { BillboardComponent } from '@app/ui/billboard/billboard.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { Store } from '@ngrx/store';
import type { FacilitatorSpace } from '../learning-space';
import { getFacilitatorSpaces, setFacilitatorView } from '../learning-space.actions';
import * as selectors from '../learning-space.selectors';
import { FacilitatorListItemComponent } from './facilitator-list-item.component';

/** The learning spaces that the user leads. */
@Component({
  imports: [
    AsyncPipe,
    BillboardComponent,
    FacilitatorListItemComponent,
    FailedListComponent,
    I18nKeyV2Pipe,
    NoActivitiesComponent,
    TextPlaceholderComponent,
  ],
  template: `
    <vl-billboard displayType="MINIMAL">
      <span title>{{ 'learningspace::learningspaces' | i18nkeyv2 | async }}</span>
    </vl-billboard>
    <div class="ld-center">
      @if (failure(); as failed) {
        <vl-failed-list [failure]="failed" (retry)="tryAgain(failed)" />
      }
      @for (space of spaces(); track space.classid) {
        <vl-learningspace-facilitator-list-item [space]="space" (chosen)="onSpaceClicked(space)" />
      } @empty {
        @if (isLoading()) {
          <vl-text-placeholder />
        } @else if (!failure()) {
          <vl-no-activities />
        }
      }
    </div>
  `,
  styles: `
    .ld-center {
      display: grid;
      gap: 20px;
      padding: 0 20px;
    }
  `,
})
export class LearningSpacesListComponent {
  private readonly store = inject(Store);
  private readonly router = inject(Router);

  protected readonly spaces = this.store.selectSignal(selectors.selectFacilitatorSpaces);
  protected readonly isLoading = this.store.selectSignal(selectors.selectFacilitatorSpacesLoading);
  protected readonly failure = this.store.selectSignal(selectors.selectFacilitatorSpacesFailure);

  /**
   * Dispatched each time the screen is created, even when the store still holds spaces from
   * before.
   */
  constructor() {
    this.store.dispatch(getFacilitatorSpaces());
  }

  /**
   * The view is set before navigating, because the screen of the space reads it on opening to
   * choose its tabs and to decide whether to force the request. For classid 7 the path is
   * /v2/learningspace/7/-1.
   */
  protected onSpaceClicked({ classid }: FacilitatorSpace): void {
    this.store.dispatch(setFacilitatorView());
    void this.router.navigate(['v2', 'learningspace', classid, -1]);
  }

  /**
   * The failure brings along the action to repeat, so nothing about the request has to be
   * remembered here.
   */
  protected tryAgain({ load }: LoadFailure): void {
    this.store.dispatch(load);
  }
}
