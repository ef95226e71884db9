import { GESTURE } from './gesture-names';

export interface GestureEvent {
  /** The name that was listened to. */
  type: string;
  /** How far the finger has come, in pixels. */
  deltaX: number;
  deltaY: number;
  /** How far two fingers have spread or closed; 1 is where they began. */
  scale: number;
}

/** Shorter movements are the tremble of a tap, in pixels. */
const THRESHOLD = 10;
/** A finger that was at least this fast has swiped, in pixels per millisecond. */
const SWIPE_SPEED = 0.3;

/** The first and the latest event of a finger on the screen. */
interface Finger {
  first: PointerEvent;
  latest: PointerEvent;
}

/** Recognises a gesture of fingers, pen or mouse on an element; the returned function ends that. */
export function listenToGesture(
  element: HTMLElement,
  type: string,
  listener: (gesture: GestureEvent) => void,
): () => void {
  const [, kind, variant = ''] = GESTURE.exec(type) ?? [];
  const fingersNeeded = kind === 'pinch' ? 2 : 1;
  const fingers = new Map<number, Finger>();
  let hasBegun = false;
  /** With too many fingers nothing is recognised until all of them have left. */
  let isSpoilt = false;

  const report = (phase: 'start' | 'move' | 'end') => {
    const gesture = measure(type, [...fingers.values()]);
    const wanted = variant === 'start' || variant === 'end' ? variant : 'move';
    const isDirection = wanted === 'move' && variant !== '';
    if (phase !== wanted || (isDirection && variant !== directionOf(gesture))) return;
    listener(gesture);
  };

  const onDown = (event: PointerEvent) => {
    for (const finger of fingers.values()) finger.first = finger.latest;
    fingers.set(event.pointerId, { first: event, latest: event });
    if (fingers.size > fingersNeeded) isSpoilt = true;
  };

  const onMove = (event: PointerEvent) => {
    const finger = fingers.get(event.pointerId);
    if (!finger) return;
    finger.latest = event;
    if (isSpoilt || fingers.size < fingersNeeded || kind === 'swipe') return;
    if (!hasBegun) {
      if (!hasMoved([...fingers.values()])) return;
      hasBegun = true;
      report('start');
    }
    report('move');
  };

  const onUp = (event: PointerEvent) => {
    const finger = fingers.get(event.pointerId);
    if (!finger) return;
    const isLifted = event.type === 'pointerup';
    if (hasBegun) report('end');
    else if (kind === 'swipe' && isLifted && !isSpoilt) {
      finger.latest = event;
      if (hasMoved([finger]) && speedOf(finger) >= SWIPE_SPEED) report('move');
    }
    hasBegun = false;
    fingers.delete(event.pointerId);
    if (fingers.size === 0) isSpoilt = false;
  };

  const listening = new AbortController();
  const { signal } = listening;
  // A finger may leave the element, and the element may stand in a frame of its own.
  const page = element.ownerDocument;
  element.addEventListener('pointerdown', onDown, { signal });
  page.addEventListener('pointermove', onMove, { signal });
  page.addEventListener('pointerup', onUp, { signal });
  page.addEventListener('pointercancel', onUp, { signal });
  const returnTouches = takeTouches(element, touchesLeftBy(kind, variant));
  return () => {
    listening.abort();
    returnTouches();
  };
}

function measure(type: string, [finger, other]: Finger[]): GestureEvent {
  return {
    type,
    deltaX: finger ? finger.latest.clientX - finger.first.clientX : 0,
    deltaY: finger ? finger.latest.clientY - finger.first.clientY : 0,
    scale:
      finger && other
        ? distance(finger.latest, other.latest) / distance(finger.first, other.first)
        : 1,
  };
}

const distance = (a: PointerEvent, b: PointerEvent) =>
  Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY);

const hasMoved = (fingers: Finger[]) =>
  fingers.some(({ first, latest }) => distance(first, latest) >= THRESHOLD);

const speedOf = ({ first, latest }: Finger) =>
  distance(first, latest) / Math.max(latest.timeStamp - first.timeStamp, 1);

function directionOf({ deltaX, deltaY }: GestureEvent): string {
  if (Math.abs(deltaX) >= Math.abs(deltaY)) return deltaX < 0 ? 'left' : 'right';
  return deltaY < 0 ? 'up' : 'down';
}

const BROWSER_GESTURES = ['pan-x', 'pan-y', 'pinch-zoom'];

/** The browser keeps the touches that the gesture has no use for, so that the page still scrolls. */
function touchesLeftBy(kind: string | undefined, variant: string): string[] {
  if (kind === 'pinch') return ['pan-x', 'pan-y'];
  if (variant === 'left' || variant === 'right') return ['pan-y', 'pinch-zoom'];
  if (variant === 'up' || variant === 'down') return ['pan-x', 'pinch-zoom'];
  return ['pinch-zoom'];
}

const claims = new WeakMap<HTMLElement, string[][]>();

function takeTouches(element: HTMLElement, left: string[]): () => void {
  const claimsOfElement = claims.get(element) ?? [];
  claims.set(element, claimsOfElement);
  const apply = () => {
    const kept = BROWSER_GESTURES.filter((one) => claimsOfElement.every((c) => c.includes(one)));
    element.style.touchAction = claimsOfElement.length > 0 ? kept.join(' ') || 'none' : '';
  };
  claimsOfElement.push(left);
  apply();
  return () => {
    claimsOfElement.splice(claimsOfElement.indexOf(left), 1);
    apply();
  };
}
