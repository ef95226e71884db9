import { computed, inject, type ResourceRef, type Signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { defer, materialize, type ObservableInput, scan, tap } from 'rxjs';
import { listenToEvents } from '../events/events.service';
import { Log } from '../events/log';
import { UnreadableAnswer } from '../server/answers';

export interface Reloadable<T> {
  /** The last answer that came, or nothing so far. It stays when a later request fails. */
  readonly value: Signal<T | undefined>;
  /** True until the fresh answer has come, also while that of the last visit is there. */
  readonly isLoading: Signal<boolean>;
  /** Why the latest request failed. Nothing while the next one runs. */
  readonly error: Signal<unknown>;
  /** Asks again, also while an answer is on its way: that one may be out of date. */
  reload(): void;
  /** Takes the place of the answer, and of one that is on its way. */
  set(value: T): void;
}

interface Answer<T> {
  value?: T;
  error?: unknown;
  isLoading?: boolean;
}

/** A screen that got null has nothing to show, and would wait for ever. */
const failureOf = (answer?: Answer<unknown>): unknown =>
  answer?.error ?? (answer?.value === null ? new UnreadableAnswer(null) : undefined);

/**
 * What a screen or widget without a slice shows of the server. With a cached request, the answer of
 * the last visit comes first, and then the fresh one:
 *
 *     protected readonly news = reloadable(() => this.service.getNews());
 *     protected readonly tasks = reloadable((id) => this.service.getTasks(id), this.courseId);
 *
 *     @if (news.value(); as news) {
 *       …
 *     } @else if (news.error()) {
 *       <vl-failed-list [answer]="news" />
 *     } @else {
 *       <vl-spinner />
 *     }
 *
 * What has failed is asked for again by itself when the user is back after the end of a session.
 *
 * When `params` gives another value, the old answer goes, and the request is made for the new one. It
 * isn't made while `params` gives undefined.
 */
export function reloadable<T, P = null>(
  request: (params: P) => ObservableInput<T>,
  params: () => P | undefined = () => null as P,
): Reloadable<T> {
  const log = inject(Log);
  const answer: ResourceRef<Answer<T> | undefined> = rxResource({
    params,
    // A resource drops its value when the stream fails. This one never does.
    stream: ({ params: current }) =>
      defer(() => request(current as P)).pipe(
        // The screen says only that it failed.
        tap({ error: (error: unknown) => log.warn('error', error) }),
        materialize(),
        scan(
          (last: Answer<T>, { kind, value, error }): Answer<T> =>
            kind === 'N' ? { value, isLoading: true } : { value: last.value, error },
          { value: answer.value()?.value },
        ),
      ),
  });
  const isLoading = computed(() => answer.isLoading() || answer.value()?.isLoading === true);
  const error = computed(() => (isLoading() ? undefined : failureOf(answer.value())));
  const reload = () => {
    // A resource that is loading for the first time would refuse.
    answer.set({ value: answer.value()?.value });
    answer.reload();
  };
  listenToEvents({ sessionIsBack: () => error() !== undefined && reload() });
  return {
    value: computed(() => answer.value()?.value),
    isLoading,
    error,
    reload,
    set: (value) => answer.set({ value }),
  };
}
