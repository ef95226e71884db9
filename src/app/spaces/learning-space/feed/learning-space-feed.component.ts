import { AsyncPipe } from '@angular/common';
import {
  Component,
  computed,
  type ElementRef,
  inject,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type DraftPlace, Drafts } from '@app/core/requests/drafts.service';
import type { LoadFailure } from '@app/core/requests/loading.actions';
import { EnterLeaveAnimationWithHeight } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { TakeBackButtonComponent } from '@app/ui/kit/take-back-button.component';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { timer } from 'rxjs';
import { LearningSpaceV2Service } from '../learning-space-v2.service';
import {
  clearFeedFilters,
  getFeed,
  incFeedRequestWindow,
  sendGroupMessage,
  sendGroupMessageSuccess,
} from '../learning-space.actions';
import * as selectors from '../learning-space.selectors';
import { CommentEditorComponent } from './comment-editor.component';
import { FeedEventComponent } from './feed-event.component';
import { FeedFilterComponent } from './feed-filter.component';

const RELOAD_INTERVAL_MS = 60_000;

/** What has happened in the space. Those who lead it can write to all members here. */
@Component({
  selector: 'vl-learningspacev2-feed',
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    CommentEditorComponent,
    EnterLeaveAnimationWithHeight,
    FailedListComponent,
    FeedEventComponent,
    FeedFilterComponent,
    I18nKeyV2Pipe,
    PlaceholderItemComponent,
    TakeBackButtonComponent,
  ],
  templateUrl: './learning-space-feed.component.html',
  styleUrl: './learning-space-feed.component.scss',
})
export class LearningSpaceFeedComponent {
  private readonly store = inject(Store);
  private readonly spaceId = this.store.selectSignal(selectors.selectUserSpaceClassId);
  private readonly isLoading = this.store.selectSignal(selectors.selectFeedLoading);

  protected readonly events = this.store.selectSignal(selectors.selectVisibleFeedEvents);
  protected readonly hasFilter = this.store.selectSignal(selectors.selectFeedHasAppliedFilter);
  protected readonly hasMore = this.store.selectSignal(selectors.selectShowFeedMoreButton);
  protected readonly failure = this.store.selectSignal(selectors.selectFeedFailure);
  /** From then on, an empty feed is one where nothing has happened. */
  protected readonly hasLoaded = linkedSignal<boolean, boolean>({
    source: () => !this.isLoading() && !this.failure(),
    computation: (isLoaded, before) => isLoaded || before?.value === true,
  });

  protected readonly currentUserIsFacilitator =
    inject(LearningSpaceV2Service).currentUserIsFacilitator;
  protected readonly drafts = inject(Drafts);
  protected readonly place = computed<DraftPlace>(() => `space ${this.spaceId()!}`);
  protected readonly draft = computed(() => this.drafts.at(this.place()));
  private readonly messageToggle = viewChild<ElementRef<HTMLElement>>('messageToggle');
  protected readonly addMessageExpanded = signal(!!this.draft()?.text);

  constructor() {
    timer(0, RELOAD_INTERVAL_MS)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.store.dispatch(getFeed({ forceUpdate: true })));
    inject(Actions)
      .pipe(ofType(sendGroupMessageSuccess), takeUntilDestroyed())
      .subscribe(({ learningSpaceId }) => {
        if (learningSpaceId !== this.spaceId()) return;
        this.addMessageExpanded.set(false);
        // What had the focus goes away with the field.
        const toggle = this.messageToggle()?.nativeElement;
        if (toggle?.parentElement?.contains(document.activeElement)) toggle.focus();
      });
  }

  protected onSaveMessage(message: string): void {
    const learningSpaceId = this.spaceId()!;
    this.drafts.send(this.place(), sendGroupMessage({ learningSpaceId, message }));
  }

  protected showEverything(): void {
    this.store.dispatch(clearFeedFilters());
  }

  protected showMore(): void {
    this.store.dispatch(incFeedRequestWindow());
  }

  protected tryAgain({ load }: LoadFailure): void {
    this.store.dispatch(load);
  }
}
