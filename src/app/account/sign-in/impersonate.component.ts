import { Component, inject, input } from '@angular/core';
import { EventsService, listenToEvents } from '@app/core/events/events.service';

/**
 * Stands under the address at which a manager starts to act as somebody else, until the front page
 * takes its place, and tells the navigation bar whom it shows.
 */
@Component({ selector: 'vl-impersonate', template: '' })
export class Impersonate {
  readonly userid = input.required<string>();

  constructor() {
    const events = inject(EventsService);
    listenToEvents({
      NavigationComponentHasBeenInitialized: () =>
        events.broadcast('impersonateEvent', this.userid()),
    });
  }
}
