import type { Clock } from './clock';
import { Track } from './track';
import { PlacedTween, type Call, type Tween } from './tween';
import { tweenTargetOf, type TweenTarget } from './tween-target';

/**
 * Tweens in their order in time, which can be searched. Setting `time` or `progress` forwards tells
 * of every start and end on the way, as if it had been played, also while paused. Going back tells of
 * none.
 */
export interface Timeline {
  /** In seconds. Setting it leaves it playing or paused, as it was. */
  time: number;
  /** From 0 to 1. */
  progress: number;
  readonly totalDuration: number;
  readonly paused: boolean;
  /** Whether it's running and not at its end. */
  readonly active: boolean;
  /** Also while it runs. Each tween starts at the position plus its own delay; left out: at the end. */
  add(tweens: Tween[], position?: number): void;
  play(from?: number): void;
  pause(): void;
  restart(): void;
  /** Every tween reads its start values anew. */
  invalidate(): void;
  /** Goes back to the look before the first tween, and forgets everything. */
  kill(): void;
}

export interface TimelineOptions {
  /** How long it waits, in seconds, before it first leaves its beginning. */
  delay?: number;
  /** Called for each frame while it runs, and whenever its time is set. */
  update?(): void;
  complete?(): void;
}

export class TweenTimeline implements Timeline {
  totalDuration = 0;
  paused = true;
  private readonly tweens: PlacedTween[] = [];
  private readonly tracksOf = new Map<TweenTarget, Map<string, Track>>();
  /** All of them, in a row. */
  protected tracks: Track[] = [];
  private position = 0;
  private isBackwards = false;
  private isAtEnd = false;
  private isForgotten = false;
  private wait: number;
  /** When the last frame came. Nothing while it stands still. */
  private lastFrame?: number;

  constructor(
    private readonly clock: Clock,
    private readonly on: TimelineOptions = {},
  ) {
    clock.add(this);
    this.wait = on.delay ?? 0;
  }

  get time(): number {
    return this.position;
  }

  set time(time: number) {
    if (time > 0) this.wait = 0;
    this.moveTo(time);
    this.clock.wake();
  }

  get progress(): number {
    return this.totalDuration > 0 ? this.position / this.totalDuration : Number(this.isAtEnd);
  }

  set progress(progress: number) {
    this.time = progress * this.totalDuration;
  }

  get active(): boolean {
    return !this.paused && !this.isAtEnd && !this.clock.isStopped;
  }

  add(tweens: Tween[], position = this.totalDuration): void {
    for (const tween of tweens) this.place(new PlacedTween(tween, position));
    this.isAtEnd &&= this.position >= this.totalDuration;
    // While it runs, the next frame shows them.
    if (!this.active && this.position > 0) this.moveTo(this.position);
    this.clock.wake();
  }

  play(from = this.position): void {
    this.paused = false;
    if (from !== this.position) this.time = from;
    this.clock.wake();
  }

  pause(): void {
    this.paused = true;
    this.rest();
  }

  restart(): void {
    this.leave();
    for (const tween of this.tweens) tween.rewind();
    this.position = 0;
    this.isBackwards = false;
    this.isAtEnd = false;
    this.rest();
    this.draw();
    this.play();
  }

  invalidate(): void {
    this.leave();
    if (this.position > 0) this.draw();
  }

  kill(): void {
    this.leave();
    this.stop();
  }

  /** Forgets everything, and leaves the look as it is. */
  stop(): void {
    this.isForgotten = true;
    this.pause();
    this.tweens.length = 0;
    this.tracksOf.clear();
    this.tracks = [];
    this.clock.remove(this);
  }

  /** Forgets the tweens of one target, and leaves its look as it is. */
  forget(target: Tween['target']): void {
    const lost = tweenTargetOf(target);
    this.tracksOf.delete(lost);
    this.tracks = this.tracks.filter((track) => track.target !== lost);
    const others = this.tweens.filter(({ tween }) => tween.target !== target);
    this.tweens.splice(0, Infinity, ...others);
  }

  /** Goes on to a frame, whose time is in seconds. */
  advance(frame: number): void {
    // The first frame shows where it stands. A slow start of the screen then skips nothing, while a
    // browser that rested in between goes on with the sound that played meanwhile.
    const passed = frame - (this.lastFrame ?? frame) - this.wait;
    this.lastFrame = frame;
    this.wait = Math.max(-passed, 0);
    if (this.wait === 0) this.moveTo(this.position + passed);
  }

  /** Time that passes from now on doesn't count, until the next frame. */
  rest(): void {
    this.lastFrame = undefined;
  }

  /** Shows the picture of the time where it stands. */
  draw(): void {
    const moving = this.tracks.filter((track) => track.seek(this.position));
    for (const track of moving) track.write();
  }

  private moveTo(time: number): void {
    const position = Math.min(Math.max(time, 0), this.totalDuration);
    if (position !== this.position) this.isBackwards = position < this.position;
    this.position = position;
    const wasAtEnd = this.isAtEnd;
    // A timeline without tweens ends when it's played, not when it's set to its beginning.
    this.isAtEnd = position >= this.totalDuration && (wasAtEnd || position > 0 || !this.paused);
    if (this.isAtEnd) this.rest();
    this.draw();
    this.report(this.isAtEnd && !wasAtEnd);
  }

  private report(isComplete: boolean): void {
    const calls: Call[] = [];
    for (const tween of this.tweens) tween.pass(this.position, this.isBackwards, calls);
    calls.sort((one, other) => one.at - other.at);
    calls.push({ at: this.position, tell: this.on.update });
    if (isComplete) calls.push({ at: this.position, tell: this.on.complete });
    for (const { tell } of calls) {
      // Any of them may have killed the timeline.
      if (!this.isForgotten) tell?.();
    }
  }

  private place(placed: PlacedTween): void {
    this.tweens.push(placed);
    this.totalDuration = Math.max(this.totalDuration, placed.end);
    const { target, from: startLook = {}, to } = placed.tween;
    const tweenTarget = tweenTargetOf(target);
    const tracks = this.tracksOf.get(tweenTarget) ?? new Map<string, Track>();
    this.tracksOf.set(tweenTarget, tracks);
    const starts = tweenTarget.partsOf(startLook);
    // What has only a start value keeps it.
    for (const [name, end] of new Map([...starts, ...tweenTarget.partsOf(to)])) {
      let track = tracks.get(name);
      if (!track) {
        track = new Track(tweenTarget, name);
        tracks.set(name, track);
        this.tracks.push(track);
      }
      const from = tweenTarget.takesAtOnce(name, end) ? end : starts.get(name);
      track.add({ tween: placed, from, to: end });
    }
  }

  private leave(): void {
    for (const track of this.tracks) track.leave();
  }
}

/** A tween off any timeline. It ends untold when others have taken all that it was changing. */
export class LoneTween extends TweenTimeline {
  constructor(
    clock: Clock,
    private readonly tween: Tween,
  ) {
    super(clock, { complete: () => this.stop() });
    this.add([tween]);
    this.draw();
    this.play();
  }

  override forget(target: Tween['target']): void {
    if (this.tween.target === target) this.stop();
  }

  override advance(frame: number): void {
    if (this.tracks.length > 0 && this.tracks.every((track) => track.isLost)) this.stop();
    else super.advance(frame);
  }
}
