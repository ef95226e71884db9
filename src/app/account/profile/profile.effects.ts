import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { Log } from '@app/core/events/log';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { Overtaken } from '@app/core/requests/overtaken';
import { Sending } from '@app/core/requests/sending.service';
import { refusalOf } from '@app/core/server/failure';
import { loadEffect } from '@app/core/requests/load-effect';
import { storeProfilePicture } from '@app/core/session/profile-picture';
import { signedOut } from '@app/core/requests/signed-out';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { LANGUAGE_CHANGED } from '@app/shell/v1/confirm-dialog/language-changed';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import {
  EMPTY,
  catchError,
  concatMap,
  exhaustMap,
  map,
  mergeMap,
  of,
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
  private readonly sending = inject(Sending);
  private readonly log = inject(Log);
  private readonly needsLanguages = this.store.selectSignal(selectors.selectNeedsLanguages);
  private readonly needsCountries = this.store.selectSignal(selectors.selectNeedsCountries);

  readonly profileGetProfileEffect$ = loadEffect({
    on: actions.getProfile,
    refreshOn: 'v2/profile',
    known: selectors.selectFreshProfile,
    request: () => this.profile.getProfile$(),
    success: (profile) => actions.getProfileSuccess({ profile }),
  });

  readonly profileHideAboutMeEffect$ = loadEffect({
    on: actions.getHideAboutMe,
    refreshOn: 'v2/profile',
    known: selectors.selectHideAboutMe,
    request: () => this.profile.getHideAboutMe$(),
    success: (hideAboutMe) => actions.getHideAboutMeSuccess({ hideAboutMe }),
  });

  readonly profileGetUserCanEditEmailStartEffect$ = loadEffect({
    on: actions.getUserCanEditEmail,
    refreshOn: 'v2/profile',
    known: selectors.selectUserCanEditEmail,
    request: () => this.profile.getUserCanEditEmail$(),
    success: (userCanEditEmail) => actions.getUserCanEditEmailSuccess({ userCanEditEmail }),
  });

  readonly profileGetHideUploadImageStartEffect$ = loadEffect({
    on: actions.getHideUploadImage,
    refreshOn: 'v2/profile',
    known: selectors.selectHideUploadImage,
    request: () => this.profile.getHideUploadImage$(),
    success: (hideUploadImage) => actions.getHideUploadImageSuccess({ hideUploadImage }),
  });

  readonly profileShowDisableNotificationsEffect$ = loadEffect({
    on: actions.getShowDisableNotifications,
    refreshOn: 'v2/profile',
    known: selectors.selectShowDisableNotifications,
    request: () => this.profile.getShowDisableNotifications$(),
    success: (showDisableNotifications) =>
      actions.getShowDisableNotificationsSuccess({ showDisableNotifications }),
  });

  // Without a choice there is nothing to choose from. An empty list is asked for when there is one.
  readonly profileGetLanguagesEffect$ = loadEffect({
    on: actions.getLanguages,
    refreshOn: 'v2/profile',
    known: selectors.selectLanguages,
    request: () => (this.needsLanguages() ? this.profile.getLanguages$() : of([])),
    success: (languages) => actions.getLanguagesSuccess({ languages }),
  });

  readonly profileGetCountriesEffect$ = loadEffect({
    on: actions.getCountries,
    refreshOn: 'v2/profile',
    known: selectors.selectCountries,
    request: () => (this.needsCountries() ? this.profile.getCountries$() : of([])),
    success: (countries) => actions.getCountriesSuccess({ countries }),
  });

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
      exhaustMap(([, edited, loaded]) =>
        this.profile.saveProfile$(edited!, loaded!).pipe(
          mergeMap(({ profile, currentUser }) => [
            actions.getProfileSuccess({ profile }),
            actions.saveProfileSuccess({ currentUser }),
          ]),
          takeUntil(signedOut(this.actions$)),
          // Whoever has left the profile has given it up.
          catchError((error: unknown) =>
            error instanceof Overtaken ? EMPTY : of(this.failed(error)),
          ),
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
        this.sending
          .send(() => this.profile.rotateProfileImage$(clockwise))
          .pipe(
            mergeMap(() => [
              actions.setIsUpdating({ isUpdating: false }),
              actions.getProfilePic(),
              actions.updateTimestamp(),
            ]),
            // The picture stands far above the place where the form tells why it wasn't saved.
            catchError((error: unknown) => {
              this.sending.tellFailure(error);
              return [actions.setIsUpdating({ isUpdating: false }), actions.getProfilePic()];
            }),
          ),
      ),
    ),
  );

  readonly getProfilePicEffect$ = loadEffect({
    on: actions.getProfilePic,
    request: () => this.profile.getProfilePic$(),
    success: (profilepic) => actions.getProfilePicSuccess({ profilepic }),
    followUp: () => [actions.updateTimestamp()],
    onlyLatest: true,
  });

  private failed(error: unknown): Action {
    this.log.warn('The profile could not be changed', error);
    return actions.requestFailed({ reason: refusalOf(error) });
  }
}
