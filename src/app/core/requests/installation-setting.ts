import { computed, inject, type Signal } from '@angular/core';
import { CoreWebServices } from '../server/core-web-services';
import { reloadable } from './reloadable';

/**
 * What the installation has set for its screens, under "context". The last visit's answer comes at
 * once. It's undefined until there is an answer, and null for a setting that isn't there. What counts
 * when the server doesn't tell can be given. Call it where `inject` works.
 */
export function injectInstallationSetting(
  key: string,
  untold: string | null = null,
): Signal<string | null | undefined> {
  const web = inject(CoreWebServices);
  const answer = reloadable(() => web.getCachedWsProperty$('context', key));
  return computed(() => {
    const told = answer.value();
    // The last visit may also have told that there is none.
    if (told) return told.value ?? null;
    return answer.isLoading() ? undefined : untold;
  });
}
