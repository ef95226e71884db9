import type { Provider } from '@angular/core';
import { Ri18nService } from '@app/core/texts/ri18n.service';

/**
 * Lets each text of the interface read as its key, without the plugin: "core::back" is "back". Those in the
 * language of a course come one by one, from the test's server: '/core/back': { value: 'Back' }.
 */
export const textsByKey: Provider = {
  provide: Ri18nService,
  useFactory: () =>
    Object.assign(new Ri18nService(), { getplugin: (_plugin: string, key: string) => key }),
};
