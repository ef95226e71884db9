import { inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import {
  catchError,
  distinctUntilChanged,
  EMPTY,
  filter,
  finalize,
  map,
  mergeMap,
  skip,
  startWith,
  switchMap,
  take,
  tap,
} from 'rxjs';
import { refreshContents } from '../navigation/pull-to-refresh.actions';
import { readCurrentUser } from '../server/current-user';
import { ServerWatch } from '../server/server-watch.service';
import { purgeTexts, setText, setTextSuccess } from './i18n.actions';
import { LangService } from './lang.service';
import { RemoteI18ServiceV2 } from './remote-i18-service-v2';

export class I18nEffects {
  private readonly actions$ = inject(Actions);
  private readonly lang = inject(LangService);
  private readonly texts = inject(RemoteI18ServiceV2);
  private readonly watch = inject(ServerWatch);
  private readonly onTheWay = new Set<string>();

  /**
   * A purge asks anew for what hasn't come yet: an answer on its way may be in the language of before,
   * and after a refusal no view asks again.
   */
  readonly i18nSetEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(setText),
      // Every place that shows a text asks for it.
      filter(({ i18nKey }) => !this.onTheWay.has(i18nKey)),
      mergeMap(({ i18nKey }) =>
        this.actions$.pipe(
          ofType(purgeTexts),
          startWith(undefined),
          switchMap(() => {
            this.onTheWay.add(i18nKey);
            return this.texts.getLocalizedValueWithKeyAsStream$(i18nKey).pipe(
              this.watch.insist(),
              catchError(() => EMPTY),
              finalize(() => this.onTheWay.delete(i18nKey)),
            );
          }),
          take(1),
          map((value) => setTextSuccess({ i18nEntry: { key: i18nKey, value } })),
        ),
      ),
    ),
  );

  /**
   * Whether by a sign-in or in the profile: with another language, the texts of before go, and the
   * page says that it speaks the new one.
   */
  readonly i18nPurgeForLanguageEffect$ = createEffect(() =>
    this.actions$.pipe(
      map(() => readCurrentUser()?.userdata.language),
      distinctUntilChanged(),
      skip(1),
      tap((language) => language && this.lang.populateTag(language)),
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
