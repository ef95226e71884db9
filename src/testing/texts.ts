import type { Provider } from '@angular/core';
import { Ri18nService } from '@app/core/texts/ri18n.service';

/**
 * Lets each text of the interface read as its key, without the plugin: "core::back" is "back". What a
 * service or component asks for one by one comes from the test's server: '/core/back': { value: 'Back' }.
 */
export const textsByKey: Provider = {
  provide: Ri18nService,
  useFactory: () =>
    Object.assign(new Ri18nService(), { getplugin: (_plugin: string, key: string) => key }),
};
