/*
 * Reads news and feed articles through one shared list request, and names to withTexts the fields
 * that are to be texts.
 */
import { inject, Service } from '@angular/core';
import { listOf, withTexts } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';
import type { NewsWidgetItem, RssFeedItem } from './news-widget';

/** Reads what the widget lists. */
@Service()
export class WidgetNewsService {
  private readonly platform = inject(Platform);

  getNews(): Observable<NewsWidgetItem[]> {
    return this.getList<NewsWidgetItem>('/news/').pipe(
      map((news) => news.map((item) => withTexts(item, 'title', 'teaser', 'contentIconUrl'))),
    );
  }

  getRssNews(): Observable<RssFeedItem[]> {
    return this.getList<RssFeedItem>('/news/widget/rss/list').pipe(
      map((articles) => articles.map((article) => withTexts(article, 'title', 'feedprovider'))),
    );
  }

  /**
   * Goes through the platform's cached requests, unlike a plain get; listOf turns an answer that
   * may be null into a list without empty entries.
   */
  private getList<T>(path: string): Observable<NonNullable<T>[]> {
    return this.platform.cached<T[] | null>(path).pipe(map(listOf));
  }
}
