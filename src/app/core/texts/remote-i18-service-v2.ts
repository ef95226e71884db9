/*
 * Asks the server for a single text and puts the app's own wording in where the answer has none.
 * Nothing is kept or retried here, and a failed request reaches the subscriber as an error.
 */
import { inject, Service } from '@angular/core';
import { map, type Observable } from 'rxjs';
import type { ServerPropertyAnswer } from '../server/core-web-services';
import { Platform } from '../server/platform';
import { textOrBuiltIn } from './built-in-texts';
import { splitTextKey } from './text-key';

/** Fetches the texts that front end 2 keeps in the store. */
@Service()
export class RemoteI18ServiceV2 {
  private readonly platform = inject(Platform);

  /**
   * "core::back" in "sv" asks for `/public/core/localization/core/back?language=sv`.
   */
  getLocalizedValueWithKeyAsStream$(textKey: string, language = ''): Observable<string> {
    const [plugin, key] = splitTextKey(textKey);
    const path = `/public/core/localization/${plugin}/${key}?language=${language}`;
    return this.platform
      .get<ServerPropertyAnswer>(path)
      .pipe(map((answer) => textOrBuiltIn(textKey, answer?.value)));
  }
}
