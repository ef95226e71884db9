/*
 * Pins down the contract of the event bus: order and results of a broadcast, release of handlers,
 * changes during a running broadcast, and the end of a listener's life.
 */
import { createEnvironmentInjector, EnvironmentInjector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { EventsService, listenToEvents } from './events.service';

describe('EventsService', () => {
  const name = 'RouteDidReloadNotification';

  it('calls the handlers in their order and returns what they return', () => {
    const events = TestBed.inject(EventsService);
    expect(events.broadcast(name)).toBeNull();
    const first = vi.fn(() => 1);
    events.on('searchInputChangedInNavBarNotification', first);
    events.on('searchInputChangedInNavBarNotification', () => 2);
    // The same function may be registered twice and then runs twice, hence [1, 2, 1].
    events.on('searchInputChangedInNavBarNotification', first);
    const input = { value: 'text' };
    expect(events.broadcast('searchInputChangedInNavBarNotification', input)).toEqual([1, 2, 1]);
    expect(first).toHaveBeenCalledWith(input);
  });

  it('releases one registration at a time, or all', () => {
    const events = TestBed.inject(EventsService);
    const handler = () => 'called';
    const release = events.on(name, handler);
    events.on(name, handler);
    expect(release()).toBe(true);
    expect(events.broadcast(name)).toEqual(['called']);
    // A release looks for the handler, not for its own registration. The second call therefore
    // takes the registration that the other `on` made, and only the third finds nothing.
    expect(release()).toBe(true);
    expect(release()).toBe(false);
    expect(events.broadcast(name)).toBeNull();

    events.on(name, handler);
    events.on(name, () => 'too');
    expect(events.off(name)).toBe(true);
    expect(events.off(name)).toBe(false);
    expect(events.broadcast(name)).toBeNull();
  });

  it('misses nobody when handlers come and go during a broadcast', () => {
    const events = TestBed.inject(EventsService);
    // `on` puts a new array in the channel while the broadcast still walks the old one, so "new"
    // waits for the next round. The third handler is still in the old array, but its cleared
    // `active` flag makes the broadcast skip it.
    const releaseFirst = events.on(name, () => {
      releaseFirst();
      releaseThird();
      events.on(name, () => 'new');
      return 'first';
    });
    events.on(name, () => 'second');
    const releaseThird = events.on(name, () => 'third');
    events.on(name, () => 'fourth');
    expect(events.broadcast(name)).toEqual(['first', 'second', 'fourth']);
    expect(events.broadcast(name)).toEqual(['second', 'fourth', 'new']);
  });

  it('forgets the handlers of whoever has gone', () => {
    const events = TestBed.inject(EventsService);
    // The child injector has a `DestroyRef` of its own. Destroying it releases the handler while
    // the bus lives on, and the emptied channel gives null again.
    const listener = createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));
    listener.runInContext(() => listenToEvents({ [name]: () => 'called' }));
    expect(events.broadcast(name)).toEqual(['called']);
    listener.destroy();
    expect(events.broadcast(name)).toBeNull();
  });
});
