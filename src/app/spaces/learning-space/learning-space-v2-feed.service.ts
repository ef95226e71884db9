import { inject, Service } from '@angular/core';
import { listOf, textOf, withNumbers, withTexts } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { plainText } from '@app/core/view/text';
import { EMPTY, map, type Observable } from 'rxjs';
import { toComments } from './answered-space';
import type { FeedEvent } from './feed-event';
import { isSpaceId } from './learning-space';

/** The requests about the feed of a learning space. */
@Service()
export class LearningSpaceV2FeedService {
  private readonly platform = inject(Platform);

  getFeed$(classid: string): Observable<FeedEvent[]> {
    if (!isSpaceId(classid)) return EMPTY;
    return this.platform
      .get<FeedEvent[] | null>(`/learningspace/${classid}/feed`)
      .pipe(map(toFeed));
  }

  /** Emits the feed with the message in it. */
  sendGroupMessage$(classid: number, message: string): Observable<FeedEvent[]> {
    const path = `/learningspace/${classid}/groupmessage`;
    return this.platform
      .postForJson<FeedEvent[] | null>(path, { comment: message })
      .pipe(map(toFeed));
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
