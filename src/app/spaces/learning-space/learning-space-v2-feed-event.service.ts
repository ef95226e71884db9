/*
 * Sends comments and likes for single feed events. A comment is answered with a list, which
 * toComments brings into shape, while the answers to likes are read as mere text.
 */
import { inject, Service } from '@angular/core';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';
import { toComments } from './answered-space';
import type { FeedEventComment } from './feed-event';

/** What members tell the server about an event in a feed. */
@Service()
export class LearningSpaceV2FeedEventService {
  private readonly platform = inject(Platform);

  /** Emits all comments on the event. */
  commentOnEvent$(eventId: number, comment: string): Observable<FeedEventComment[]> {
    // The server may answer null instead of a list, so toComments has to take both.
    return this.platform
      .postForJson<FeedEventComment[] | null>(`/learningspace/event/${eventId}/comment`, {
        comment,
      })
      .pipe(map(toComments));
  }

  /**
   * The caller needs only to know whether this succeeds, and ignores the text.
   */
  likeEvent(eventId: number): Observable<unknown> {
    return this.platform.getText(`/learningspace/event/${eventId}/like`);
  }

  unlikeEvent(eventId: number): Observable<unknown> {
    return this.platform.getText(`/learningspace/event/${eventId}/unlike`);
  }
}
