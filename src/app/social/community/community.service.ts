import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { listOf, neededRecordOf, withNumbers } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { formHeaders } from '@app/core/server/form-post';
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
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  /** Without a channel, those of every channel that the user can see. */
  getThreads$(channelId = 0): Observable<CommunityThreadSummary[]> {
    const path = `/community/v2/threads?channelid=${channelId}`;
    return this.get<CommunityThreadSummary[] | null>(path).pipe(
      map((threads) =>
        listOf(threads).map((thread) => withNumbers(thread, 'id', 'forumid', 'lastmessagedate')),
      ),
    );
  }

  getChannels$(): Observable<CommunityChannel[]> {
    return this.get<CommunityChannel[] | null>('/community/v2/channels').pipe(
      map((channels) => listOf(channels).map((channel) => withNumbers(channel, 'id'))),
    );
  }

  getThread$(threadId: number): Observable<CommunityThread> {
    return this.get<CommunityThread | null>(`/community/v2/thread/${threadId}`).pipe(
      map((answer) => {
        const thread = neededRecordOf(answer);
        return { ...thread, post: toPost(thread.post), posts: listOf(thread.posts).map(toPost) };
      }),
    );
  }

  /** Emits the new thread's id, or -1 when the server doesn't tell it. */
  createThread(channelId: number, title: string, message: string): Observable<number> {
    const url = this.coreWebServices.urlWithWebservicePrefix(
      `/community/forum/${channelId}/createthread`,
    );
    return this.http
      .post(url, new URLSearchParams({ title, message }), {
        headers: formHeaders(),
        responseType: 'text',
      })
      .pipe(map((id) => Number.parseInt(id) || -1));
  }

  private get<T>(path: string): Observable<T> {
    return this.http.get<T>(this.coreWebServices.urlWithWebservicePrefix(path));
  }
}

const toPost = (post: CommunityPost): CommunityPost => ({
  ...withNumbers(neededRecordOf(post), 'id', 'threadid', 'parentid', 'datecreated', 'likes'),
  replies: listOf(post.replies).map(toPost),
});
