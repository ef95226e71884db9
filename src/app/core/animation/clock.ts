import type { TweenTimeline } from './timeline';

/** Moves the timelines of one owner from frame to frame, for as long as one of them is running. */
export class Clock {
  isStopped = false;
  private readonly timelines = new Set<TweenTimeline>();
  private frame?: number;

  add(timeline: TweenTimeline): void {
    this.timelines.add(timeline);
  }

  remove(timeline: TweenTimeline): void {
    this.timelines.delete(timeline);
  }

  all(): TweenTimeline[] {
    return [...this.timelines];
  }

  wake(): void {
    if (this.frame !== undefined || !this.all().some(({ active }) => active)) return;
    this.frame = requestAnimationFrame((time) => this.advance(time / 1000));
  }

  stop(): void {
    this.isStopped = true;
    for (const timeline of this.timelines) timeline.rest();
  }

  start(): void {
    this.isStopped = false;
    this.wake();
  }

  private advance(frame: number): void {
    this.frame = undefined;
    try {
      for (const timeline of this.all()) if (timeline.active) timeline.advance(frame);
    } finally {
      // A listener that fails must not stop what else moves.
      this.wake();
    }
  }
}
