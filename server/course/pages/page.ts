import {
  ContentPlaybackEventEffectEnum as Effect,
  ContentPlaybackEventTypeEnum as EventType,
  ContentPlaybackLayerTypeEnum as LayerType,
  type LayerEventRecord,
  type LayerRecord,
  type PagePlaybackData,
} from '../../../src/app/player/page-data/page-data.ts';

export { Effect, LayerType };

/** Where the pages' pictures, films and sounds are found. */
export const FILES = '/authoring/till';

/** When something happens to a layer, in seconds, and how. */
type Moment = [time: number, effect: number];

/** A layer with its way in and out. Without a way in, it's bound to a hotspot or shown by a trigger. */
export interface PageLayer extends Omit<LayerRecord, 'id' | 'rotation' | 'z'> {
  /** Counted from 1 where nothing refers to it. */
  id?: number;
  z?: number;
  rotation?: number;
  enters?: Moment;
  leaves?: Moment;
}

/** What the page is called, at its head. */
export const heading = (text: string): PageLayer => ({
  type: LayerType.TYPE_TEXT,
  x: 24,
  y: 20,
  width: 976,
  height: 56,
  htmltext: `<h1 style="margin: 0; font-size: 44px; line-height: 1.2">${text}</h1>`,
  enters: [0, Effect.EVENT_EFFECT_DISPLAY],
});

/** One line of words, as large as a phone needs them. */
export const line = (
  text: string,
  [x, y, width]: [number, number, number],
  enters: Moment,
): PageLayer => ({
  type: LayerType.TYPE_TEXT,
  x,
  y,
  width,
  height: 40,
  htmltext: `<p style="margin: 0; font-size: 30px; line-height: 1.2">${text}</p>`,
  enters,
});

/** The arrow at the foot that leads to another item of the course. */
export const onwards = (label: string, item: number, time: number): PageLayer => ({
  type: LayerType.TYPE_BUTTON,
  x: 743,
  y: 484,
  width: 257,
  height: 80,
  directory: FILES,
  filename: 'onwards.svg',
  overstatedirectory: FILES,
  overstatefilename: 'onwards-over.svg',
  defaultLabel: label,
  identifierref: `ITEM-${item}`,
  enters: [time, Effect.EVENT_EFFECT_FADE_IN],
});

/** Puts a page together. Events that are more than a way in and out stand in `others`. */
export function pageOf(
  layers: PageLayer[],
  others: Partial<PagePlaybackData> = {},
): PagePlaybackData {
  const numbered = layers.map((layer, index) => ({ ...layer, id: layer.id ?? index + 1 }));
  return {
    triggers: [],
    backgroundcolor: '',
    backgroundimage: '',
    ...others,
    layers: numbered.map(({ enters: _enters, leaves: _leaves, ...layer }, index) => ({
      z: index + 1,
      rotation: 0,
      ...layer,
    })),
    events: [
      ...numbered.flatMap(({ id, enters, leaves }) => [
        ...(enters ? [eventOf(id, EventType.EVENT_TYPE_START, enters)] : []),
        ...(leaves ? [eventOf(id, EventType.EVENT_TYPE_END, leaves)] : []),
      ]),
      ...(others.events ?? []),
    ],
  };
}

export const eventOf = (
  layerid: number,
  type: number,
  [time, effect]: Moment,
): LayerEventRecord => ({
  type,
  time,
  effect,
  layerid,
  bindtolayerid: -1,
  bindeventid: -1,
  locale: '',
});
