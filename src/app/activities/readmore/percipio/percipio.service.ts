import { HttpClient, HttpParams } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { Log } from '@app/core/events/log';
import { listOf, neededRecordOf } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { formHeaders } from '@app/core/server/form-post';
import { firstValueFrom, type Observable } from 'rxjs';

/** What plays at the provider: a course, or its version in one language. */
export interface PercipioContent {
  /** The provider's own id. */
  id: string;
  link: string;
}

export interface PercipioTranslation extends PercipioContent {
  /** The code of its language. */
  language: string;
  title: string;
}

/** Narrows down the provider's catalogue. An empty list leaves all in. */
export interface PercipioFilter {
  contentTypes: string[];
  durationRanges: string[];
  expertiseLevels: string[];
  localeCodes: string[];
}

/** The courses of an outside provider, as the server knows them. */
@Service()
export class PercipioService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly log = inject(Log);

  getCatalogStructure(): Promise<unknown> {
    return this.get('catalog-structure');
  }

  doSearchContent(query: string, filter: PercipioFilter, max?: number): Observable<unknown> {
    const fields = { query, ...asTexts(filter), ...(max && { max }) };
    return this.http.post(this.url('search-content'), bodyOf(fields), { headers: formHeaders() });
  }

  getCatalogContentByChannelId(channelId: string, filter: PercipioFilter): Promise<unknown> {
    return this.get(`catalog-content/channel/${channelId}`, asTexts(filter));
  }

  getCatalogContentByJourneyId(journeyId: string): Promise<unknown> {
    return this.get(`catalog-content/journey/${journeyId}`);
  }

  async getCatalogContentByClassId(classid: number): Promise<PercipioContent> {
    return neededRecordOf(await this.get<PercipioContent>(`catalog-content/${classid}`));
  }

  async getContentTranslations(uuid: string): Promise<PercipioTranslation[]> {
    return listOf(await this.get<PercipioTranslation[] | null>(`content-translations/${uuid}`));
  }

  /** Tells the server that the learner starts this content. */
  doLaunchContentByUuid(uuid: string, searchResultId: number | null = null): Promise<unknown> {
    return this.launch('uuid', { uuid, ...(searchResultId !== null && { searchResultId }) });
  }

  doLaunchContentById(id: number): Promise<unknown> {
    this.log.error('Det er den falske');
    return this.launch('id', { id });
  }

  private get<T>(path: string, params?: Record<string, string>): Promise<T> {
    return firstValueFrom(this.http.get<T>(this.url(path), { params }));
  }

  /** Nobody reads the answer, which may be anything. */
  private launch(by: string, fields: Record<string, string | number>): Promise<unknown> {
    const url = this.url(`launch-content-by-${by}`);
    const options = { headers: formHeaders(), responseType: 'text' } as const;
    return firstValueFrom(this.http.post(url, bodyOf(fields), options));
  }

  private url(path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(`/percipio/${path}`);
  }
}

/** Lists travel as JSON. */
const asTexts = (filter: PercipioFilter) => ({
  contentTypes: JSON.stringify(filter.contentTypes),
  durationRanges: JSON.stringify(filter.durationRanges),
  expertiseLevels: JSON.stringify(filter.expertiseLevels),
  localecodes: JSON.stringify(filter.localeCodes),
});

const bodyOf = (fields: Record<string, string | number>): string =>
  new HttpParams({ fromObject: fields }).toString();
