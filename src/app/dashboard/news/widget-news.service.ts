import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import type { Observable } from 'rxjs';
import type { NewsWidgetItem, RssFeedItem } from './news-widget';

/** Reads what the widget lists. */
@Service()
export class WidgetNewsService {
  private readonly coreWebServices = inject(CoreWebServices);

  getNews(): Observable<NewsWidgetItem[]> {
    return this.get('/news/');
  }

  getRssNews(): Observable<RssFeedItem[]> {
    return this.get('/news/widget/rss/list');
  }

  private get<T>(path: string): Observable<T> {
    return this.coreWebServices.cachedHttpGet(this.coreWebServices.urlWithWebservicePrefix(path));
  }
}
