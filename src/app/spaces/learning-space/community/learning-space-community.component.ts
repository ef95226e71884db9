import { AsyncPipe } from '@angular/common';
import { Component, effect, inject, untracked } from '@angular/core';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import {
  CommunityContext,
  CommunityThreadComponent,
  CommunityThreadsComponent,
  selectCommunityDisplayType,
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
})
export class LearningSpaceCommunityComponent {
  private readonly store = inject(Store);

  protected readonly context = CommunityContext.LEARNING_SPACE;
  protected readonly displayType = this.store.selectSignal(selectCommunityDisplayType);
  protected readonly hasCommunity = this.store.selectSignal(selectUserSpaceHasCommunity);
  protected readonly channelId = this.store.selectSignal(selectUserSpaceCommunityId);

  constructor() {
    // Also for whoever comes back from a thread that they opened in the feed.
    effect(() => {
      if (this.displayType() === 'THREADS') untracked(() => this.store.dispatch(getThreads()));
    });
  }
}
