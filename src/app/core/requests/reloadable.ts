import {
  computed,
  DestroyRef,
  inject,
  linkedSignal,
  type ResourceRef,
  type Signal,
  untracked,
} from '@angular/core';
import { rxResource, takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  concat,
  concatMap,
  defer,
  first,
  firstValueFrom,
  materialize,
  mergeMap,
  type Observable,
  type ObservableInput,
  type ObservableNotification,
  of,
  scan,
  Subject,
  tap,
} from 'rxjs';
import { Log } from '../events/log';
import { UnreadableAnswer } from '../server/answers';
import { injectAnotherTry } from './another-try';
import { isAnswerLost } from './refusal';

export interface Reloadable<T> {
  /** The last answer that came, or nothing so far. It stays when a later request fails. */
  readonly value: Signal<T | undefined>;
  /** True until the fresh answer has come, also while that of the last visit is there. */
  readonly isLoading: Signal<boolean>;
  /** Why the latest request failed. It's made again by itself when that may help. */
  readonly error: Signal<unknown>;
  /** The value was to be loaded anew, and that has failed: it may not show what has changed. */
  readonly isOutdated: Signal<boolean>;
  /**
   * Asks again, also while an answer is on its way: that one may be out of date. Resolves when the
   * server has answered, be it by a refusal.
   */
  reload(): Promise<void>;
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
 * When `params` gives another value, the old answer goes, and the request is made for the new one. It
 * isn't made while `params` gives undefined.
 */
export function reloadable<T, P = null>(
  request: (params: P) => ObservableInput<T>,
  params: () => P | undefined = () => null as P,
): Reloadable<T> {
  const log = inject(Log);
  const anotherTry = injectAnotherTry();
  const destroyRef = inject(DestroyRef);
  const answered = new Subject<void>();
  /** Where a request fails, the next one follows when it may help. */
  const ask = (current: P): Observable<ObservableNotification<T>> =>
    defer(() => request(current)).pipe(
      // The screen says only that it failed.
      tap({ error: (error: unknown) => log.warn('error', error) }),
      materialize(),
      concatMap((one) =>
        one.kind === 'E'
          ? concat(
              of(one),
              anotherTry(one.error).pipe(
                first(),
                mergeMap(() => ask(current)),
              ),
            )
          : of(one),
      ),
    );
  const answer: ResourceRef<Answer<T> | undefined> = rxResource({
    params,
    // A resource drops its value when the stream fails. This one never does.
    stream: ({ params: current }) =>
      ask(current as P).pipe(
        scan(
          (last: Answer<T>, one): Answer<T> =>
            // What a later try finds in the browser's store doesn't mend the failure.
            one.kind === 'N'
              ? { value: one.value, isLoading: true, error: last.error }
              : { value: last.value, error: one.kind === 'E' ? one.error : undefined },
          { value: answer.value()?.value },
        ),
        tap(({ isLoading, error }) => {
          if (!isLoading && !isAnswerLost(error)) answered.next();
        }),
      ),
  });
  const isLoading = computed(() => answer.isLoading() || answer.value()?.isLoading === true);
  const value = computed(() => answer.value()?.value);
  const error = computed(() => (isLoading() ? answer.value()?.error : failureOf(answer.value())));
  const isReloaded = linkedSignal({ source: params, computation: () => false });
  return {
    value,
    isLoading,
    error,
    isOutdated: computed(() => isReloaded() && value() != null && error() !== undefined),
    reload: () => {
      // There is nothing to ask for, and no answer would come.
      if (untracked(params) === undefined) return Promise.resolve();
      isReloaded.set(true);
      // A resource that is loading for the first time would refuse.
      answer.set({ value: answer.value()?.value });
      answer.reload();
      const end = answered.pipe(takeUntilDestroyed(destroyRef));
      return firstValueFrom(end, { defaultValue: undefined });
    },
    set: (value) => {
      answer.set({ value });
      answered.next();
    },
  };
}
