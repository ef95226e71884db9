import { HttpClient, type HttpResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/services/core-web-services';
import { readCurrentUser } from '@app/core/services/current-user';
import { formHeaders } from '@app/core/services/form-post';
import type { Observable } from 'rxjs';
import type { SavedUser, UserProfile } from './profile';

/** The profile's requests, and what a changed profile means for the stored user record. */
@Service()
export class ProfileV2Service {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  saveProfile$(profile: UserProfile): Observable<SavedUser> {
    return this.http.post<SavedUser>(this.url('/profile/editng'), profile, {
      headers: { 'Content-Type': 'application/json;charset=utf-8' },
    });
  }

  rotateProfileImage$(clockwise: boolean): Observable<unknown> {
    return this.postForm('/profile/rotate', { clockwise: String(clockwise) });
  }

  /** Fails with the server's answer, whose body says what is wrong with the password. */
  validatePassword$(password: string, repeatPassword: string): Observable<HttpResponse<string>> {
    const form = new URLSearchParams({ password, repeatPassword }).toString();
    return this.http.post(this.url('/profile/validatepassword'), form, {
      headers: formHeaders(),
      observe: 'response',
      responseType: 'text',
    });
  }

  savePassword$(newpass: string): Observable<unknown> {
    return this.postForm('/profile/changepassword', { newpass });
  }

  /** Takes a language ("sv") as well as a locale ("sv_SE"). */
  setCurrentUserLanguageAndLocale(locale: string): void {
    const [language = ''] = locale.split('_');
    const country = readCurrentUser()?.userdata.country?.toUpperCase();
    this.coreWebServices.changeCurrentUserData({
      language,
      locale: country ? `${language}_${country}` : language,
    });
  }

  setCurrentUserInitials(initials: string): void {
    this.coreWebServices.changeCurrentUserData({ initials });
  }

  private postForm(path: string, form: Record<string, string>): Observable<unknown> {
    const body = new URLSearchParams(form).toString();
    return this.http.post(this.url(path), body, { headers: formHeaders(), responseType: 'text' });
  }

  private url(path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(path);
  }
}
