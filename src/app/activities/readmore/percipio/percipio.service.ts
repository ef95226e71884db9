import { inject, Service } from '@angular/core';
import { Log } from '@app/core/events/log';
import { listOf, neededRecordOf } from '@app/core/server/answers';
import type { Fields } from '@app/core/server/form';
import { Platform } from '@app/core/server/platform';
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

/** The courses of an outside provider, as the server knows them. @public */
@Service()
export class PercipioService {
  private readonly log = inject(Log);
  private readonly platform = inject(Platform);

  getCatalogStructure(): Promise<unknown> {
    return this.get('catalog-structure');
  }

  doSearchContent(query: string, filter: PercipioFilter, max?: number): Observable<unknown> {
    const form = { query, ...asTexts(filter), max: max || null };
    return this.platform.postForJson('/percipio/search-content', form);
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
    return this.launch('uuid', { uuid, searchResultId });
  }

  doLaunchContentById(id: number): Promise<unknown> {
    this.log.error('Det er den falske');
    return this.launch('id', { id });
  }

  private get<T>(path: string, params?: Record<string, string>): Promise<T> {
    return firstValueFrom(this.platform.get<T>(`/percipio/${path}`, params));
  }

  private launch(by: string, form: Fields): Promise<unknown> {
    return firstValueFrom(this.platform.post(`/percipio/launch-content-by-${by}`, form));
  }
}

/** Lists travel as JSON. */
const asTexts = (filter: PercipioFilter) => ({
  contentTypes: JSON.stringify(filter.contentTypes),
  durationRanges: JSON.stringify(filter.durationRanges),
  expertiseLevels: JSON.stringify(filter.expertiseLevels),
  localecodes: JSON.stringify(filter.localeCodes),
});
