import { inject, Pipe, type PipeTransform } from '@angular/core';
import { Store } from '@ngrx/store';
import { EMPTY, map, type Observable, tap } from 'rxjs';
import { Log } from '../events/log';
import { BUILT_IN_TEXTS } from '../texts/built-in-texts';
import { setText } from '../texts/i18n.actions';
import { selectI18nText } from '../texts/i18n.selectors';
import { checkTextKey } from '../texts/text-key';

/** A stream of the text that the store holds for a key; a missing text is asked for. */
@Pipe({ name: 'i18nkeyv2' })
export class I18nKeyV2Pipe implements PipeTransform {
  private readonly store = inject(Store);
  private readonly log = inject(Log);

  transform(textKey: string | null | undefined): Observable<string | undefined> {
    if (!textKey) return EMPTY;
    checkTextKey(textKey, this.log);
    return this.store.select(selectI18nText(textKey)).pipe(
      tap((text) => {
        // Not now: a view must not change the store while it is being drawn.
        if (text === undefined) {
          queueMicrotask(() => this.store.dispatch(setText({ i18nKey: textKey })));
        }
      }),
      map((text) => text || BUILT_IN_TEXTS[textKey]),
    );
  }
}
