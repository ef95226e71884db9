import { inject, type Signal } from '@angular/core';
import type { StoreFrontItem } from '@app/activities/data';
import { Log } from '@app/core/events/log';
import { reloadable } from '@app/core/requests/reloadable';
import { catchError, EMPTY, map, merge, type Observable, scan } from 'rxjs';
import { StorefrontStandardService } from './storefront-standard.service';

/** Gives what a tile counts, once it's known. */
export type CountOf = (item: StoreFrontItem) => number | undefined;

/** Tiles that count the same share one count, and one request. */
const keyOf = ({ type, channelid }: StoreFrontItem): string => `${type} ${channelid ?? ''}`;

/** Asks for what the tiles count. A tile whose count can't be had does without. */
export function injectCounts(items: Signal<StoreFrontItem[] | undefined>): CountOf {
  const service = inject(StorefrontStandardService);
  const log = inject(Log);

  const requestFor = ({ type, channelid }: StoreFrontItem): Observable<number> | undefined => {
    switch (type) {
      case 'TYPE_NEWS':
        return service.getNumberOfUnreadNews();
      case 'TYPE_DASHBOARD_TASKS':
        return service.getNumberOfDashboardTasks();
      case 'TYPE_MESSAGE':
        return service.getNumberOfUnreadMessages();
      case 'TYPE_UNFINISHED_COURSES':
        return service.getNumberOfUnfinishedCourses();
      case 'TYPE_COMMUNITY':
        return channelid === undefined
          ? undefined
          : service.getNumberOfUnreadThreadsInChannel(channelid);
      default:
        return undefined;
    }
  };

  const counts = reloadable((all: StoreFrontItem[]) => {
    const counting = new Map(all.map((item) => [keyOf(item), requestFor(item)]));
    const answers = [...counting].map(([key, request]) =>
      (request ?? EMPTY).pipe(
        map((count) => [key, count] as const),
        catchError((error: unknown) => {
          log.error('A tile of the store front has no count', error);
          return EMPTY;
        }),
      ),
    );
    return merge(...answers).pipe(
      scan((known, [key, count]) => new Map(known).set(key, count), new Map<string, number>()),
    );
  }, items);

  return (item) => counts.value()?.get(keyOf(item));
}
