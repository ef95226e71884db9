import type { Ease } from '@app/core/animation/ease';
import type { Look, Tween } from '@app/core/animation/tween';
import {
  ContentPlaybackEventEffectEnum as Effect,
  ContentPlaybackLayerTypeEnum as LayerType,
  type LayerEventRecord,
  type LayerRecord,
} from '@app/player/page-data';

/** A layer that is drawn, with the box that the timeline moves. */
export interface RegisteredLayerRecord {
  element: HTMLElement;
  layer: LayerRecord;
}

/** Where a layer comes from or goes to, in pixels of the stage. */
const DISTANCE = 300;
const SIDES = [
  { x: -DISTANCE, y: 0 },
  { x: DISTANCE, y: 0 },
  { x: 0, y: -DISTANCE },
  { x: 0, y: DISTANCE },
];

/** The moves come in families of eight: in and out on each side. */
const FAMILIES: { enters?: Ease; leaves: Ease }[] = [
  { leaves: 'strong-in' },
  { enters: 'strong-out', leaves: 'strong-in' },
  { enters: 'elastic-out', leaves: 'elastic-in' },
  { enters: 'back-out', leaves: 'back-in' },
];

/** How long an effect takes, in seconds, unless the layer has too little time. */
export const EFFECT_LENGTH = 1;

/** Layers turn and grow around their corner. */
const AT_CORNER = { origin: '0% 0%' };
const FULL_SIZE = { scale: 1 };
const TINY = { scale: 0.01 };
const HALF_TURN = 180;
const INSTANT = 0.01;

/** From 3 on, odd effects bring a layer in, and even ones take it away. */
const takesAway = (effect: number): boolean =>
  effect > Effect.EVENT_EFFECT_HIDE && effect % 2 === 0;

export const bringsIn = (effect: number): boolean =>
  effect === Effect.EVENT_EFFECT_DISPLAY || (effect > Effect.EVENT_EFFECT_HIDE && effect % 2 === 1);

/** Whether an effect leaves the content of the layer tiny. */
export const shrinks = (effect: number): boolean =>
  effect === Effect.EVENT_EFFECT_RESIZE_OUT || effect === Effect.EVENT_EFFECT_ROTATE_FADE_OUT;

/** What grows, turns and shrinks. The box around it only fades. */
const contentOf = ({ element }: RegisteredLayerRecord): HTMLElement | null =>
  element.querySelector('.authoringLayerInnerWrapper');

/** Brings back the content of a layer that has left by shrinking, and now comes in another way. */
export function tweensOfUprightContent(time: number, layer: RegisteredLayerRecord): Tween[] {
  const target = contentOf(layer);
  const upright = { ...FULL_SIZE, rotation: 0 };
  return target ? [{ target, from: upright, to: upright, duration: INSTANT, delay: time }] : [];
}

/**
 * What an effect does to a layer: nothing for an effect that doesn't exist. Whoever enters begins at
 * the event's time, and whoever leaves is gone then.
 */
export function tweensOfEffect(
  { effect, time }: Pick<LayerEventRecord, 'effect' | 'time'>,
  registered: RegisteredLayerRecord,
  /** 0 for a layer that has to stay invisible. */
  opacity: number,
  length = EFFECT_LENGTH,
): Tween[] {
  const { element, layer } = registered;
  const endsThen = takesAway(effect) || effect === Effect.EVENT_EFFECT_DISABLED;
  const delay = endsThen ? time - length : time;
  const tween = (to: Look, from?: Look, ease?: Ease): Tween => ({
    target: element,
    from,
    to,
    duration: length,
    delay,
    ease,
  });
  const inside = (to: Look, from?: Look): Tween[] => {
    const target = contentOf(registered);
    return target ? [{ ...tween({ ...to, ...AT_CORNER }, from), target }] : [];
  };
  const inPlace = { x: 0, y: 0, rotation: layer.rotation, ...AT_CORNER };
  const shown: Look = { ...inPlace, opacity, display: 'inline-block', pointerEvents: 'auto' };
  const gone: Look = {
    opacity: 0,
    pointerEvents: 'none',
    // A player of Vimeo that isn't laid out stops.
    display: layer.type === LayerType.TYPE_VIMEO ? 'inline-block' : 'none',
  };

  switch (effect) {
    case Effect.EVENT_EFFECT_DISABLED:
      return [tween({})];
    case Effect.EVENT_EFFECT_DISPLAY:
      return [{ ...tween({ ...shown, ...FULL_SIZE }), duration: INSTANT }];
    case Effect.EVENT_EFFECT_HIDE:
      return [{ ...tween({ ...inPlace, opacity: 0, display: 'none' }), duration: INSTANT }];
    case Effect.EVENT_EFFECT_FADE_IN:
      return [tween(shown, { ...inPlace, ...FULL_SIZE, opacity: 0 })];
    case Effect.EVENT_EFFECT_FADE_OUT:
      return [tween({ ...inPlace, ...gone }, inPlace)];
    case Effect.EVENT_EFFECT_RESIZE_IN:
    case Effect.EVENT_EFFECT_ROTATE_FADE_IN: {
      const rotation = effect === Effect.EVENT_EFFECT_ROTATE_FADE_IN ? HALF_TURN : 0;
      return [
        tween({ ...shown, opacity: 1 }, { ...inPlace, opacity: 0 }),
        ...inside({ ...FULL_SIZE, rotation: 0, opacity }, { ...TINY, rotation }),
      ];
    }
    case Effect.EVENT_EFFECT_RESIZE_OUT:
      return [tween(gone, inPlace), ...inside(TINY)];
    case Effect.EVENT_EFFECT_ROTATE_FADE_OUT:
      return [tween(gone, inPlace), ...inside({ ...TINY, rotation: HALF_TURN })];
  }

  const move = effect - Effect.EVENT_EFFECT_MOVE_IN_LEFT;
  const family = FAMILIES[Math.floor(move / 8)];
  const side = SIDES[Math.floor((move % 8) / 2)];
  if (!family || !side) return [];
  return takesAway(effect)
    ? [tween({ ...inPlace, ...gone, ...side }, inPlace, family.leaves)]
    : [tween(shown, { ...inPlace, ...FULL_SIZE, ...side, opacity: 0 }, family.enters)];
}
