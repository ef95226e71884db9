import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { Log } from '@app/core/events/log';
import { ofTypeOrRefresh } from '@app/core/navigation/of-type-or-refresh';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { refusalOf } from '@app/core/server/refusal';
import { setAuthenticated } from '@app/core/session/front-end-env.actions';
import { storeProfilePicture } from '@app/core/session/profile-picture';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { LANGUAGE_CHANGED } from '@app/shell/v1/confirm-dialog/language-changed';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, type ActionCreator, Store } from '@ngrx/store';
import {
  catchError,
  concatMap,
  EMPTY,
  filter,
  map,
  mergeMap,
  type Observable,
  of,
  switchMap,
  takeUntil,
  tap,
  withLatestFrom,
} from 'rxjs';
import { ProfileV2Service } from './profile-v2.service';
import * as actions from './profile.actions';
import * as selectors from './profile.selectors';

/** Loads the profile for front end 2, and carries its changes to the server. */
export class ProfileEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly profile = inject(ProfileV2Service);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly router = inject(Router);
  private readonly confirmDialog = inject(ConfirmDialogService);
  private readonly log = inject(Log);

  /** An answer that comes after the user has signed out belongs to nobody. */
  private readonly signedOut$ = this.actions$.pipe(
    ofType(setAuthenticated),
    filter(({ authenticated }) => !authenticated),
  );

  readonly profileGetProfileEffect$ = this.storeFirst(
    actions.getProfile,
    (state) => (selectors.selectProfileLoaded(state) ? selectors.selectProfile(state) : undefined),
    // Without the profile the screen is all but empty.
    () =>
      this.profile
        .getProfile$()
        .pipe(tap({ error: (error) => this.store.dispatch(this.failed(error)) })),
    (profile) => actions.getProfileSuccess({ profile }),
  );

  readonly profileHideAboutMeEffect$ = this.storeFirst(
    actions.getHideAboutMe,
    selectors.selectHideAboutMe,
    () => this.profile.getHideAboutMe$(),
    (hideAboutMe) => actions.getHideAboutMeSuccess({ hideAboutMe }),
  );

  readonly profileGetUserCanEditEmailStartEffect$ = this.storeFirst(
    actions.getUserCanEditEmail,
    selectors.selectUserCanEditEmail,
    () => this.profile.getUserCanEditEmail$(),
    (userCanEditEmail) => actions.getUserCanEditEmailSuccess({ userCanEditEmail }),
  );

  readonly profileGetHideUploadImageStartEffect$ = this.storeFirst(
    actions.getHideUploadImage,
    selectors.selectHideUploadImage,
    () => this.profile.getHideUploadImage$(),
    (hideUploadImage) => actions.getHideUploadImageSuccess({ hideUploadImage }),
  );

  readonly profileShowDisableNotificationsEffect$ = this.storeFirst(
    actions.getShowDisableNotifications,
    selectors.selectShowDisableNotifications,
    () => this.profile.getShowDisableNotifications$(),
    (showDisableNotifications) =>
      actions.getShowDisableNotificationsSuccess({ showDisableNotifications }),
  );

  readonly profileGetLanguagesEffect$ = this.storeFirst(
    actions.getLanguages,
    selectors.selectLanguages,
    () => this.profile.getLanguages$(),
    (languages) => actions.getLanguagesSuccess({ languages }),
    selectors.selectNeedsLanguages,
  );

  readonly profileGetCountriesEffect$ = this.storeFirst(
    actions.getCountries,
    selectors.selectCountries,
    () => this.profile.getCountries$(),
    (countries) => actions.getCountriesSuccess({ countries }),
    selectors.selectNeedsCountries,
  );

  readonly profileGetChangePasswordEnabledStartEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.getChangePasswordEnabled),
      map(() =>
        actions.getChangePasswordEnabledSuccess({
          changePasswordEnabled: !this.coreWebServices.hidepassword,
        }),
      ),
    ),
  );

  readonly profileGoToPortfolioEffect$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(actions.goToPortfolio),
        tap(() => void this.router.navigate(['v2', 'activities', 'portfolio'])),
      ),
    { dispatch: false },
  );

  readonly profileSaveProfileStartEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.saveProfile),
      withLatestFrom(
        this.store.select(selectors.selectProfile),
        this.store.select(selectors.selectSavedProfile),
      ),
      // Without a profile there is no form.
      concatMap(([, edited, loaded]) =>
        this.profile.saveProfile$(edited!, loaded!).pipe(
          mergeMap(({ profile, currentUser }) => [
            actions.getProfileSuccess({ profile }),
            actions.saveProfileSuccess({ currentUser }),
          ]),
          takeUntil(this.signedOut$),
          catchError((error: unknown) => of(this.failed(error))),
        ),
      ),
    ),
  );

  readonly profileSaveProfileSuccessEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.saveProfileSuccess),
      withLatestFrom(
        this.store.select(selectors.selectProfile),
        this.store.select(selectors.selectLanguageChanged),
      ),
      mergeMap(([, profile, languageChanged]) => {
        storeProfilePicture({ picture: profile?.profilepic ?? '' });
        this.log.info('handleLanguageChanged', languageChanged);
        if (languageChanged) void this.confirmDialog.confirm(LANGUAGE_CHANGED);
        return [
          actions.setIsUpdating({ isUpdating: false }),
          actions.setIsEditing({ isEditing: false }),
          actions.updateTimestamp(),
          actions.resetLanguageChanged(),
          // The names of the properties come in the user's language, too.
          ...(languageChanged ? [actions.changedElsewhere(), actions.getProfile()] : []),
        ];
      }),
    ),
  );

  readonly profileRotateImageEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.rotateProfileImage),
      concatMap(({ clockwise }) =>
        this.profile.rotateProfileImage$(clockwise).pipe(
          mergeMap(() => [
            actions.setIsUpdating({ isUpdating: false }),
            actions.getProfilePic(),
            actions.updateTimestamp(),
          ]),
          catchError((error: unknown) => of(this.failed(error))),
        ),
      ),
    ),
  );

  readonly getProfilePicEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.getProfilePic),
      switchMap(() =>
        this.profile.getProfilePic$().pipe(
          mergeMap((profilepic) => [
            actions.getProfilePicSuccess({ profilepic }),
            actions.updateTimestamp(),
          ]),
          takeUntil(this.signedOut$),
          catchError(() => EMPTY),
        ),
      ),
    ),
  );

  /**
   * Answers from the store what it knows already, unless the user asks for fresh contents, and asks
   * the server for the rest. Where `isNeeded` says no, it does neither.
   */
  private storeFirst<T>(
    start: ActionCreator<string, () => Action>,
    known: (state: object) => T | undefined,
    request: () => Observable<T>,
    success: (value: T) => Action,
    isNeeded: (state: object) => boolean = () => true,
  ): Observable<Action> {
    return createEffect(() =>
      this.actions$.pipe(
        ofTypeOrRefresh(start, 'v2/profile', this.store),
        withLatestFrom(this.store.select(known), this.store.select(isNeeded)),
        filter(([, , needed]) => needed),
        mergeMap(([{ type }, value]) =>
          type === start.type && value !== undefined
            ? of(value)
            : request().pipe(
                takeUntil(this.signedOut$),
                catchError(() => EMPTY),
              ),
        ),
        map(success),
      ),
    );
  }

  private failed(error: unknown): Action {
    this.log.warn('The profile could not be loaded or changed', error);
    return actions.requestFailed({ reason: refusalOf(error) });
  }
}
