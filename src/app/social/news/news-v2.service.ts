/*
 * Turns each kind of news request into a typed observable. The JSON requests go through `Platform`
 * and allow for a null answer, which a helper deals with before it reaches the caller. The list
 * requests also pass their ids through `withNumbers`, since the store later compares and keys by
 * class id. Nothing is kept here: the effects decide when to ask, and the reducer holds the
 * results.
 */
import { inject, Service } from '@angular/core';
import { listOf, neededRecordOf, withLists, withNumbers } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';
import type { LatestNewsItem, NewsEntry, NewsItem, NewsTag } from './news';

/** The requests behind the news. */
@Service()
export class NewsV2Service {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly platform = inject(Platform);

  /** Those that the editors have put forward. */
  getHotnews$(): Observable<NewsItem[]> {
    return this.getItems('/news/user/hotnews');
  }

  getFavoriteNews$(): Observable<NewsItem[]> {
    return this.getItems('/news/favorited');
  }

  getTaggedNews$(tagId: number): Observable<NewsItem[]> {
    // The same path as for the latest news, with a tag in place of -1 and the page fixed at 1: tag
    // 3 gives `/news/user/3/1/false`.
    return this.getItems(`/news/user/${tagId}/1/false`);
  }

  getTags$(): Observable<NewsTag[]> {
    return this.platform
      .get<NewsTag[] | null>('/news/tags')
      .pipe(map((tags) => listOf(tags).map((tag) => withNumbers(tag, 'id', 'unreadCount'))));
  }

  getNewsEntry$(classid: number, instanceid: number): Observable<NewsEntry> {
    // The ids in the answer aren't converted here. The effect that stores an entry puts in the
    // ones it asked with.
    return this.platform
      .get<NewsEntry | null>(`/news/${classid}/${instanceid}`)
      .pipe(map((entry) => withLists(neededRecordOf(entry), 'tags', 'resources')));
  }

  /** Makes the item one of the user's favourites, or takes it from them. */
  toggleFavorite$(classid: number): Observable<unknown> {
    // The path names no wanted state, only the item, so sending it twice undoes the change.
    // Callers mustn't simply repeat it after a failure.
    return this.platform.getText(`/news/favorite/${classid}`);
  }

  /** The first page is 1. With -1, they come all at once. */
  getLatestNews$(page = -1): Observable<LatestNewsItem[]> {
    // Page 2 gives `/news/user/-1/2/false`, the default `/news/user/-1/-1/true`.
    return this.getItems(`/news/user/-1/${page}/${page === -1}`);
  }

  getDownloadResourceUrl(fileId: number): string {
    // Only builds the address and sends nothing.
    return `${this.coreWebServices.cwsUrlPrefix}/filesharing/servlets/downloadfile?id=${fileId}`;
  }

  /**
   * `Item` is the caller's word for what comes: nothing checks at run time that fields such as
   * `startdate` are there.
   */
  private getItems<Item extends NewsItem>(path: string): Observable<Item[]> {
    return this.platform
      .get<Item[] | null>(path)
      .pipe(
        map((items) => listOf(items).map((item) => withNumbers(item, 'classid', 'instanceid'))),
      );
  }
}
