import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { formHeaders } from '@app/core/server/form-post';
import { map, type Observable } from 'rxjs';
import { toComments } from './answered-space';
import type { FeedEventComment } from './feed-event';

/** What members tell the server about an event in a feed. */
@Service()
export class LearningSpaceV2FeedEventService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  /** Emits all comments on the event. */
  commentOnEvent$(eventId: number, comment: string): Observable<FeedEventComment[]> {
    const form = new URLSearchParams({ comment });
    return this.http
      .post<FeedEventComment[] | null>(this.url(eventId, 'comment'), form, {
        headers: formHeaders(),
      })
      .pipe(map(toComments));
  }

  likeEvent(eventId: number): Observable<unknown> {
    return this.http.get(this.url(eventId, 'like'), { responseType: 'text' });
  }

  unlikeEvent(eventId: number): Observable<unknown> {
    return this.http.get(this.url(eventId, 'unlike'), { responseType: 'text' });
  }

  private url(eventId: number, action: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(
      `/learningspace/event/${eventId}/${action}`,
    );
  }
}
