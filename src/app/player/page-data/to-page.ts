/*
 * Turns a raw page answer into a record whose layers, events and triggers have all been through
 * the shared answer helpers.
 */
import {
  listOf,
  neededRecordOf,
  numberOf,
  withLists,
  withNumbers,
  withTexts,
} from '@app/core/server/answers';
import type { PagePlaybackData } from './page-data';

/** Makes the server's record of a page a whole one. */
export function toPage(answer: PagePlaybackData | null): PagePlaybackData {
  const page = neededRecordOf(answer);
  // A binding without a number becomes -1, since the timeline takes anything above -1 as bound,
  // even 0.
  return {
    ...withTexts(page, 'backgroundcolor', 'backgroundimage'),
    layers: listOf(page.layers).map((layer) =>
      withNumbers(layer, 'id', 'type', 'x', 'y', 'width', 'height', 'z', 'rotation'),
    ),
    events: listOf(page.events).map((event) => ({
      ...withNumbers(event, 'type', 'time', 'effect', 'layerid'),
      bindtolayerid: numberOf(event.bindtolayerid) ?? -1,
      bindeventid: numberOf(event.bindeventid) ?? -1,
    })),
    triggers: listOf(page.triggers).map((trigger) => withLists(trigger, 'properties')),
  };
}
