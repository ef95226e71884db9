import { DOCUMENT, inject } from '@angular/core';
import type { NavigationError } from '@angular/router';
import { FailureNotice } from '@app/core/requests/failure-notice.service';

/**
 * Starts the app anew on the requested screen when the platform was updated meanwhile: the files of
 * screens that the running version hasn't shown yet are gone then. Otherwise the network is at fault,
 * and the user, who sees nothing happen, is told.
 */
export function startNewVersion({ error, url }: NavigationError): void {
  // A file that can't be loaded is a type error in every browser.
  if (!(error instanceof TypeError)) return;
  const document = inject(DOCUMENT);
  const notice = inject(FailureNotice);
  void isOutdated(document).then((outdated) => {
    if (!outdated) return notice.tell();
    document.location.hash = url;
    document.location.reload();
    return undefined;
  });
}

/** Whether the server's page starts another version than this one. */
async function isOutdated({ location, scripts }: Document): Promise<boolean> {
  const main = [...scripts].find(({ type }) => type === 'module')?.getAttribute('src');
  try {
    const page = await fetch(location.pathname, { cache: 'no-cache' });
    return page.ok && !!main && !(await page.text()).includes(main);
  } catch {
    return false;
  }
}
