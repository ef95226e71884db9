import { inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { catchError, EMPTY, map, mergeMap } from 'rxjs';
import { RemoteI18ServiceV2 } from '../services/remote-i18-service-v2';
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

  readonly i18nPurgeEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(refreshContents),
      map(() => purgeTexts()),
    ),
  );
}
