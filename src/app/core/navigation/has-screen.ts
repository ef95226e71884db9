import type { Routes } from '@angular/router';
import { pathOf } from './visit';

/** Whether the route table has an entry for an address, as far as its features' code needn't be loaded. */
export function hasScreen(routes: Routes, url: string): boolean {
  const segments = pathOf(url).split('/').filter(Boolean);
  return routes.some(({ path = '', children }) => {
    const parts = path.split('/').filter(Boolean);
    const fits = parts.every((part, index) =>
      part.startsWith(':') ? index < segments.length : part === segments[index],
    );
    if (!fits) return false;
    if (children?.length) return hasScreen(children, segments.slice(parts.length).join('/'));
    return parts.length > 0 || !segments.length;
  });
}
