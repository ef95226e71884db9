/*
 * Turns a hotspot's notifications into the entry or exit animation of the layer it sits on. Each
 * carries the bound event, whose layerid names the layer to show or hide, so every other layer
 * ignores it. Clicks toggle a state of their own, while the pointer shows and hides directly.
 */
import { Directive, inject } from '@angular/core';
import type { LayerEvent } from '@app/core/events/course-events';
import { listenToEvents } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { ContentPlaybackEventTypeEnum as EventType, LayerHost } from '@app/player/page-data';
import { AuthoringAnimationService } from '@app/player/timeline';

/** Shows and hides a layer when a hotspot says so. */
@Directive()
export class BoundToHotspotDirective {
  private readonly animation = inject(AuthoringAnimationService);
  private readonly host = inject(LayerHost);

  /** What the last click has done. The pointer doesn't change it. */
  private isShownByClick = false;

  constructor() {
    const log = inject(Log);
    listenToEvents({
      hotspotLayerDidReceiveMouseClickEvent: (event) => {
        if (!this.concerns(event)) return;
        // Flipped before it is used: the first click shows the layer and the second hides it, even
        // if the pointer has hidden it in between.
        this.isShownByClick = !this.isShownByClick;
        this.run(this.isShownByClick);
      },
      hotspotLayerDidReceiveMouseOverEvent: (event) => {
        if (this.concerns(event)) this.run(true);
      },
      hotspotLayerDidReceiveMouseOutEvent: (event) => {
        if (this.concerns(event)) this.run(false);
      },
      hotspotLayerWithCloseButtonDidReceiveMouseClickEvent: (event) => {
        if (this.concerns(event)) log.error('not impl yet', event);
      },
    });
  }

  private concerns({ layerid }: LayerEvent): boolean {
    // The event's layerid is converted first, since strict comparison would never match a string
    // with a numeric id.
    return Number(layerid) === this.host.layer().id;
  }

  private run(isEntry: boolean): void {
    const type = isEntry ? EventType.EVENT_TYPE_START : EventType.EVENT_TYPE_END;
    const layerid = this.host.layer().id;
    this.animation.effectForEventHotSpot({ layerid, time: 0 }, this.host.events(), type);
  }
}
