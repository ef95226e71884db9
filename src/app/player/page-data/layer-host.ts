import type { Signal } from '@angular/core';
import type { DragPosition } from '@app/core/events/course-events';
import type { LayerEventRecord, LayerRecord, TriggerRecord } from './page-data';
import type { TriggerProxy } from './trigger-proxy';

/** What draws a layer, for the views and directives inside it. */
export abstract class LayerHost {
  abstract readonly layer: Signal<LayerRecord>;
  /** Those of the whole page, like the triggers. */
  abstract readonly events: Signal<LayerEventRecord[]>;
  abstract readonly triggers: Signal<TriggerRecord[]>;
  abstract readonly triggerProxy: TriggerProxy;
  /** The box with the id "layer_" and the layer's id, which the timeline moves. */
  abstract readonly element: HTMLElement;

  abstract onDragPositionStart(position: DragPosition): void;
  abstract onDragPositionMove(position: DragPosition): void;
  abstract onDragPositionFinal(position: DragPosition): void;
  abstract onLayerIsDragable(): void;
}
