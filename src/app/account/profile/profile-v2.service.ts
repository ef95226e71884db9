/*
 * Sends the profile's requests and reshapes several of the answers before handing them on. A save
 * loads the profile anew, merges the user's edits into it, posts the result and then brings the
 * stored record of the signed-in user up to date. Requests that alter the profile, its picture,
 * its language or a domain membership pass through change(), which invalidates the cached profile
 * address once they are answered. The yes-or-no settings share one lookup in the 'context' group.
 */
import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { Overtaken } from '@app/core/requests/overtaken';
import { listOf } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { readCurrentUser } from '@app/core/server/current-user';
import { Platform } from '@app/core/server/platform';
import type { ProfilePicture } from '@app/core/session/profile-picture';
import { map, type Observable, switchMap, tap } from 'rxjs';
import type {
  ProfileCountry,
  ProfileLanguage,
  SavedProfile,
  SavedUser,
  UserProfile,
} from './profile';
import { toPicture, toProfile } from './profile-answers';
import { keepEdits } from './profile-edits';

/** The profile's requests, and what a changed profile means for the stored user record. */
@Service()
export class ProfileV2Service {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly platform = inject(Platform);
  private readonly router = inject(Router);

  /**
   * Serves the first load as well as each save, so both work on a profile that toProfile has
   * shaped in the same way.
   */
  getProfile$(): Observable<UserProfile> {
    return this.platform.get<UserProfile>('/profile/viewng').pipe(map(toProfile));
  }

  getLanguages$(): Observable<ProfileLanguage[]> {
    return this.platform.get<ProfileLanguage[]>('/profile/languages').pipe(map(listOf));
  }

  getCountries$(): Observable<ProfileCountry[]> {
    return this.platform.get<ProfileCountry[]>('/profile/countries').pipe(map(listOf));
  }

  /** The picture's address: first that of the last time, then the server's. */
  getProfilePic$(): Observable<string> {
    // Can emit more than once, so a later address replaces the earlier one.
    return this.platform
      .cached<ProfilePicture>('/profile/picture')
      .pipe(map((answer) => toPicture(answer).picture));
  }

  getShowDisableNotifications$(): Observable<boolean> {
    return this.setting('core.user.showDisableNotifications');
  }

  getUserCanEditEmail$(): Observable<boolean> {
    // The setting forbids and the method permits, hence the negation: a setting of true gives
    // false here.
    return this.setting('core.user.profile.edit.email.disabled').pipe(map((disabled) => !disabled));
  }

  getHideAboutMe$(): Observable<boolean> {
    return this.setting('profile.hideaboutme');
  }

  getHideUploadImage$(): Observable<boolean> {
    return this.setting('profile.hideuploadimage');
  }

  /**
   * Saves what the user has changed of the profile since it was loaded. It goes back whole, so that is
   * put into a fresh one: what was changed elsewhere meanwhile would otherwise be undone. Nothing is sent
   * once the user has left the profile.
   */
  saveProfile$(edited: UserProfile, loaded: UserProfile): Observable<SavedProfile> {
    // Read when the save is asked for, before the request goes out, so that it can be compared
    // with the address at the time of the answer.
    const screen = this.router.url;
    return this.getProfile$().pipe(
      switchMap((fresh) => {
        // A throw in here becomes an error of the stream, so sendProfile isn't reached.
        if (screen !== this.router.url) throw new Overtaken();
        // Edits made to one user's profile must not be merged into another's.
        if (fresh.id !== loaded.id) throw new Error('Another user has signed in');
        // If the first name was edited from Ada to Augusta and the last name became King
        // elsewhere, Augusta King is sent.
        return this.sendProfile(keepEdits(fresh, edited, loaded));
      }),
    );
  }

  rotateProfileImage$(clockwise: boolean): Observable<unknown> {
    return this.change(this.platform.post('/profile/rotate', { clockwise }));
  }

  uploadProfileImage$(file: File): Observable<unknown> {
    const form = new FormData();
    form.append('file', file);
    // No Content-Type is set, as the browser has to add the multipart boundary itself. Reading the
    // answer as text keeps Angular from failing on a body that isn't JSON.
    return this.change(
      this.http.post(this.platform.url('/profile/image'), form, { responseType: 'text' }),
    );
  }

  validatePassword$(password: string, repeatPassword: string): Observable<unknown> {
    return this.platform.post('/profile/validatepassword', { password, repeatPassword });
  }

  savePassword$(password: string): Observable<unknown> {
    return this.platform.post('/profile/changepassword', { newpass: password });
  }

  setLanguage$(iso639_1: string): Observable<unknown> {
    return this.change(this.platform.post('/profile/language', { iso639_1 }));
  }

  editDomainMembership$(domainid: number, add: boolean): Observable<unknown> {
    return this.change(this.platform.post('/profile/editdomain', { domainid, add }));
  }

  /** Takes a language ("sv") as well as a locale ("sv_SE"). */
  setCurrentUserLanguageAndLocale(locale: string): void {
    const [language = ''] = locale.split('_');
    const country = readCurrentUser()?.userdata.country?.toUpperCase();
    // The region comes from the user's own country, not from the locale passed in: "sv_SE" for a
    // user in "gb" gives language "sv" and locale "sv_GB". Without a country the locale is just
    // "sv".
    this.coreWebServices.changeCurrentUserData({
      language,
      locale: country ? `${language}_${country}` : language,
    });
  }

  setCurrentUserInitials(initials: string): void {
    this.coreWebServices.changeCurrentUserData({ initials });
  }

  private sendProfile(profile: UserProfile): Observable<SavedProfile> {
    const headers = { 'Content-Type': 'application/json;charset=utf-8' };
    return this.change(
      this.http.post<SavedUser | null>(this.platform.url('/profile/editng'), profile, { headers }),
    ).pipe(
      map((currentUser) => {
        // Another user may have signed in while the request was on its way, and their record must
        // not get these names.
        if (this.coreWebServices.getCurrentUserId() === profile.id) {
          // The server may answer null. The locale then comes from the profile that was sent, and
          // the initials stay as they were.
          this.setCurrentUserLanguageAndLocale(currentUser?.locale ?? profile.locale);
          if (currentUser) this.setCurrentUserInitials(currentUser.initials);
          const { firstname, lastname, email } = profile;
          this.coreWebServices.changeCurrentUserData({ firstname, lastname, email });
        }
        return { profile, currentUser };
      }),
    );
  }

  /** With a change, the profile that front end 1 remembers of its last visit is out of date. */
  private change<T>(request: Observable<T>): Observable<T> {
    // Runs on an answer, not on an error, so a refused change leaves the cache alone.
    return request.pipe(
      tap(() => {
        // Has to be the address that getProfile$ loads from.
        const url = this.platform.url('/profile/viewng');
        // Has its own subscription, so the answer is passed on without waiting for it.
        this.coreWebServices.invalidateCacheForUrl(url).subscribe();
      }),
    );
  }

  private setting(key: string): Observable<boolean> {
    return this.coreWebServices.getWsBooleanProperty$('context', key);
  }
}
