import { AsyncPipe, LowerCasePipe, NgTemplateOutlet } from '@angular/common';
import {
  afterNextRender,
  Component,
  computed,
  EnvironmentInjector,
  inject,
  input,
} from '@angular/core';
import { type DraftPlace, Drafts } from '@app/core/requests/drafts.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { EnterLeaveAnimationWithHeight } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { UserIndicatorComponent } from '@app/social/community';
import {
  getCommunityThreadById,
  highlightMessage,
  unhighlightMessage,
} from '@app/social/community/community.actions';
import { TakeBackButtonComponent } from '@app/ui/kit/take-back-button.component';
import { type Action, Store } from '@ngrx/store';
import type { FeedEvent, FeedEventKind } from '../feed-event';
import * as actions from '../learning-space.actions';
import {
  selectCommentsForCurrentlyCommentingOnFeedEvent,
  selectCurrentlyCommentingOnFeedEventWithId,
} from '../learning-space.selectors';
import { CommentEditorComponent } from './comment-editor.component';

/** The text between who has done something and what it was about. */
const feedEventDescriptor: Record<FeedEventKind, string> = {
  ACTIVITY_PASSED: 'passed_the_activity',
  NEW_COMMUNITY_MESSAGE: 'created_thread',
  REPLY_COMMUNITY_MESSAGE: 'replied_to',
  RESOURCE_ADDED: 'uploaded_file',
  ASSIGNMENT_TURNED_IN: 'turned_in_assignment',
  COMMENT: 'wrote',
};

/** Something that a member has done, and what the others think of it. */
@Component({
  selector: 'vl-learningspacev2-feed-event',
  imports: [
    AsyncPipe,
    CommentEditorComponent,
    EnterLeaveAnimationWithHeight,
    I18nKeyV2Pipe,
    LowerCasePipe,
    NgTemplateOutlet,
    SafePipe,
    TakeBackButtonComponent,
    UserIndicatorComponent,
  ],
  templateUrl: './feed-event.component.html',
  styleUrl: './feed-event.component.scss',
})
export class FeedEventComponent {
  readonly feedEvent = input.required<FeedEvent>();

  private readonly store = inject(Store);
  /** That of the app: a phone shows another tab in place of the feed. */
  private readonly injector = inject(EnvironmentInjector);
  private readonly currentUserId = Number(inject(CoreWebServices).getCurrentUserId());
  private readonly openEventId = this.store.selectSignal(
    selectCurrentlyCommentingOnFeedEventWithId,
  );

  protected readonly author = computed(
    () => `${this.feedEvent().firstName} ${this.feedEvent().lastName}`,
  );
  protected readonly isOwn = computed(() => this.feedEvent().userid === this.currentUserId);
  protected readonly descriptor = computed(() => {
    const { event } = this.feedEvent();
    // The server may tell of a kind that this app doesn't know yet. Its name in the filter has to do.
    return `learningspace::${event in feedEventDescriptor ? feedEventDescriptor[event] : event}`;
  });
  protected readonly displayAsLink = computed(() =>
    ['COMMUNITY', 'FILESHARING'].includes(this.feedEvent().type ?? ''),
  );
  protected readonly isCommenting = computed(() => this.openEventId() === this.feedEvent().id);
  protected readonly comments = this.store.selectSignal(
    selectCommentsForCurrentlyCommentingOnFeedEvent,
  );
  protected readonly drafts = inject(Drafts);
  protected readonly place = computed<DraftPlace>(() => `event ${this.feedEvent().id}`);
  protected readonly draft = computed(() => this.drafts.at(this.place()));

  protected onLinkClick(): void {
    const { type, classid = 0, instanceid = 0 } = this.feedEvent();
    if (type === 'COMMUNITY') {
      this.store.dispatch(actions.setLearningSpaceTab({ activeTabType: 'COMMUNITY' }));
      this.store.dispatch(getCommunityThreadById({ threadId: classid }));
      this.mark(unhighlightMessage(), highlightMessage({ highlightMessageWithId: instanceid }));
    } else {
      this.store.dispatch(actions.setLearningSpaceTab({ activeTabType: 'FILES' }));
      this.mark(actions.unhighlightFile(), actions.highlightFile({ highlightFileWithId: classid }));
    }
  }

  protected onLike(): void {
    if (this.isOwn()) return;
    const { id: eventId, likes } = this.feedEvent();
    const { currentUserId } = this;
    const isLiked = likes.some(({ userid }) => userid === currentUserId);
    const change = isLiked ? actions.unlikeEvent : actions.likeEvent;
    this.store.dispatch(change({ eventId, currentUserId }));
  }

  protected onCommentToggle(): void {
    this.store.dispatch(
      actions.setCommentingOnFeedEventWithId({
        currentlyCommentingOnFeedEventWithId: this.isCommenting() ? undefined : this.feedEvent().id,
      }),
    );
  }

  protected onSaveComment(text: string): void {
    // The second press of two comes when the field is empty already.
    if (!text) return;
    const eventId = this.feedEvent().id;
    this.drafts.send(this.place(), actions.commentOnEvent({ eventId, text }));
  }

  /** What is marked already comes into view again only when it's marked anew. */
  private mark(end: Action, begin: Action): void {
    this.store.dispatch(end);
    afterNextRender(() => this.store.dispatch(begin), { injector: this.injector });
  }
}
