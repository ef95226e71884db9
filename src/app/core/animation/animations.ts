import { Service, type OnDestroy } from '@angular/core';
import { Clock } from './clock';
import { LoneTween, TweenTimeline, type Timeline, type TimelineOptions } from './timeline';
import type { Look, Tween } from './tween';
import { tweenTargetOf } from './tween-target';

/**
 * Everything that one player, widget or game moves. Its outermost component provides it, and all of
 * it ends with that component. Whoever starts last on a property of an element has it.
 */
@Service({ autoProvided: false })
export class Animations implements OnDestroy {
  private readonly clock = new Clock();

  /** A new timeline, paused at its beginning. */
  timeline(on?: TimelineOptions): Timeline {
    return new TweenTimeline(this.clock, on);
  }

  /** Runs a tween at once, off any timeline. It ends untold when others take all that it changes. */
  run(tween: Tween): { kill(): void } {
    const running = new LoneTween(this.clock, tween);
    return { kill: () => running.stop() };
  }

  set(target: Tween['target'], look: Look): void {
    const tweenTarget = tweenTargetOf(target);
    for (const [name, value] of tweenTarget.partsOf(look)) {
      tweenTarget.holders.set(name, this);
      tweenTarget.write(name, value);
    }
  }

  /** Stops the tweens of a target where they are, on timelines and off them. */
  killTweensOf(target: Tween['target']): void {
    for (const timeline of this.clock.all()) timeline.forget(target);
  }

  /** Holds everything of this owner, and nothing else. */
  pause(): void {
    this.clock.stop();
  }

  resume(): void {
    this.clock.start();
  }

  /** Stops everything of this owner where it is. It can move new things afterwards. */
  kill(): void {
    for (const timeline of this.clock.all()) timeline.stop();
    this.clock.start();
  }

  ngOnDestroy(): void {
    this.kill();
  }
}
