import { DestroyRef, Directive, inject, input } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { LayerHost, type LayerRecord, reportReady } from '@app/player/page-data';

/** What the views of layers have in common. */
@Directive({ host: { style: 'display: contents' } })
export abstract class LayerView {
  protected readonly destroyRef = inject(DestroyRef);
  protected readonly eventBus = inject(EventsService);
  protected readonly host = inject(LayerHost);

  readonly layer = input.required<LayerRecord>();

  /** Not after the end: the next page may have a layer with the same id. */
  protected reportReady(): void {
    if (!this.destroyRef.destroyed) reportReady(this.eventBus, this.layer());
  }
}
