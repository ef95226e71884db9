import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { CoreWebServices, type ServerPropertyAnswer } from '../server/core-web-services';
import { textOrBuiltIn } from './built-in-texts';
import { splitTextKey } from './text-key';

/** Fetches the texts that front end 2 keeps in the store. */
@Service()
export class RemoteI18ServiceV2 {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getLocalizedValueWithKeyAsStream$(textKey: string, language = ''): Observable<string> {
    const [plugin, key] = splitTextKey(textKey);
    const url = `/public/core/localization/${plugin}/${key}?language=${language}`;
    return this.http
      .get<ServerPropertyAnswer>(this.coreWebServices.urlWithWebservicePrefix(url))
      .pipe(map((answer) => textOrBuiltIn(textKey, answer?.value)));
  }
}
