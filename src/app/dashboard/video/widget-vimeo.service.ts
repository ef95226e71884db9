import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { numberOf, recordOf, textOf } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { firstValueFrom } from 'rxjs';
import type { WidgetVimeoVideo } from './widget-vimeo-video';

@Service()
export class WidgetVimeoService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  async getVideo(widgetId: number): Promise<WidgetVimeoVideo> {
    const url = this.coreWebServices.urlWithWebservicePrefix(`/vimeo/widgetvideo/${widgetId}`);
    const video = recordOf(await firstValueFrom(this.http.get<WidgetVimeoVideo | null>(url)));
    return { id: numberOf(video?.id) ?? 0, link: textOf(video?.link) };
  }
}
