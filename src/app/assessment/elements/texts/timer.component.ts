/*
 * Shows the time left as minutes and seconds, which it takes from notifications on the event bus
 * without counting itself, and stays blank until the first one arrives.
 */
import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { type LayerRecord, reportReady } from '@app/player/page-data';

/** The time that is left, where it is limited. */
@Component({
  selector: 'vl-assessment-timer',
  template: '{{ timeLeft() }}',
  host: { class: 'vl-assessment-centred-line', role: 'timer' },
})
export class AssessmentTimerComponent implements OnInit {
  private readonly eventBus = inject(EventsService);

  readonly layer = input<LayerRecord>();
  protected readonly timeLeft = signal('');

  constructor() {
    listenToEvents({
      AssessmentTimeLeftNotification: (seconds) => this.timeLeft.set(minutesAndSeconds(seconds)),
    });
  }

  ngOnInit(): void {
    // The layer input isn't bound yet in the constructor. Nothing has to be loaded here, so
    // readiness is reported at once.
    reportReady(this.eventBus, this.layer());
  }
}

function minutesAndSeconds(time: number): string {
  // Rounded down before it is split, so both parts come from the same whole number: 59.5 gives
  // 00:59.
  const seconds = Math.floor(Math.max(time, 0));
  return [Math.floor(seconds / 60), seconds % 60]
    .map((part) => String(part).padStart(2, '0'))
    .join(':');
}
