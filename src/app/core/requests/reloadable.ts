import {
  computed,
  DestroyRef,
  effect,
  inject,
  linkedSignal,
  type Signal,
  signal,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ofType } from '@ngrx/effects';
import { ScannedActionsSubject } from '@ngrx/store';
import { defer, type ObservableInput, type Subscription } from 'rxjs';
import { Log } from '../events/log';
import { refreshContents } from '../navigation/pull-to-refresh.actions';
import { UnreadableAnswer } from '../server/answers';
import { ServerWatch } from '../server/server-watch.service';

export interface Reloadable<T> {
  /** The last answer that came, or nothing so far. It stays when a later request fails. */
  readonly value: Signal<T | undefined>;
  /** True until the fresh answer has come, also while that of the last visit is there. */
  readonly isLoading: Signal<boolean>;
  /** Why the latest request failed. It's made again by itself when that may help. */
  readonly error: Signal<unknown>;
  /** The value was to be loaded anew, and that has failed: it may not show what has changed. */
  readonly isOutdated: Signal<boolean>;
  /** Asks again, also while an answer is on its way: that one may be out of date. */
  reload(): void;
  /** Takes the place of the answer, and of one that is on its way. */
  set(value: T): void;
}

interface Answer<T> {
  value?: T;
  error?: unknown;
  isLoading: boolean;
  /** It isn't the first one. */
  isReloaded?: boolean;
}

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
 * isn't made while `params` gives undefined. When the user pulls the page down, it's made again.
 */
export function reloadable<T, P = null>(
  request: (params: P) => ObservableInput<T>,
  params: () => P | undefined = () => null as P,
): Reloadable<T> {
  const log = inject(Log);
  const watch = inject(ServerWatch);
  const answer = linkedSignal<P | undefined, Answer<T>>({
    source: params,
    computation: (current) => ({ isLoading: current !== undefined }),
  });
  const change = (changes: Partial<Answer<T>>) =>
    answer.update((before) => ({ ...before, ...changes }));
  const fail = (error: unknown) => {
    // The screen says only that it failed.
    log.warn('error', error);
    change({ error, isLoading: false });
  };
  const reloads = signal(0);
  let request$: Subscription | undefined;

  effect(() => {
    const current = params();
    reloads();
    request$?.unsubscribe();
    // Somebody may have set the value meanwhile.
    if (current === undefined || !untracked(answer).isLoading) return;
    request$ = untracked(() =>
      defer(() => request(current))
        .pipe(watch.keepAsking(fail))
        .subscribe({
          next: (value) => change({ value }),
          error: fail,
          complete: () => change({ isLoading: false, error: undefined }),
        }),
    );
  });
  inject(DestroyRef).onDestroy(() => request$?.unsubscribe());

  const error = computed(() => {
    const { value, isLoading, error } = answer();
    // A screen that got null has nothing to show, and would wait for ever.
    return error ?? (value === null && !isLoading ? new UnreadableAnswer(null) : undefined);
  });
  const reload = () => {
    if (untracked(params) === undefined) return;
    change({ isLoading: true, error: undefined, isReloaded: true });
    reloads.update((count) => count + 1);
  };
  inject(ScannedActionsSubject, { optional: true })
    ?.pipe(ofType(refreshContents), takeUntilDestroyed())
    .subscribe(reload);
  return {
    value: computed(() => answer().value),
    isLoading: computed(() => answer().isLoading),
    error,
    isOutdated: computed(
      () => answer().isReloaded === true && answer().value != null && error() !== undefined,
    ),
    reload,
    set: (value) => {
      request$?.unsubscribe();
      change({ value, isLoading: false, error: undefined });
    },
  };
}
