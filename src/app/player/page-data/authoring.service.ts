import { inject, Service } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { Log } from '@app/core/events/log';
import { WindowOpenHelperService } from '@app/core/files/window-open-helper.service';
import { Platform } from '@app/core/server/platform';
import type { SequenceItem } from '@app/course/sequencer';
import { firstValueFrom, map } from 'rxjs';
import {
  ContentPlaybackEventBindEnum,
  ContentPlaybackEventEffectEnum,
  ContentPlaybackEventTypeEnum,
  type LayerEventRecord,
  type PagePlaybackData,
} from './page-data';
import { toPage } from './to-page';

/** How long a page lasts at least, in seconds. */
const SHORTEST_PAGE = 10;

/** Fetches the pages of a course, and opens what they link to. Each player has its own. */
@Service({ autoProvided: false })
export class AuthoringService {
  private readonly device = inject(DeviceDiscoveryService);
  private readonly log = inject(Log);
  private readonly platform = inject(Platform);
  private readonly windows = inject(WindowOpenHelperService);

  /** @public */
  readonly eventBinds = ContentPlaybackEventBindEnum;
  /** The page that is on its way already, with the id of its item. */
  private ahead?: { id: number; page: Promise<PagePlaybackData> };

  /** Fetches a page that will be shown as soon as its session is open. */
  fetchAhead(item: SequenceItem): void {
    const page = this.fetch(item);
    this.ahead = { id: item.id, page };
    // Whoever shows the page hears of it.
    page.catch(() => undefined);
  }

  getLayersWithCurrentSequenceItem(item: SequenceItem): Promise<PagePlaybackData> {
    const { ahead } = this;
    // After a failure, it's asked for anew.
    this.ahead = undefined;
    return ahead?.id === item.id ? ahead.page : this.fetch(item);
  }

  private fetch(item: SequenceItem): Promise<PagePlaybackData> {
    const { country, language, fallbackcountry, fallbacklanguage } = item;
    const params = { country, language, fallbackcountry, fallbacklanguage };
    const page = this.platform.get<PagePlaybackData | null>(`/authoring/item/${item.id}`, params);
    return firstValueFrom(page.pipe(map(toPage)));
  }

  /** A layer that never leaves gets an end that changes nothing, behind each of its events. */
  ensureEndEventForEveryStartEvent(events: LayerEventRecord[]): LayerEventRecord[] {
    const { EVENT_TYPE_END } = ContentPlaybackEventTypeEnum;
    const leaving = new Set(
      events.filter(({ type }) => type === EVENT_TYPE_END).map(({ layerid }) => layerid),
    );
    return events.flatMap((event) =>
      leaving.has(event.layerid)
        ? event
        : [
            event,
            {
              type: EVENT_TYPE_END,
              time: SHORTEST_PAGE,
              effect: ContentPlaybackEventEffectEnum.EVENT_EFFECT_DISABLED,
              layerid: event.layerid,
              bindtolayerid: -1,
              bindeventid: -1,
              locale: '',
            },
          ],
    );
  }

  /** Opens an address in the middle of the app's window. The height comes before the width. */
  openUrl(address: string, height: number, width: number): void {
    const left = Math.round(window.innerWidth / 2 - width / 2 + window.screenX);
    const top = Math.round(window.innerHeight / 2 - height / 2 + window.screenY);
    const place = `top=${top},left=${left},width=${width},height=${height}`;
    const features = this.device.deviceIsApp()
      ? this.windows.windowOpenOptionsHelper()
      : `${place},scrollbars=1,resizable=1,menubar=no,location=no,status=no,presentationstyle=formsheet,toolbar=yes`;
    this.windows.windowOpenMethodHelper()(address, '_blank', features);
  }

  /** Whether the browser starts a video that nobody has clicked. One that says nothing does. */
  async canPlayVideo(timeout = 500): Promise<boolean> {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const silence = new Promise<true>((resolve) => {
      timer = setTimeout(() => resolve(true), timeout);
    });
    const start = document
      .createElement('video')
      .play()
      .then(
        () => true,
        (error: unknown) => {
          this.log.info('The browser plays no video by itself', error);
          return false;
        },
      );
    const canPlay = await Promise.race([start, silence]);
    clearTimeout(timer);
    return canPlay;
  }
}
