/*
 * Shows the learner's achievements as one row for each tag, fed from the store. The page
 * dispatches actions and reads the results back through selectors: first the tags, then the
 * contents of a row when it comes into view. Tags that are there win over a failure, an empty list
 * shows that there are no activities, and a failure without tags offers a retry.
 */
import { AsyncPipe } from '@angular/common';
import { Component, effect, inject, untracked } from '@angular/core';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { BillboardComponent } from '@app/ui/billboard/billboard.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { Store } from '@ngrx/store';
import * as data from '../data';
import {
  getPortfolioByTagId,
  getPortfolioTags,
  portfolioTagHasIntersected,
} from '../data/portfolio.actions';
import { ActivityRowsComponent, NoActivitiesComponent } from '../tile';

/** What the learner has achieved, in front end 2. */
@Component({
  imports: [
    ActivityRowsComponent,
    AsyncPipe,
    BillboardComponent,
    FailedListComponent,
    I18nKeyV2Pipe,
    NoActivitiesComponent,
    PlaceholderItemComponent,
  ],
  template: `
    <vl-billboard displayType="MINIMAL" [centerOnLargeDisplays]="false">
      @if (tags() || failure()) {
        <span title>{{ 'activities::my_portfolio' | i18nkeyv2 | async }}</span>
      } @else {
        <vl-placeholder-item title />
      }
    </vl-billboard>
    @if (tags()?.length === 0) {
      <vl-no-activities />
    } @else if (tags() || !failure()) {
      <vl-activity-rows
        [tags]="tags()"
        [contents]="contents()"
        [marks]="['recurrency', 'checkmark']"
        (seen)="onRowSeen($event)"
        (choose)="onActivityClicked($event)"
      />
    } @else if (failure(); as failure) {
      <vl-failed-list [failure]="failure" (retry)="getTags()" />
    }
  `,
  styles: `
    vl-placeholder-item {
      width: 300px;
      height: 24px;
    }
  `,
})
export class ActivitiesV2PortfolioComponent {
  private readonly store = inject(Store);
  private readonly activities = inject(data.ActivitiesV2Service);

  /**
   * Falsy until the tags are loaded, which is both what shows the placeholder and what makes the
   * effect below ask for them.
   */
  protected readonly tags = this.store.selectSignal(data.selectPortfolioTags);
  protected readonly failure = this.store.selectSignal(data.selectPortfolioTagsFailure);
  protected readonly contents = this.store.selectSignal(data.selectPortfolioRowContents);

  constructor() {
    // At the start, and when the learner has passed something: the portfolio is another one then.
    effect(() => {
      // Only the tags are tracked. The dispatch runs untracked, so nothing that is read during it
      // can make the effect run again. The effect doesn't read the failure either, so a failed
      // load isn't repeated by it; the user's retry calls getTags() directly.
      if (!this.tags()) untracked(() => this.getTags());
    });
  }

  protected getTags(): void {
    this.store.dispatch(getPortfolioTags());
  }

  /**
   * Asks for the contents of this one tag, so rows that are never seen cost no request from here.
   * The store first learns that the row was in view, then gets the request for its contents.
   */
  protected onRowSeen(tagId: number): void {
    this.store.dispatch(portfolioTagHasIntersected({ tagId }));
    this.store.dispatch(getPortfolioByTagId({ tagId }));
  }

  protected onActivityClicked(activity: data.Activity): void {
    this.activities.onActivityClicked(activity);
  }
}
