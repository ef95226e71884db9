import { AsyncPipe } from '@angular/common';
import { Component, computed, inject, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { listenToEvents } from '@app/core/events/events.service';
import { isForbidden, refusalOf } from '@app/core/server/failure';
import { ServerWatch } from '@app/core/server/server-watch.service';
import type { LoadFailure } from '@app/core/requests/loading.actions';
import type { Reloadable } from '@app/core/requests/reloadable';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';

/**
 * Says that a list couldn't be loaded, in its place or above the one of before, and lets the user try
 * again. It does so by itself when a network or server is back that was away.
 */
@Component({
  selector: 'vl-failed-list',
  imports: [AsyncPipe, I18nKeyV2Pipe],
  template: `
    <p role="alert">{{ reason() || ('core::not_loaded' | i18nkeyv2 | async) }}</p>
    @if (!isForbidden()) {
      <button type="button" (click)="tryAgain()">
        {{ retryText() || ('core::try_again' | i18nkeyv2 | async) }}
      </button>
    }
  `,
  styles: `
    :host {
      display: block;
      padding: 32px 16px;
      color: var(--mat-sys-on-surface);
      text-align: center;
    }

    p {
      margin: 8px 0 16px;
      overflow-wrap: anywhere;
    }

    button {
      min-width: 64px;
      min-height: 36px;
      padding: 6px 16px;
      border: 1px solid currentcolor;
      border-radius: var(--button-radius, 4px);
      background: none;
      color: var(--mat-sys-primary);
      font: inherit;
      font-weight: 600;
      cursor: pointer;

      &:hover {
        background: color-mix(in srgb, currentcolor 10%, transparent);
      }

      &:focus-visible {
        outline: 2px solid currentcolor;
        outline-offset: 2px;
      }

      // Room for a finger
      @media (pointer: coarse) {
        min-height: 44px;
      }
    }
  `,
})
export class FailedListComponent {
  /** Of a slice. The server may have given a reason. */
  readonly failure = input<Omit<LoadFailure, 'load'>>();
  /** Of a screen without a slice: it's asked again, and knows the reason. */
  readonly answer = input<Pick<Reloadable<unknown>, 'error' | 'reload'>>();
  /** The button's label, where it isn't "Try again". */
  readonly retryText = input<string | null>();
  readonly retry = output();

  private readonly error = computed(() => this.answer()?.error());
  protected readonly reason = computed(() => this.failure()?.reason || refusalOf(this.error()));
  protected readonly isForbidden = computed(
    () => this.failure()?.isForbidden || isForbidden(this.error()),
  );

  constructor() {
    // Slices and reloadables ask again by themselves.
    const retry = () => !this.failure() && !this.answer() && this.retry.emit();
    listenToEvents({ sessionIsBack: retry });
    inject(ServerWatch).back.pipe(takeUntilDestroyed()).subscribe(retry);
  }

  protected tryAgain(): void {
    this.answer()?.reload();
    this.retry.emit();
  }
}
