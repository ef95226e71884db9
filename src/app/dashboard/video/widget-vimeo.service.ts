/*
 * Fetches the video set for a widget and fills the gaps: without an answer or an id, the id is 0,
 * which the component takes for no video unless there's a link.
 */
import { inject, Service } from '@angular/core';
import { numberOf, recordOf, textOf } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { firstValueFrom } from 'rxjs';
import type { WidgetVimeoVideo } from './widget-vimeo-video';

@Service()
export class WidgetVimeoService {
  private readonly platform = inject(Platform);

  async getVideo(widgetId: number): Promise<WidgetVimeoVideo> {
    const answer = this.platform.get<WidgetVimeoVideo | null>(`/vimeo/widgetvideo/${widgetId}`);
    const video = recordOf(await firstValueFrom(answer));
    return { id: numberOf(video?.id) ?? 0, link: textOf(video?.link) };
  }
}
