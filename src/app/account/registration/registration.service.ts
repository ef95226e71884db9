/*
 * Fetches what the registration form is made of and sends what people have entered. The reads that
 * build the form pass through `keepAsking` and come out as promises. The update of a dependent
 * field stays an Observable, so its caller can drop an outdated request by unsubscribing. The
 * registration itself is a form post through `HttpClient`. Requests for fields and the
 * registration share one helper for their locale parameters, which adds the same fallbacks to
 * each.
 */
import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { listOf, neededRecordOf } from '@app/core/server/answers';
import { formOf } from '@app/core/server/form';
import { Platform } from '@app/core/server/platform';
import { ServerWatch } from '@app/core/server/server-watch.service';
import { firstValueFrom, map, type Observable } from 'rxjs';
import type { RegisteredUser, RegistrationCountry, RegistrationField } from './registration';

/** The requests of the registration, none of which needs a signed-in user. */
@Service({ autoProvided: false })
export class RegistrationService {
  private readonly http = inject(HttpClient);
  private readonly platform = inject(Platform);
  private readonly watch = inject(ServerWatch);

  /** Whether people choose their country first. */
  selectLanguageEnabled(): Promise<unknown> {
    const isEnabled = this.platform.get('/public/registration/selectLanguage');
    return firstValueFrom(isEnabled.pipe(this.watch.keepAsking()));
  }

  async availableCountries(): Promise<RegistrationCountry[]> {
    const countries = this.platform.get<RegistrationCountry[]>(
      '/public/registration/availableCountries',
    );
    return listOf(await firstValueFrom(countries.pipe(this.watch.keepAsking())));
  }

  async getFormDataForUserRegistration(
    language = browserLanguage(),
    country = '',
  ): Promise<RegistrationField[]> {
    const params = localeParameters(language, country);
    const fields = this.platform.get<RegistrationField[]>('/public/registration/fields', params);
    return listOf(await firstValueFrom(fields.pipe(this.watch.keepAsking())));
  }

  /**
   * The related field with the choices that go with the new value. The server wants neither the
   * country nor the language of the form here.
   */
  getFormDataForUpdatedRegistrationField(
    id: string,
    value: string,
    relatedId: string,
  ): Observable<RegistrationField> {
    // Each part is encoded before the joining, so that a slash inside a value can't start a new
    // path segment: "a/b" becomes "a%2Fb".
    const path = ['fieldupdated', id, value, relatedId].map(encodeURIComponent).join('/');
    const params = localeParameters(browserLanguage(), 'dk');
    return this.platform
      .get<RegistrationField>(`/public/registration/${path}`, params)
      .pipe(map(neededRecordOf));
  }

  attemptRegistrationWithUserEntries(
    entries: readonly (readonly [name: string, value: string])[],
    language = 'da',
    country = 'dk',
  ): Promise<RegisteredUser> {
    // Each `append` works on what the one before returned, so its result has to be carried on.
    const body = entries.reduce((form, [name, value]) => form.append(name, value), formOf({}));
    // Sent without `keepAsking`, unlike the reads: repeating a post whose answer got lost could
    // register somebody twice.
    return firstValueFrom(
      this.http.post<RegisteredUser>(this.platform.url('/public/registration/register'), body, {
        params: localeParameters(language, country),
      }),
    );
  }
}

/**
 * "da-DK" gives "da". With `||` an empty language falls back to English too, which `??` wouldn't
 * do.
 */
const browserLanguage = (): string => navigator.language?.split('-')[0] || 'en';

const localeParameters = (language: string, country: string) => ({
  country,
  language,
  fallbackcountry: 'gb',
  fallbacklanguage: 'en',
});
