import { AsyncPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { MatMenu, MatMenuItem, MatMenuTrigger } from '@angular/material/menu';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { Store } from '@ngrx/store';
import type { FeedEventKind } from '../feed-event';
import * as actions from '../learning-space.actions';
import * as selectors from '../learning-space.selectors';

/** Narrows the feed to what one person has done, to one kind of events, or to both. */
@Component({
  selector: 'vl-feed-filter',
  imports: [AsyncPipe, I18nKeyV2Pipe, MatIconButton, MatMenu, MatMenuItem, MatMenuTrigger],
  template: `
    <button
      matIconButton
      type="button"
      [attr.aria-label]="'activities::filter' | i18nkeyv2 | async"
      [class.filtering]="hasFilter()"
      [matMenuTriggerFor]="filters"
    >
      <span class="material-icons" aria-hidden="true">filter_alt</span>
    </button>

    <mat-menu #filters="matMenu" xPosition="before">
      @if (hasFilter()) {
        <button mat-menu-item (click)="clear()">
          <span matMenuItemIcon class="material-icons" aria-hidden="true">clear</span>
          {{ 'learningspace::clear_filters' | i18nkeyv2 | async }}
        </button>
      }
      <button mat-menu-item [matMenuTriggerFor]="authors">
        {{ 'learningspace::posts_by' | i18nkeyv2 | async }}
      </button>
      <button mat-menu-item [matMenuTriggerFor]="kinds">
        {{ 'learningspace::activity_type' | i18nkeyv2 | async }}
      </button>
    </mat-menu>

    <mat-menu #authors="matMenu">
      @if (hasUserFilter()) {
        <button mat-menu-item (click)="clearUser()">
          <span matMenuItemIcon class="material-icons" aria-hidden="true">clear</span>
          {{ 'learningspace::clear_filter' | i18nkeyv2 | async }}
        </button>
      }
      @for (user of users(); track user.id) {
        <button mat-menu-item (click)="showUser(user.id)">{{ user.name }}</button>
      }
    </mat-menu>

    <mat-menu #kinds="matMenu">
      @if (hasKindFilter()) {
        <button mat-menu-item (click)="clearKind()">
          <span matMenuItemIcon class="material-icons" aria-hidden="true">clear</span>
          {{ 'learningspace::clear_filter' | i18nkeyv2 | async }}
        </button>
      }
      @for (kind of eventKinds(); track kind) {
        <button mat-menu-item (click)="showKind(kind)">
          {{ 'learningspace::' + kind | i18nkeyv2 | async }}
        </button>
      }
    </mat-menu>
  `,
  styles: `
    [matIconButton] {
      color: var(--text-01);
    }

    .filtering {
      color: var(--text-02-legible, var(--text-02));
    }

    [matMenuItemIcon] {
      margin-inline-end: 12px;
    }
  `,
})
export class FeedFilterComponent {
  private readonly store = inject(Store);

  protected readonly users = this.store.selectSignal(selectors.selectFeedUsers);
  protected readonly eventKinds = this.store.selectSignal(selectors.selectFeedEventKinds);
  protected readonly hasFilter = this.store.selectSignal(selectors.selectFeedHasAppliedFilter);
  protected readonly hasUserFilter = this.store.selectSignal(
    selectors.selectFeedHasAppliedUserIdFilter,
  );
  protected readonly hasKindFilter = this.store.selectSignal(
    selectors.selectFeedHasAppliedEventTypeFilter,
  );

  protected showUser(filterByUserId: number): void {
    this.store.dispatch(actions.setFeedFilterByUserId({ filterByUserId }));
  }

  protected showKind(filterByEventType: FeedEventKind): void {
    this.store.dispatch(actions.setFeedFilterByEventType({ filterByEventType }));
  }

  protected clear(): void {
    this.store.dispatch(actions.clearFeedFilters());
  }

  protected clearUser(): void {
    this.store.dispatch(actions.clearFeedFilterByUserId());
  }

  protected clearKind(): void {
    this.store.dispatch(actions.clearFeedFilterByEventType());
  }
}
