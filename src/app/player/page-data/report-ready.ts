import type { EventsService } from '@app/core/events/events.service';
import type { LayerRecord } from './page-data';

/**
 * Says that a layer shows what it has, or never will: a page starts only when all its layers have
 * reported, so call it in a `finally`. What is a part of a layout reports to the layout instead.
 */
export function reportReady(events: EventsService, layer?: LayerRecord, isPart = false): void {
  if (layer && !isPart) events.broadcast('layerDirectiveDidInitializeNotification', layer.id);
  else events.broadcast('assessmentSubComponentDidInitializeNotification');
}
