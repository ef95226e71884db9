import { HttpClient, HttpParams } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { listOf, neededRecordOf } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { formHeaders } from '@app/core/server/form-post';
import { UriComponentParameterCodec } from '@app/core/server/uri-component-parameter-codec';
import { firstValueFrom, map, type Observable } from 'rxjs';
import type { RegisteredUser, RegistrationCountry, RegistrationField } from './registration';

/** The requests of the registration, none of which needs a signed-in user. */
@Service({ autoProvided: false })
export class RegistrationService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly http = inject(HttpClient);

  /** Whether people choose their country first. */
  selectLanguageEnabled(): Promise<unknown> {
    return firstValueFrom(this.http.get(this.url('selectLanguage')));
  }

  async availableCountries(): Promise<RegistrationCountry[]> {
    const countries = this.http.get<RegistrationCountry[]>(this.url('availableCountries'));
    return listOf(await firstValueFrom(countries));
  }

  async getFormDataForUserRegistration(
    language = browserLanguage(),
    country = '',
  ): Promise<RegistrationField[]> {
    const params = localeParameters(language, country);
    const fields = this.http.get<RegistrationField[]>(this.url('fields'), { params });
    return listOf(await firstValueFrom(fields));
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
    const path = ['fieldupdated', id, value, relatedId].map(encodeURIComponent).join('/');
    const params = localeParameters(browserLanguage(), 'dk');
    return this.http.get<RegistrationField>(this.url(path), { params }).pipe(map(neededRecordOf));
  }

  attemptRegistrationWithUserEntries(
    entries: readonly (readonly [name: string, value: string])[],
    language = 'da',
    country = 'dk',
  ): Promise<RegisteredUser> {
    const body = entries.reduce(
      (form, [name, value]) => form.append(name, value),
      new HttpParams({ encoder: new UriComponentParameterCodec() }),
    );
    return firstValueFrom(
      this.http.post<RegisteredUser>(this.url('register'), body, {
        headers: formHeaders(),
        params: localeParameters(language, country),
      }),
    );
  }

  private url(path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(`/public/registration/${path}`);
  }
}

const browserLanguage = (): string => navigator.language?.split('-')[0] || 'en';

const localeParameters = (language: string, country: string) => ({
  country,
  language,
  fallbackcountry: 'gb',
  fallbacklanguage: 'en',
});
