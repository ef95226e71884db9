import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import type { Observable } from 'rxjs';
import type { LatestNewsItem, NewsEntry, NewsItem, NewsTag } from './news';

/** The requests behind the news. */
@Service()
export class NewsV2Service {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  /** Those that the editors have put forward. */
  getHotnews$(): Observable<NewsItem[]> {
    return this.get('/news/user/hotnews');
  }

  getFavoriteNews$(): Observable<NewsItem[]> {
    return this.get('/news/favorited');
  }

  getTaggedNews$(tagId: number): Observable<NewsItem[]> {
    return this.get(`/news/user/${tagId}/1/false`);
  }

  getTags$(): Observable<NewsTag[]> {
    return this.get('/news/tags');
  }

  getNewsEntry$(classid: number, instanceid: number): Observable<NewsEntry> {
    return this.get(`/news/${classid}/${instanceid}`);
  }

  /** Makes the item one of the user's favourites, or takes it from them. */
  toggleFavorite$(classid: number): Observable<unknown> {
    return this.get(`/news/favorite/${classid}`);
  }

  /** The first page is 1. With -1, they come all at once. */
  getLatestNews$(page = -1): Observable<LatestNewsItem[]> {
    return this.get(`/news/user/-1/${page}/${page === -1}`);
  }

  getDownloadResourceUrl(fileId: number): string {
    return `${this.coreWebServices.cwsUrlPrefix}/filesharing/servlets/downloadfile?id=${fileId}`;
  }

  private get<T>(path: string): Observable<T> {
    return this.http.get<T>(this.coreWebServices.urlWithWebservicePrefix(path));
  }
}
