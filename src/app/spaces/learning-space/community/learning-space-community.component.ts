/*
 * Shows the threads of a space or a single one, depending on the display type in the store. Two
 * reactions accompany the template: one asks for the threads when the list is shown, the other
 * scrolls to the top of an open thread. Both follow store signals, so a thread opened elsewhere
 * appears here without an input.
 */
import { AsyncPipe } from '@angular/common';
import {
  afterRenderEffect,
  Component,
  effect,
  type ElementRef,
  inject,
  untracked,
  viewChild,
} from '@angular/core';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import {
  CommunityContext,
  CommunityThreadComponent,
  CommunityThreadsComponent,
  selectCommunityDisplayType,
  selectCurrentThreadId,
  selectHighlightMessageWithId,
} from '@app/social/community';
import { getThreads } from '@app/social/community/community.actions';
import { Store } from '@ngrx/store';
import {
  selectUserSpaceCommunityId,
  selectUserSpaceHasCommunity,
} from '../learning-space.selectors';

/** The discussions of the space, or the one that the user has opened. */
@Component({
  selector: 'vl-learningspacev2-community',
  imports: [AsyncPipe, CommunityThreadComponent, CommunityThreadsComponent, I18nKeyV2Pipe],
  template: `
    @if (displayType() === 'THREAD') {
      <div #top></div>
      <vl-community-thread />
    } @else {
      <vl-communityv2-threads
        [hasCommunity]="hasCommunity()"
        [canCreate]="true"
        [channelId]="channelId() ?? 0"
        [context]="context"
      >
        <span title>{{ 'community::my_threads' | i18nkeyv2 | async }}</span>
      </vl-communityv2-threads>
    }
  `,
  styles: `
    /* The tabs above the thread are to be seen, too. */
    div {
      scroll-margin-top: 60px;
    }
  `,
})
export class LearningSpaceCommunityComponent {
  private readonly store = inject(Store);
  private readonly threadId = this.store.selectSignal(selectCurrentThreadId);
  private readonly messageId = this.store.selectSignal(selectHighlightMessageWithId);
  /**
   * Exists only while a thread is shown; with the list it is undefined, and the scrolling below
   * does nothing.
   */
  private readonly top = viewChild<ElementRef<HTMLElement>>('top');

  protected readonly context = CommunityContext.LEARNING_SPACE;
  protected readonly displayType = this.store.selectSignal(selectCommunityDisplayType);
  protected readonly hasCommunity = this.store.selectSignal(selectUserSpaceHasCommunity);
  protected readonly channelId = this.store.selectSignal(selectUserSpaceCommunityId);

  constructor() {
    // Also for whoever comes back from a thread that they opened in the feed.
    effect(() => {
      // Dispatching may read other signals. Untracked, they don't become dependencies, and only
      // the display type makes this run again.
      if (this.displayType() === 'THREADS') untracked(() => this.store.dispatch(getThreads()));
    });
    // Somebody may have asked for it far down the page, in the list or in the feed.
    afterRenderEffect(() => {
      // Read just to be tracked: another thread or message has to trigger the scrolling again,
      // although the marker element may stay the same.
      this.threadId();
      this.messageId();
      // "nearest" leaves the page where it is if the marker is already in view.
      this.top()?.nativeElement.scrollIntoView({ block: 'nearest', behavior: 'instant' });
    });
  }
}
