import { inject, Service } from '@angular/core';
import { Animations } from '@app/core/animation/animations';
import type { Ease } from '@app/core/animation/ease';
import type { Tween } from '@app/core/animation/tween';
import type { GameMove } from '@app/core/events/game-events';
import { GamificationPerformanceService } from './gamification-performance.service';

interface Manner {
  /** How large the element is while it can't be seen. */
  scale?: number;
  ease?: Ease;
  onComplete?(): void;
}

/** How the screens of the quiz game move, as well as the device can. Each screen provides its own. */
@Service({ autoProvided: false })
export class StageMoves {
  private readonly animations = inject(Animations);
  private readonly performance = inject(GamificationPerformanceService);
  /** Where each element is going. */
  private readonly ways = new WeakMap<Tween['target'], { kill(): void }>();

  run(tween: Tween): { kill(): void } {
    const { from, to } = tween;
    return this.animations.run({
      ...tween,
      from: from && this.performance.filterProperties(from),
      to: this.performance.filterProperties(to),
    });
  }

  /** Takes the place of where the element was going before, also if it had yet to start. */
  lead(tween: Tween): void {
    this.ways.get(tween.target)?.kill();
    this.ways.set(tween.target, this.run(tween));
  }

  /** Until it comes, it can't be seen, however it went the last time. */
  appear(
    target: HTMLElement,
    { duration, delay }: GameMove,
    { scale = 0.8, ease = 'back-out', onComplete }: Manner = {},
  ): void {
    const [from, to] = [
      { scale, opacity: 0 },
      { scale: 1, opacity: 1 },
    ];
    this.animations.set(target, { opacity: 0 });
    this.lead({ target, from, to, duration, delay, ease, onComplete });
  }

  vanish(
    target: HTMLElement,
    { duration, delay }: GameMove,
    { scale = 0.7, ease = 'strong-in', onComplete }: Manner = {},
  ): void {
    this.lead({ target, to: { scale, opacity: 0 }, duration, delay, ease, onComplete });
  }

  /** Gives a little under a press, or calls for one. */
  pulse(target: HTMLElement, { duration, delay }: GameMove, scale: number): void {
    const there = { from: { scale: 1 }, to: { scale }, duration: duration / 2 };
    this.run({ target, ...there, delay, repeat: 1, thereAndBack: true });
  }

  /** Stars fly out of the middle of an element, which has to be positioned. */
  burst(around: HTMLElement, reach: { x: number; y: number }, delay = 0, size = 12): void {
    for (let count = 0; count < 10; count++) {
      const star = new Image(size, size);
      star.src = 'gfx/star-outline.svg';
      star.alt = '';
      star.style.cssText = 'position: absolute; inset: 0; margin: auto; opacity: 0';
      star.style.pointerEvents = 'none';
      around.append(star);
      this.run({
        target: star,
        from: { opacity: 1 },
        to: {
          x: anyUpTo(reach.x),
          y: anyUpTo(reach.y),
          rotation: anyUpTo(45),
          opacity: 0,
        },
        duration: 2,
        delay,
        ease: 'strong-out',
        onComplete: () => star.remove(),
      });
    }
  }
}

/** To either side. */
export const anyUpTo = (most: number): number => Math.round((Math.random() * 2 - 1) * most);
