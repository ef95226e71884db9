import { inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { catchError, EMPTY, filter, map, mergeMap, tap } from 'rxjs';
import { readCurrentUser } from '../services/current-user';
import { RemoteI18ServiceV2 } from '../services/remote-i18-service-v2';
import { setAuthenticated } from './front-end-env.actions';
import { purgeTexts, setText, setTextSuccess } from './i18n.actions';
import { refreshContents } from './pull-to-refresh.actions';

export class I18nEffects {
  private readonly actions$ = inject(Actions);
  private readonly texts = inject(RemoteI18ServiceV2);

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

  /** The language of the texts that the last run has left; none when nobody was signed in. */
  private language = readCurrentUser()?.userdata.language;

  /** A user who signs in may read another language than the one before. */
  readonly i18nPurgeForLanguageEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(setAuthenticated),
      filter(({ authenticated }) => authenticated),
      map(() => readCurrentUser()?.userdata.language),
      filter((language) => language !== this.language),
      tap((language) => (this.language = language)),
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
