import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/services/core-web-services';
import { formHeaders } from '@app/core/services/form-post';
import { Ri18nService } from '@app/core/services/ri18n.service';
import { firstValueFrom, type Observable } from 'rxjs';
import type { ProfileCountry, ProfileLanguage, ProfilePicture, UserProfile } from './profile';
import { ProfileV2Service } from './profile-v2.service';

/**
 * Front end 1's access to the profile. What it reads comes twice: first as the last visit left it,
 * then fresh from the server.
 */
@Service()
export class LegacyProfileService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly texts = inject(Ri18nService);
  private readonly profile = inject(ProfileV2Service);

  getProfile(): Observable<UserProfile> {
    return this.cached('/profile/viewng');
  }

  getCanChangeLanguageInNavBar(): Observable<boolean> {
    return this.cached('/profile/canchangelanguageinnavbar');
  }

  getProfilePic(): Observable<ProfilePicture> {
    return this.cached('/profile/picture');
  }

  getLanguages(): Observable<ProfileLanguage[]> {
    return this.cached('/profile/languages');
  }

  /** The languages of the public web shop, named in the language that this device shows. */
  getLanguagesPublic(): Observable<ProfileLanguage[]> {
    const language = this.texts.getUserLanguage();
    return this.cached('/public/webshop/languages', language ? { language } : undefined);
  }

  getCountries(): Observable<ProfileCountry[]> {
    return this.cached('/profile/countries');
  }

  /** The device changes first: its texts follow the new language even before the server answers. */
  async setProfileLanguage(language: string): Promise<void> {
    this.profile.setCurrentUserLanguageAndLocale(language);
    const form = new URLSearchParams({ iso639_1: language }).toString();
    await firstValueFrom(
      this.http.post(this.url('/profile/language'), form, {
        headers: formHeaders(),
        responseType: 'text',
      }),
    );
  }

  /** For visitors, whose language the server doesn't keep. */
  setProfileLanguagePublic(language: string): void {
    this.coreWebServices.changeCurrentUserData({ language });
  }

  private cached<T>(path: string, params?: Record<string, string>): Observable<T> {
    return this.coreWebServices.cachedHttpGet(this.url(path), params);
  }

  private url(path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(path);
  }
}
