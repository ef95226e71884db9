/*
 * Turns the profile's actions into requests and the answers into further actions, which the
 * reducer puts into the state. Most loads follow one pattern: an action starts them, a value
 * already known spares the request, and a refresh on the profile screen repeats them. Saving and
 * rotating start chains of their own, in which the order of the resulting actions matters. NgRx
 * runs the reducer before the effects see an action, so what they read from the store already
 * includes it.
 */
import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { Log } from '@app/core/events/log';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { loadEffect } from '@app/core/requests/load-effect';
import { requestEffect } from '@app/core/requests/request-effect';
import { storeProfilePicture } from '@app/core/session/profile-picture';
import { ConfirmDialogService } from '@app/shell/v1/confirm-dialog/confirm-dialog.service';
import { LANGUAGE_CHANGED } from '@app/shell/v1/confirm-dialog/language-changed';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { concatMap, map, mergeMap, of, switchMap, tap, withLatestFrom } from 'rxjs';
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
  /**
   * Signals give the value at the moment of the call, so a request works with the state as it is
   * then, without subscribing.
   */
  private readonly edited = this.store.selectSignal(selectors.selectProfile);
  private readonly saved = this.store.selectSignal(selectors.selectSavedProfile);
  private readonly needsLanguages = this.store.selectSignal(selectors.selectNeedsLanguages);
  private readonly needsCountries = this.store.selectSignal(selectors.selectNeedsCountries);

  /**
   * The selector gives no usable profile once changedElsewhere has marked it as outdated, so the
   * next getProfile goes to the server.
   */
  readonly profileGetProfileEffect$ = loadEffect({
    on: actions.getProfile,
    refreshOn: 'v2/profile',
    known: selectors.selectFreshProfile,
    request: () => this.profile.getProfile$(),
    success: (profile) => actions.getProfileSuccess({ profile }),
  });

  /**
   * The setting is absent from the state until it is answered, so false is an answer and not a
   * gap.
   */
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
    // Decided when the request is due, from the profile in the store at that time.
    request: () => (this.needsLanguages() ? this.profile.getLanguages$() : of([])),
    success: (languages) => actions.getLanguagesSuccess({ languages }),
  });

  /**
   * Works like the languages: an empty list without a request unless the profile needs countries.
   */
  readonly profileGetCountriesEffect$ = loadEffect({
    on: actions.getCountries,
    refreshOn: 'v2/profile',
    known: selectors.selectCountries,
    request: () => (this.needsCountries() ? this.profile.getCountries$() : of([])),
    success: (countries) => actions.getCountriesSuccess({ countries }),
  });

  /**
   * Needs no request, as the value is already at hand in CoreWebServices; it is negated because
   * hidepassword says the opposite.
   */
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

  /**
   * The stream passes goToPortfolio on, so without dispatch: false the effect would dispatch it
   * again and set itself off without end.
   */
  readonly profileGoToPortfolioEffect$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(actions.goToPortfolio),
        tap(() => void this.router.navigate(['v2', 'activities', 'portfolio'])),
      ),
    { dispatch: false },
  );

  /**
   * The profile that was sent goes into the state before the save is reported as done. Ending the
   * editing puts the saved profile on screen, and in the other order that would still be the one
   * from before the save.
   */
  readonly profileSaveProfileStartEffect$ = requestEffect(
    actions.saveProfile,
    () =>
      // Without a profile there is no form.
      this.profile
        .saveProfile$(this.edited()!, this.saved()!)
        .pipe(
          mergeMap(({ profile, currentUser }) => [
            actions.getProfileSuccess({ profile }),
            actions.saveProfileSuccess({ currentUser }),
          ]),
        ),
    {
      // Whoever saves again has left and come back meanwhile.
      flatten: switchMap,
      // The profile is marked as outdated first, since getProfile alone would be content with the
      // one in the store.
      reload: () => [actions.changedElsewhere(), actions.getProfile()],
    },
  );

  /**
   * Finishes a save. The three values are taken from the store before any of the returned actions
   * is reduced, so languageChanged still holds here although those actions reset it.
   */
  readonly profileSaveProfileSuccessEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(actions.saveProfileSuccess),
      withLatestFrom(
        this.store.select(selectors.selectProfile),
        this.store.select(selectors.selectLanguageChanged),
        this.store.select(selectors.selectIsSaving),
      ),
      mergeMap(([, profile, languageChanged, isSaving]) => {
        // Keeps the picture's address in the browser's storage, as an empty string if there is
        // none.
        storeProfilePicture({ picture: profile?.profilepic ?? '' });
        this.log.info('handleLanguageChanged', languageChanged);
        // Not awaited, so the form closes and the profile reloads while the dialog is open.
        if (languageChanged) void this.confirmDialog.confirm(LANGUAGE_CHANGED);
        // If the user left during the save, isSaving is already false and the form isn't closed,
        // because that would throw away what has been typed since. The resets after it run either
        // way.
        return [
          // Whoever has left and come back may be typing again.
          ...(isSaving ? [actions.setIsEditing({ isEditing: false })] : []),
          actions.updateTimestamp(),
          actions.resetLanguageChanged(),
          // The names of the properties come in the user's language, too.
          ...(languageChanged ? [actions.changedElsewhere(), actions.getProfile()] : []),
        ];
      }),
    ),
  );

  /**
   * Each turn builds on the one before, so concatMap sends them one by one: two quick clicks give
   * two turns. With switchMap the first could be dropped before its answer was handled.
   */
  readonly profileRotateImageEffect$ = requestEffect(
    actions.rotateProfileImage,
    ({ clockwise }) =>
      this.profile
        .rotateProfileImage$(clockwise)
        .pipe(
          mergeMap(() => [
            actions.setIsUpdating({ isUpdating: false }),
            actions.getProfilePic(),
            actions.updateTimestamp(),
          ]),
        ),
    { flatten: concatMap, reload: () => [actions.getProfilePic()] },
  );

  /**
   * Has no known value to check, unlike the other loads, since the picture can change while its
   * address in the state stays the same.
   */
  readonly getProfilePicEffect$ = loadEffect({
    on: actions.getProfilePic,
    request: () => this.profile.getProfilePic$(),
    success: (profilepic) => actions.getProfilePicSuccess({ profilepic }),
    // The server may give the same path for a new picture. The raised timestamp changes the
    // address, so the browser fetches it again.
    followUp: () => [actions.updateTimestamp()],
    onlyLatest: true,
  });
}
