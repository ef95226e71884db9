import { Component, effect, input, signal, untracked } from '@angular/core';

/**
 * The clock on the office's wall shows the time of the device. Each hand is a picture of its own: when
 * one part of a picture turns, the browser lays out the page at each step.
 */
@Component({
  selector: 'vl-office-clock',
  template: `
    <svg viewBox="0 0 161 161">
      <circle cx="80.5" cy="80.5" r="76" fill="#fffaf2" stroke="#2f6f73" stroke-width="9" />
      <circle cx="80.5" cy="80.5" r="64" class="marks" />
    </svg>
    <svg class="hand" viewBox="0 0 161 161" [style.rotate.deg]="hands().hours">
      <path d="M80.5 80.5v-34" stroke-width="8" />
    </svg>
    <svg class="hand" viewBox="0 0 161 161" [style.rotate.deg]="hands().minutes">
      <path d="M80.5 80.5v-54" stroke-width="5" />
    </svg>
    <svg class="hand seconds" viewBox="0 0 161 161" [style.rotate.deg]="hands().seconds">
      <path d="M80.5 92v-70" stroke-width="2" />
      <circle cx="80.5" cy="80.5" r="5.5" />
    </svg>
  `,
  styles: `
    :host {
      position: absolute;
      top: 67px;
      left: 132px;
      width: 161px;
      height: 161px;
      filter: drop-shadow(0 6px 5px rgb(0 0 0 / 18%));
    }

    .marks {
      fill: none;
      stroke: #8a5a3c;
      stroke-width: 8;
      /* Twelve on a circle */
      stroke-dasharray: 3 30.51;
      stroke-dashoffset: 1.5;
    }

    svg {
      position: absolute;
      inset: 0;
    }

    .hand {
      stroke: #2b2b33;
      stroke-linecap: round;
      transition: rotate 1s cubic-bezier(0.83, 0, 0.17, 1);
    }

    .seconds {
      fill: #a32020;
      stroke: #a32020;
      transition: rotate 0.5s cubic-bezier(0.34, 1.56, 0.64, 1);
    }

    .seconds circle {
      stroke: none;
    }

    @media (prefers-reduced-motion: reduce) {
      .hand {
        transition: none;
      }
    }
  `,
  host: { 'aria-hidden': 'true' },
})
export class OfficeClockComponent {
  readonly isRunning = input.required<boolean>();

  /** Where each hand stands, in degrees. They only grow, or a hand would turn back when it passes twelve. */
  protected readonly hands = signal({ hours: 0, minutes: 0, seconds: 0 });

  constructor() {
    effect((onCleanup) => {
      if (!this.isRunning()) return;
      untracked(() => this.showTime());
      const ticking = setInterval(() => this.showTime(), 1000);
      onCleanup(() => clearInterval(ticking));
    });
  }

  private showTime(): void {
    const now = new Date();
    const minutes = now.getMinutes();
    this.hands.update((last) => ({
      hours: onwards(last.hours, 30 * ((now.getHours() % 12) + minutes / 60)),
      minutes: onwards(last.minutes, 6 * minutes),
      seconds: onwards(last.seconds, 6 * now.getSeconds()),
    }));
  }
}

/** The same place on the clock, less than a turn further than the last one. */
const onwards = (last: number, angle: number): number =>
  last + ((((angle - last) % 360) + 360) % 360);
