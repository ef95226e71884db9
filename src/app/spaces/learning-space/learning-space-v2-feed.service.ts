import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { formHeaders } from '@app/core/server/form-post';
import type { Observable } from 'rxjs';
import type { FeedEvent, FeedEventComment } from './feed-event';

/** The requests about the feed of a learning space. */
@Service()
export class LearningSpaceV2FeedService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getFeed$(classid: string): Observable<FeedEvent[]> {
    return this.http.get<FeedEvent[]>(this.url(`${classid}/feed`));
  }

  /** Emits the feed with the message in it. */
  sendGroupMessage$(classid: number, message: string): Observable<FeedEvent[]> {
    return this.write(`${classid}/groupmessage`, message);
  }

  /** Emits all comments on the event. */
  commentOnEvent$(eventId: number, comment: string): Observable<FeedEventComment[]> {
    return this.write(`event/${eventId}/comment`, comment);
  }

  likeEvent$(eventId: number): Observable<unknown> {
    return this.http.get(this.url(`event/${eventId}/like`), { responseType: 'text' });
  }

  unlikeEvent$(eventId: number): Observable<unknown> {
    return this.http.get(this.url(`event/${eventId}/unlike`), { responseType: 'text' });
  }

  private write<T>(path: string, comment: string): Observable<T> {
    return this.http.post<T>(this.url(path), new URLSearchParams({ comment }), {
      headers: formHeaders(),
    });
  }

  private url(path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(`/learningspace/${path}`);
  }
}
