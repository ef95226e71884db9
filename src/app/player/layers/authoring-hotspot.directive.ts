import { Directive, inject } from '@angular/core';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { ContentPlaybackEventBindEnum as Bind, LayerHost } from '@app/player/page-data';
import { makeButton } from '@app/player/triggers';
import { isHotspotExercise } from './hotspot-exercise';

type HotspotEvent =
  | 'hotspotLayerDidReceiveMouseClickEvent'
  | 'hotspotLayerWithCloseButtonDidReceiveMouseClickEvent'
  | 'hotspotLayerDidReceiveMouseOverEvent'
  | 'hotspotLayerDidReceiveMouseOutEvent';

/**
 * Lets a layer show and hide others that are bound to it, by a click or under the pointer, or by keys. It
 * goes on every layer, whatever its type.
 */
@Directive({
  selector: '[vl-authoring-hotspot]',
  host: {
    '(click)': 'handleClick()',
    '(mouseenter)': 'tell(binds.EVENT_BIND_OVER_OUT, "hotspotLayerDidReceiveMouseOverEvent")',
    '(pointerenter)': 'isTouched = $event.pointerType === "touch"',
    '(mouseleave)': 'handleLeave()',
    '(focusin)': 'handleFocus()',
    '(focusout)': 'tell(binds.EVENT_BIND_OVER_OUT, "hotspotLayerDidReceiveMouseOutEvent")',
  },
})
export class AuthoringHotspotDirective {
  private readonly eventBus = inject(EventsService);
  private readonly host = inject(LayerHost);
  private readonly isExercise = isHotspotExercise();

  protected readonly binds = Bind;
  protected isTouched = false;

  constructor() {
    listenToEvents({
      CourseContentsDidInitializeNotification: () => {
        const { id, defaultLabel, label } = this.host.layer();
        const isBound = this.host.events().some(({ bindtolayerid }) => bindtolayerid === id);
        if (!isBound || this.isExercise) return;
        // The same element that takes the clicks for the page's triggers.
        const content = this.host.element.querySelector<HTMLElement>(`#vl-element_${id}`);
        if (content) makeButton(content, defaultLabel || label);
      },
    });
  }

  /** The pointer brings the focus, too, but has told already that it's there. */
  protected handleFocus(): void {
    if (!this.host.element.querySelector(':focus-visible')) return;
    this.tell(Bind.EVENT_BIND_OVER_OUT, 'hotspotLayerDidReceiveMouseOverEvent');
  }

  /** A finger leaves at once. What it has shown stays until it touches something else. */
  protected handleLeave(): void {
    if (this.isTouched) return;
    this.tell(Bind.EVENT_BIND_OVER_OUT, 'hotspotLayerDidReceiveMouseOutEvent');
  }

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
