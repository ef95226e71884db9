import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { map, type Observable, shareReplay, tap } from 'rxjs';
import { BUILT_IN_TEXTS } from './built-in-texts';
import { setText } from './i18n.actions';
import { selectI18nText } from './i18n.selectors';

/**
 * The store's texts, one stream for each key: hundreds of comments show the same few texts, and each
 * action wakes all who listen to the store.
 */
@Service()
export class TextStreams {
  private readonly store = inject(Store);
  private readonly streams = new Map<string, Observable<string | undefined>>();

  /** A missing text is asked for. */
  of(textKey: string): Observable<string | undefined> {
    const known = this.streams.get(textKey);
    if (known) return known;
    const stream = this.store.select(selectI18nText(textKey)).pipe(
      tap((text) => {
        // Not now: a view must not change the store while it is being drawn.
        if (text === undefined) {
          queueMicrotask(() => this.store.dispatch(setText({ i18nKey: textKey })));
        }
      }),
      map((text) => text || BUILT_IN_TEXTS[textKey]),
      shareReplay({ bufferSize: 1, refCount: true }),
    );
    this.streams.set(textKey, stream);
    return stream;
  }
}
