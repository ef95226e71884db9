import { computed, inject, type Signal } from '@angular/core';
import { CoreWebServices } from '../server/core-web-services';
import { reloadable } from './reloadable';

/**
 * What the installation has set for its screens, under "context". The last visit's answer comes at
 * once. It's undefined until there is an answer, and null for a setting that isn't there or that the
 * server doesn't tell. Call it where `inject` works.
 */
export function injectInstallationSetting(key: string): Signal<string | null | undefined> {
  const web = inject(CoreWebServices);
  const answer = reloadable(() => web.getCachedWsProperty$('context', key));
  return computed(() => answer.value()?.value ?? (answer.isLoading() ? undefined : null));
}
