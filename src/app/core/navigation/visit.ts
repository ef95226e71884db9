import type { Navigation } from '@angular/router';

/** Marks a navigation as one that leads back. The histories of both front ends know it. */
export const LEADS_BACK = { backNavigation: true };

/** Whether the app's own way leads back, or the browser's. */
export const leadsBack = (navigation: Navigation | null): boolean =>
  navigation?.trigger === 'popstate' || navigation?.extras.state?.['backNavigation'] === true;

/** The address without its query, which doesn't make another screen of it. */
export const pathOf = (url: string): string => url.replace(/\?.*/, '');
