import { eased, type Ease } from './ease';

/** What a tween can change. A number is in pixels, or in degrees where it turns. */
export type Look = { [style: string]: number | string | undefined } & {
  [
    move in 'x' | 'y' | 'rotation' | 'rotationX' | 'rotationY' | 'scale' | 'scaleX' | 'scaleY'
  ]?: number;
} & {
  /** 0 also hides: no clicks, no focus. */
  opacity?: number;
  origin?: string;
  /** 'none' takes effect at the end, any other value at the start. */
  display?: string;
  /** Takes effect at the start. */
  pointerEvents?: 'auto' | 'none';
};

/** A change of an element's look, or of a record's values. All times are in seconds. */
export interface Tween {
  target: HTMLElement | Record<string, unknown>;
  /** Takes effect when the tween starts, not before. Left out: the values found then. */
  from?: Look;
  to: Look;
  duration: number;
  /** Below 0: it began in the past. */
  delay?: number;
  ease?: Ease;
  /** How many times more it runs. Infinity: without end, for tweens off timelines. */
  repeat?: number;
  /** Every other run goes back. */
  thereAndBack?: boolean;
  onStart?(): void;
  onUpdate?(): void;
  onComplete?(): void;
}

/** Something that a tween or a timeline tells, and when it was due. */
export interface Call {
  at: number;
  tell: (() => void) | undefined;
}

/** A tween with its place on a timeline. */
export class PlacedTween {
  readonly start: number;
  readonly end: number;
  private hasStarted = false;
  private hasEnded = false;

  constructor(
    readonly tween: Tween,
    position: number,
  ) {
    this.start = position + (tween.delay ?? 0);
    this.end = this.start + tween.duration * ((tween.repeat ?? 0) + 1);
  }

  /** How far the values have come from their start to their end. */
  progressAt(time: number): number {
    const { duration, repeat = 0, thereAndBack, ease = 'default' } = this.tween;
    const runs = time >= this.end ? repeat + 1 : (time - this.start) / duration;
    const run = Math.min(Math.floor(runs), repeat);
    const part = runs - run;
    return eased(ease, thereAndBack && run % 2 === 1 ? 1 - part : part);
  }

  /** Adds what has to be told now that the timeline is at this time. */
  pass(time: number, isBackwards: boolean, calls: Call[]): void {
    // Whoever goes back to the very start sees it start again.
    const hasStarted = isBackwards ? time > this.start : time >= this.start;
    const hasEnded = hasStarted && time >= this.end;
    const wasRunning = this.hasStarted && !this.hasEnded;
    const isRunning = hasStarted && !hasEnded;
    if (!wasRunning && !isRunning && hasEnded === this.hasEnded) return;
    const { onStart, onUpdate, onComplete } = this.tween;
    if (hasStarted && !this.hasStarted) calls.push({ at: this.start, tell: onStart });
    calls.push({ at: Math.min(time, this.end), tell: onUpdate });
    if (hasEnded && !this.hasEnded) calls.push({ at: this.end, tell: onComplete });
    this.hasStarted = hasStarted;
    this.hasEnded = hasEnded;
  }

  rewind(): void {
    this.hasStarted = false;
    this.hasEnded = false;
  }
}
