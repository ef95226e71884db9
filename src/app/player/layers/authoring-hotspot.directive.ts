import { Directive, inject } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { ContentPlaybackEventBindEnum as Bind, LayerHost } from '@app/player/page-data';
import { isHotspotExercise } from './hotspot-exercise';

type HotspotEvent =
  | 'hotspotLayerDidReceiveMouseClickEvent'
  | 'hotspotLayerWithCloseButtonDidReceiveMouseClickEvent'
  | 'hotspotLayerDidReceiveMouseOverEvent'
  | 'hotspotLayerDidReceiveMouseOutEvent';

/**
 * Lets a layer show and hide others that are bound to it, by a click or under the pointer. It goes on
 * every layer, whatever its type.
 */
@Directive({
  selector: '[vl-authoring-hotspot]',
  host: {
    '(click)': 'handleClick()',
    '(mouseenter)': 'tell(binds.EVENT_BIND_OVER_OUT, "hotspotLayerDidReceiveMouseOverEvent")',
    '(mouseleave)': 'tell(binds.EVENT_BIND_OVER_OUT, "hotspotLayerDidReceiveMouseOutEvent")',
  },
})
export class AuthoringHotspotDirective {
  private readonly eventBus = inject(EventsService);
  private readonly host = inject(LayerHost);
  private readonly isExercise = isHotspotExercise();

  protected readonly binds = Bind;

  protected handleClick(): void {
    this.tell(Bind.EVENT_BIND_CLICK_POPUP, 'hotspotLayerWithCloseButtonDidReceiveMouseClickEvent');
    this.tell(Bind.EVENT_BIND_CLICK_UNCLICK, 'hotspotLayerDidReceiveMouseClickEvent');
  }

  protected tell(bind: number, name: HotspotEvent): void {
    if (this.isExercise) return;
    const { id } = this.host.layer();
    for (const event of this.host.events()) {
      if (event.bindtolayerid === id && event.bindeventid === bind) {
        this.eventBus.broadcast(name, event);
      }
    }
  }
}
