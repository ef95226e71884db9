import type { EventHandler } from '@app/core/events/events.service';
import type { EventName } from '@app/core/events/event-names';

/** What the elements get from the page that shows them, which may be one outside of this app. */
export type UrlFunction = (path: string) => string;
export type OnEventsFunction = <N extends EventName>(
  name: N,
  handler: EventHandler<N>,
) => () => unknown;
export type BroadcastEventsFunction = (name: EventName, ...payload: unknown[]) => unknown;
