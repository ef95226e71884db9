import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { listOf, textOf, withNumbers, withTexts } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { formHeaders } from '@app/core/server/form-post';
import { plainText } from '@app/core/view/text';
import { EMPTY, map, type Observable } from 'rxjs';
import { toComments } from './answered-space';
import type { FeedEvent } from './feed-event';
import { isSpaceId } from './learning-space';

/** The requests about the feed of a learning space. */
@Service()
export class LearningSpaceV2FeedService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getFeed$(classid: string): Observable<FeedEvent[]> {
    if (!isSpaceId(classid)) return EMPTY;
    return this.http.get<FeedEvent[] | null>(this.url(classid, 'feed')).pipe(map(toFeed));
  }

  /** Emits the feed with the message in it. */
  sendGroupMessage$(classid: number, message: string): Observable<FeedEvent[]> {
    const form = new URLSearchParams({ comment: message });
    return this.http
      .post<FeedEvent[] | null>(this.url(classid, 'groupmessage'), form, { headers: formHeaders() })
      .pipe(map(toFeed));
  }

  private url(classid: number | string, path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(`/learningspace/${classid}/${path}`);
  }
}

const toFeed = (feed: FeedEvent[] | null): FeedEvent[] =>
  listOf(feed)
    .map((event) => withNumbers(event, 'id', 'userid', 'classid', 'instanceid'))
    .map((event) => withTexts(event, 'firstName', 'lastName'))
    .map((event) => ({
      ...event,
      message: linesOf(textOf(event.message)),
      likes: listOf(event.likes).map((like) => withNumbers(like, 'userid')),
      comments: toComments(event.comments),
    }));

/** What was written in the editor comes back as its HTML. Its empty lines have a break that fills them. */
const linesOf = (html: string): string =>
  plainText(html.replace(/<br>(?=<\/(div|p)>)/g, '').replace(/<(br|div|p|li)\b/g, '\n$&'));
