/*
 * Loads single texts on demand and has the stored ones purged when they may be outdated: after a
 * change of the user's language, or when the contents are refreshed.
 */
import { inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { catchError, distinctUntilChanged, EMPTY, map, mergeMap, skip } from 'rxjs';
import { readCurrentUser } from '../services/current-user';
import { RemoteI18ServiceV2 } from '../services/remote-i18-service-v2';
import { purgeTexts, setText, setTextSuccess } from './i18n.actions';
import { refreshContents } from './pull-to-refresh.actions';

export class I18nEffects {
  private readonly actions$ = inject(Actions);
  private readonly texts = inject(RemoteI18ServiceV2);

  /**
   * Several keys load side by side, and a later one doesn't cancel an earlier one. Errors are
   * caught inside, for each key: caught further out, a single failure would end the stream, and
   * later keys would no longer be loaded.
   */
  readonly i18nSetEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(setText),
      mergeMap(({ i18nKey }) =>
        this.texts.getLocalizedValueWithKeyAsStream$(i18nKey).pipe(
          map((value) => setTextSuccess({ i18nEntry: { key: i18nKey, value } })),
          catchError(() => EMPTY),
        ),
      ),
    ),
  );

  /** Whether by a sign-in or in the profile: with another language, the texts of before go. */
  readonly i18nPurgeForLanguageEffect$ = createEffect(() =>
    this.actions$.pipe(
      map(() => readCurrentUser()?.userdata.language),
      distinctUntilChanged(),
      skip(1),
      map(() => purgeTexts()),
    ),
  );

  readonly i18nPurgeEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(refreshContents),
      map(() => purgeTexts()),
    ),
  );
}
