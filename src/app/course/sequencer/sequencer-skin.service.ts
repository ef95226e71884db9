import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { firstValueFrom } from 'rxjs';
import type { LegacySkin } from './course-skins';

/** The looks that the server keeps for each course and its items. */
@Service()
export class SequencerSkinService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  legacySkin?: LegacySkin;
  private courseOfLegacySkin?: number;

  /** Rejects with the request's error: a course doesn't start without its settings. */
  async getLegacySkin(componentId: number): Promise<LegacySkin> {
    if (this.legacySkin?.enabled && this.courseOfLegacySkin === componentId) return this.legacySkin;
    const path = `/sequencer/component/skin/${componentId}/legacy`;
    const skin = await firstValueFrom(
      this.http.get<LegacySkin>(this.coreWebServices.urlWithWebservicePrefix(path)),
    );
    this.courseOfLegacySkin = componentId;
    return (this.legacySkin = skin);
  }
}
