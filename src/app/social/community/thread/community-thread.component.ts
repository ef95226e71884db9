/*
 * Reads the current thread from the store as signals and prepares it for the template: the opening
 * post on its own, the sorted posts of the discussion beside it. Nothing is requested from here
 * when the component opens. Loading state and failure come from selectors too, and what the user
 * does goes back as dispatched actions. On destruction a remaining highlight is taken back.
 */
import { AsyncPipe, DatePipe } from '@angular/common';
import { Component, computed, DestroyRef, inject } from '@angular/core';
import type { LoadFailure } from '@app/core/requests/loading.actions';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { CloseButtonComponent } from '@app/ui/kit/close-button.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { Store } from '@ngrx/store';
import { setCommunityDisplayType, unhighlightMessage } from '../community.actions';
import * as selectors from '../community.selectors';
import { CommunityReplyToComponent } from './community-replyto.component';
import { CommunityThreadPostComponent } from './community-thread-post.component';

/** The thread that the community shows, with its discussion. */
@Component({
  selector: 'vl-community-thread',
  imports: [
    AsyncPipe,
    BitByBitPipe,
    CloseButtonComponent,
    CommunityReplyToComponent,
    CommunityThreadPostComponent,
    DatePipe,
    EnterLeaveAnimation,
    FailedListComponent,
    I18nKeyV2Pipe,
    PlaceholderItemComponent,
    SafePipe,
  ],
  templateUrl: './community-thread.component.html',
  styleUrl: './community-thread.component.scss',
})
export class CommunityThreadComponent {
  private readonly store = inject(Store);
  private readonly highlighted = this.store.selectSignal(selectors.selectHighlightMessageWithId);

  protected readonly thread = this.store.selectSignal(selectors.selectCurrentThread);
  /**
   * An array of one post, or of none while there is no thread, so that the template never has to
   * handle undefined.
   */
  protected readonly rootPosts = computed(() => {
    const thread = this.thread();
    return thread ? [thread.post] : [];
  });
  protected readonly isLoading = this.store.selectSignal(selectors.selectCurrentThreadIsLoading);
  protected readonly failure = this.store.selectSignal(selectors.selectCurrentThreadFailure);
  private readonly sortedPosts = this.store.selectSignal(selectors.selectCurrentThreadSortedPosts);
  /**
   * A missing list becomes an empty one, so its length alone doesn't tell "not loaded" from "no
   * posts".
   */
  protected readonly posts = computed(() => this.sortedPosts() ?? []);
  protected readonly isStandAlone = this.store.selectSignal(selectors.selectCommunityIsStandAlone);

  constructor() {
    // Asks at the moment of leaving whether something is highlighted, and dispatches nothing
    // otherwise.
    inject(DestroyRef).onDestroy(() => {
      if (this.highlighted() !== undefined) this.store.dispatch(unhighlightMessage());
    });
  }

  protected onClose(): void {
    this.store.dispatch(setCommunityDisplayType({ displayType: 'THREADS' }));
  }

  /**
   * The failure carries the action to repeat, so the retry needs no knowledge of which thread it
   * was.
   */
  protected tryAgain({ load }: LoadFailure): void {
    this.store.dispatch(load);
  }
}
