import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { firstValueFrom } from 'rxjs';
import type { WidgetVimeoVideo } from './widget-vimeo-video';

@Service()
export class WidgetVimeoService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getVideo(widgetId: number): Promise<WidgetVimeoVideo> {
    const url = this.coreWebServices.urlWithWebservicePrefix(`/vimeo/widgetvideo/${widgetId}`);
    return firstValueFrom(this.http.get<WidgetVimeoVideo>(url));
  }
}
