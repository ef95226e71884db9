import { DestroyRef, inject, Service } from '@angular/core';
import type { AppEvents, EventName } from './event-names';
import { Log } from './log';

export type EventHandler<N extends EventName> = (...payload: AppEvents[N]) => unknown;
export type EventHandlers = { [N in EventName]?: EventHandler<N> };

interface Registration {
  handler: (...payload: never[]) => unknown;
  active: boolean;
}

/**
 * Carries notifications between parts of the app that don't know each other. Delivery is
 * synchronous: when `broadcast` returns, every handler has run.
 */
@Service()
export class EventsService {
  private readonly log = inject(Log);
  private readonly channels = new Map<EventName, Registration[]>();

  /** Registers a handler; the returned function releases it. */
  on<N extends EventName>(name: N, handler: EventHandler<N>): () => boolean {
    const registration = { handler, active: true };
    this.channels.set(name, [...(this.channels.get(name) ?? []), registration]);
    return () => this.off(name, handler);
  }

  /** Removes one registration of the handler, or the whole channel when no handler is given. */
  off<N extends EventName>(name: N, handler?: EventHandler<N>): boolean {
    const registrations = this.channels.get(name) ?? [];
    const removed = handler
      ? registrations.filter((one) => one.handler === handler).slice(0, 1)
      : registrations;
    const rest = registrations.filter((one) => !removed.includes(one));
    // A running broadcast must not call what was removed meanwhile.
    for (const registration of removed) registration.active = false;
    if (rest.length > 0) this.channels.set(name, rest);
    else this.channels.delete(name);
    return removed.length > 0;
  }

  /** Calls the handlers in the order of their registration; null when nobody listens. */
  broadcast<N extends EventName>(name: N, ...payload: AppEvents[N]): unknown[] | null {
    const registrations = this.channels.get(name);
    if (!registrations) return null;
    const results: unknown[] = [];
    for (const registration of registrations) {
      if (registration.active) results.push((registration.handler as EventHandler<N>)(...payload));
    }
    return results;
  }

  /** @public */
  debug(): void {
    this.log.table(
      [...this.channels].map(([name, registrations]) => ({ name, handlers: registrations.length })),
    );
  }
}

/**
 * Lets a component, or a service that it provides, hear notifications for as long as it lives. Call
 * it where `inject` works.
 */
export function listenToEvents(handlers: EventHandlers): void {
  const events = inject(EventsService);
  const releases = (Object.keys(handlers) as EventName[]).map((name) =>
    events.on(name, handlers[name] as EventHandler<EventName>),
  );
  inject(DestroyRef).onDestroy(() => releases.forEach((release) => release()));
}
