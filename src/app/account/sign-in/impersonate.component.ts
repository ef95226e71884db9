import { Component, DOCUMENT, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { EventsService, listenToEvents } from '@app/core/events/events.service';

/**
 * Stands under the address at which a manager starts to act as somebody else, until the front page
 * takes its place, and tells the navigation bar whom it shows.
 */
@Component({ selector: 'vl-impersonate', template: '' })
export class Impersonate {
  readonly userid = input.required<string>();

  constructor() {
    // Only the app's start changes the user. Whoever comes here later would look at an empty page.
    const isStart = !inject(Router).currentNavigation()?.previousNavigation;
    if (!isStart) inject(DOCUMENT).location.reload();
    const events = inject(EventsService);
    listenToEvents({
      NavigationComponentHasBeenInitialized: () =>
        events.broadcast('impersonateEvent', this.userid()),
    });
  }
}
