import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { formHeaders } from '@app/core/server/form-post';
import { EMPTY, type Observable } from 'rxjs';
import type { FeedEvent } from './feed-event';
import { isSpaceId } from './learning-space';

/** The requests about the feed of a learning space. */
@Service()
export class LearningSpaceV2FeedService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getFeed$(classid: string): Observable<FeedEvent[]> {
    return isSpaceId(classid) ? this.http.get<FeedEvent[]>(this.url(classid, 'feed')) : EMPTY;
  }

  /** Emits the feed with the message in it. */
  sendGroupMessage$(classid: number, message: string): Observable<FeedEvent[]> {
    return this.http.post<FeedEvent[]>(
      this.url(classid, 'groupmessage'),
      new URLSearchParams({ comment: message }),
      { headers: formHeaders() },
    );
  }

  private url(classid: number | string, path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(`/learningspace/${classid}/${path}`);
  }
}
