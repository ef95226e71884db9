import type { PlacedTween } from './tween';
import type { TweenTarget } from './tween-target';

/** What one tween makes of the property. */
interface Stretch {
  tween: PlacedTween;
  from?: unknown;
  to: unknown;
  /** The value that somebody else had left here when the tween started. */
  found?: unknown;
}

/**
 * One property of one target on one timeline. Its value follows from the time alone, so that each
 * time has its picture, wherever the timeline comes from.
 */
export class Track {
  private readonly stretches: Stretch[] = [];
  /** The way back to how the property was before the first tween. */
  private restore?: () => void;
  private current?: Stretch;
  private isAtRest = true;
  private time = 0;
  /** What was written last, since many tweens hold a value as it is. */
  private written: unknown;

  constructor(
    readonly target: TweenTarget,
    private readonly name: string,
  ) {}

  /** Whether somebody else has started on the property since. */
  get isLost(): boolean {
    return !!this.current && !this.isHeld;
  }

  private get isHeld(): boolean {
    return this.target.holders.get(this.name) === this;
  }

  add(stretch: Stretch): void {
    const later = this.stretches.findIndex(({ tween }) => tween.start > stretch.tween.start);
    // What comes before all others starts from what was there before them.
    if (later === 0) this.leave();
    this.stretches.splice(later < 0 ? this.stretches.length : later, 0, stretch);
  }

  /**
   * Goes to a time, and tells whether there is something to write then. It only reads: the browser
   * would lay out the page anew for each element if reading and writing took turns.
   */
  seek(time: number): boolean {
    const next = this.stretches.findLast(({ tween }) => tween.start <= time);
    const isAtRest = !next || time >= next.tween.end;
    if (next === this.current && isAtRest && this.isAtRest) return false;
    if (next !== this.current || this.isAtRest) this.take(next);
    this.current = next;
    this.isAtRest = isAtRest;
    this.time = time;
    return this.isHeld;
  }

  write(): void {
    if (this.current) {
      const value = this.valueAt(this.stretches.indexOf(this.current), this.time);
      if (value === this.written) return;
      this.written = value;
      this.target.write(this.name, value);
    } else {
      this.leave();
    }
  }

  /** Goes back to how it was before the first tween, unless somebody else has the property. */
  leave(): void {
    if (this.isHeld) this.restore?.();
    this.restore = undefined;
    this.written = undefined;
    this.current = undefined;
    this.isAtRest = true;
    for (const stretch of this.stretches) stretch.found = undefined;
  }

  /** A tween starts here, or the timeline comes back to it. */
  private take(next: Stretch | undefined): void {
    const first = this.current ? this.stretches.indexOf(this.current) + 1 : 0;
    const started = this.stretches[first];
    if (next && started && this.stretches.indexOf(next) >= first) {
      const isOwn = !!this.restore && this.isHeld;
      started.found = isOwn || started.from !== undefined ? undefined : this.target.read(this.name);
      this.restore ??= this.target.save(this.name);
    }
    this.target.holders.set(this.name, this);
    this.written = undefined;
  }

  private valueAt(index: number, time: number): unknown {
    const stretch = this.stretches[index];
    if (!stretch) return undefined;
    const { tween, to, found } = stretch;
    const from = stretch.from ?? found ?? this.valueAt(index - 1, tween.start);
    return this.target.mix(this.name, from, to, tween.progressAt(time));
  }
}
