import {
  ContentPlaybackEventEffectEnum as Effect,
  ContentPlaybackEventTypeEnum as EventType,
  ContentPlaybackLayerTypeEnum as LayerType,
  type LayerEventRecord,
  type LayerRecord,
  type TriggerActionName,
} from '@app/player/page-data';
import { EFFECT_LENGTH } from './layer-effects';

/** Videos keep their ways in and out on the timeline, also where triggers play them. */
export const VIDEOS: readonly number[] = [
  LayerType.TYPE_VIDEO,
  LayerType.TYPE_VIMEO,
  LayerType.TYPE_YOUTUBE,
  LayerType.TYPE_TWENTYTHREE,
];

const PLAYING: TriggerActionName[] = ['PLAY_MEDIA', 'STOP_MEDIA', 'RESUME_MEDIA'];

/** Layers of a type that this app doesn't know are left out. */
export const isKnownType = ({ type }: LayerRecord): boolean =>
  Object.values<number>(LayerType).includes(type);

/** Videos and sounds. */
const isMedium = ({ type }: LayerRecord): boolean =>
  VIDEOS.includes(type) || type === LayerType.TYPE_SOUND || type === LayerType.TYPE_MSSTREAM;

/** What plays, and the parts of an assessment, ask when they are on the stage. */
export const asksForItsTime = (layer: LayerRecord): boolean =>
  isMedium(layer) || layer.type >= LayerType.TYPE_ASSESSMENT_STD_LAYOUT;

/** A layer that is bound to a hotspot comes and goes with it. */
export const isBoundToHotspot = (events: LayerEventRecord[], layerId: number): boolean =>
  events.some(({ layerid, bindtolayerid }) => layerid === layerId && bindtolayerid > -1);

/**
 * Whether the timeline plays an event, or leaves it to the page's triggers. `isTarget` tells whether a
 * trigger with one of the actions concerns the layer.
 */
export function isOnTimeline(
  { type }: LayerRecord,
  event: Pick<LayerEventRecord, 'type'>,
  isTarget: (...actions: TriggerActionName[]) => boolean,
): boolean {
  const isShown = isTarget('SHOW_LAYER');
  const isHidden = isTarget('HIDE_LAYER');
  const isPlayed = isTarget(...PLAYING);
  const isStart = event.type === EventType.EVENT_TYPE_START;
  const isEnd = event.type === EventType.EVENT_TYPE_END;
  return (
    (isStart && isHidden && !isShown) ||
    (VIDEOS.includes(type) && isPlayed && ((isStart && !isShown) || (isEnd && !isHidden))) ||
    (type === LayerType.TYPE_SOUND && !isPlayed) ||
    !(isPlayed || isShown || isHidden)
  );
}

/**
 * How long an event's effect takes. Where a layer is on the stage for a moment only, its way in and its way
 * out share the time, and one follows the other.
 */
export function lengthOfEffect(event: LayerEventRecord, all: LayerEventRecord[]): number {
  const moments = all
    .filter(({ layerid, type }) => layerid === event.layerid && type !== event.type)
    // It doesn't leave then.
    .filter(
      (other) => ![event, other].some(({ effect }) => effect === Effect.EVENT_EFFECT_DISABLED),
    )
    .map(({ time }) =>
      event.type === EventType.EVENT_TYPE_START ? time - event.time : event.time - time,
    )
    .filter((moment) => moment > 0);
  return Math.min(EFFECT_LENGTH, ...moments.map((moment) => moment / 2));
}
