import { computed, inject, type Signal } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { reloadable } from '@app/core/requests/reloadable';

/**
 * What the platform's administrators have set for one widget. It's undefined until there is an answer,
 * and null for a property that isn't set or that the server doesn't tell. Call it where `inject` works:
 *
 *     private readonly order = injectWidgetProperty(this.widgetId, 'sortorder');
 */
export function injectWidgetProperty(
  widgetId: Signal<number>,
  key: string,
): Signal<string | null | undefined> {
  const web = inject(CoreWebServices);
  const answer = reloadable((id) => web.getWidgetProperty(id, key), widgetId);
  return computed(() => (answer.error() ? null : answer.value()));
}
