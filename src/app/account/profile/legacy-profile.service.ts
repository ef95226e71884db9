import { inject, Service } from '@angular/core';
import { listOf } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { readCurrentUser } from '@app/core/server/current-user';
import { Platform } from '@app/core/server/platform';
import type { ProfilePicture } from '@app/core/session/profile-picture';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import { Store } from '@ngrx/store';
import { firstValueFrom, map, type Observable } from 'rxjs';
import type { ProfileCountry, ProfileLanguage, UserProfile } from './profile';
import { toPicture, toProfile } from './profile-answers';
import { ProfileV2Service } from './profile-v2.service';
import { changedElsewhere } from './profile.actions';

/**
 * Front end 1's access to the profile. What its streams deliver comes twice: first as the last visit
 * left it, then fresh from the server.
 */
@Service()
export class LegacyProfileService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly platform = inject(Platform);
  private readonly texts = inject(Ri18nService);
  private readonly profile = inject(ProfileV2Service);
  private readonly store = inject(Store);
  private languageStored: Promise<unknown> = Promise.resolve();

  getProfile(): Observable<UserProfile> {
    return this.platform.cached<UserProfile>('/profile/viewng').pipe(map(toProfile));
  }

  getCanChangeLanguageInNavBar(): Observable<boolean> {
    return this.platform.cached('/profile/canchangelanguageinnavbar');
  }

  getProfilePic(): Observable<ProfilePicture> {
    return this.platform.cached<ProfilePicture>('/profile/picture').pipe(map(toPicture));
  }

  getLanguages(): Observable<ProfileLanguage[]> {
    return this.platform.cached<ProfileLanguage[]>('/profile/languages').pipe(map(listOf));
  }

  /** The languages of the public web shop, named in the language that this device shows. */
  getLanguagesPublic(): Observable<ProfileLanguage[]> {
    const params = { language: this.texts.getUserLanguage() };
    return this.platform
      .cached<ProfileLanguage[]>('/public/webshop/languages', params)
      .pipe(map(listOf));
  }

  getCountries(): Observable<ProfileCountry[]> {
    return this.platform.cached<ProfileCountry[]>('/profile/countries').pipe(map(listOf));
  }

  /**
   * The device changes first: its texts follow the new language even before the server answers. When
   * that one refuses, they go back.
   */
  async setProfileLanguage(language: string): Promise<void> {
    const before = readCurrentUser()?.userdata.language;
    this.profile.setCurrentUserLanguageAndLocale(language);
    // One after the other, or the server could take an earlier choice for the latest one.
    const isStored = this.languageStored.then(() =>
      this.change(this.profile.setLanguage$(language)),
    );
    this.languageStored = isStored.catch(() => undefined);
    try {
      await isStored;
    } catch (error) {
      const isLatest = readCurrentUser()?.userdata.language === language;
      if (before && isLatest) this.profile.setCurrentUserLanguageAndLocale(before);
      throw error;
    }
  }

  /** For visitors, whose language the server doesn't keep. */
  setProfileLanguagePublic(language: string): void {
    this.coreWebServices.changeCurrentUserData({ language });
  }

  /** Saves what differs between the two, and gives the whole profile as it is now. */
  async editProfile(edited: UserProfile, loaded: UserProfile): Promise<UserProfile> {
    return (await this.change(this.profile.saveProfile$(edited, loaded))).profile;
  }

  uploadImage(picture: File): Promise<unknown> {
    return this.change(this.profile.uploadProfileImage$(picture));
  }

  rotate(clockwise: boolean): Promise<unknown> {
    return this.change(this.profile.rotateProfileImage$(clockwise));
  }

  editDomainMembership(domainId: number, add: boolean): Promise<unknown> {
    return this.change(this.profile.editDomainMembership$(domainId, add));
  }

  /** Lets the server pass a new language or country on to its other systems, which takes a while. */
  synchronizeUser(userId: number): Promise<unknown> {
    return firstValueFrom(this.platform.getText(`/profile/synchronize/${userId}`));
  }

  /** Front end 2 has to learn that the profile isn't what it was. */
  private async change<T>(request: Observable<T>): Promise<T> {
    const answer = await firstValueFrom(request);
    this.store.dispatch(changedElsewhere());
    return answer;
  }
}
