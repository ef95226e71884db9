import { inject, Service } from '@angular/core';
import { HttpClient } from '@angular/common/http';
import { CoreWebServices } from '@app/core/server/core-web-services';
import type { SequenceItem } from '@app/course/sequencer';
import { firstValueFrom } from 'rxjs';
import {
  ContentPlaybackEventBindEnum,
  type LayerEventRecord,
  type PagePlaybackData,
} from './page-data';

/** Fetches the pages of a course. Each player has its own. */
@Service({ autoProvided: false })
export class AuthoringService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly http = inject(HttpClient);

  readonly eventBinds = ContentPlaybackEventBindEnum;

  getLayersWithCurrentSequenceItem(item: SequenceItem): Promise<PagePlaybackData> {
    const { country, language, fallbackcountry, fallbacklanguage } = item;
    const url = this.coreWebServices.urlWithWebservicePrefix(`/authoring/item/${item.id}`);
    const params = { country, language, fallbackcountry, fallbacklanguage };
    return firstValueFrom(this.http.get<PagePlaybackData>(url, { params }));
  }

  // Stubs until the page player stands:

  ensureEndEventForEveryStartEvent(events: LayerEventRecord[]): LayerEventRecord[] {
    return events;
  }

  /** The height comes before the width. */
  openUrl(_address: string, _height: number, _width: number): void {}

  async canPlayVideo(_timeout = 500): Promise<boolean> {
    return true;
  }
}
