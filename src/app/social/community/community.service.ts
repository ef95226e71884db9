/*
 * Each method makes one request and shapes its answer before it is emitted: lists go through
 * listOf, single records through neededRecordOf, and the fields that have to be numbers through
 * withNumbers. Nothing is kept here, so each subscription asks the server anew.
 */
import { inject, Service } from '@angular/core';
import { listOf, neededRecordOf, withNumbers } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';
import type {
  CommunityChannel,
  CommunityPost,
  CommunityThread,
  CommunityThreadSummary,
} from './community';

/** The requests about channels and threads. */
@Service()
export class CommunityService {
  private readonly platform = inject(Platform);

  /** Without a channel, those of every channel that the user can see. */
  getThreads$(channelId = 0): Observable<CommunityThreadSummary[]> {
    const path = `/community/v2/threads?channelid=${channelId}`;
    return this.platform
      .get<CommunityThreadSummary[] | null>(path)
      .pipe(
        map((threads) =>
          listOf(threads).map((thread) => withNumbers(thread, 'id', 'forumid', 'lastmessagedate')),
        ),
      );
  }

  getChannels$(): Observable<CommunityChannel[]> {
    return this.platform
      .get<CommunityChannel[] | null>('/community/v2/channels')
      .pipe(map((channels) => listOf(channels).map((channel) => withNumbers(channel, 'id'))));
  }

  getThread$(threadId: number): Observable<CommunityThread> {
    return this.platform.get<CommunityThread | null>(`/community/v2/thread/${threadId}`).pipe(
      map((answer) => {
        const thread = neededRecordOf(answer);
        return { ...thread, post: toPost(thread.post), posts: listOf(thread.posts).map(toPost) };
      }),
    );
  }

  /** Emits the new thread's id, or -1 when the server doesn't tell it. */
  createThread(channelId: number, title: string, message: string): Observable<number> {
    // '10' becomes 10. Text that doesn't begin with a number gives NaN, which is falsy and so ends
    // as -1, as would an id of 0.
    return this.platform
      .post(`/community/forum/${channelId}/createthread`, { title, message })
      .pipe(map((id) => Number.parseInt(id) || -1));
  }
}

/**
 * Calls itself for the replies, so a post deep in a discussion gets the same treatment as the
 * first one. A post without a list of replies relies on listOf here, since the mapping needs an
 * array.
 */
const toPost = (post: CommunityPost): CommunityPost => ({
  ...withNumbers(neededRecordOf(post), 'id', 'threadid', 'parentid', 'datecreated', 'likes'),
  replies: listOf(post.replies).map(toPost),
});
