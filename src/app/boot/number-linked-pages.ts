import { inject, provideEnvironmentInitializer } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';

/** The router's own name for a page's place in the browser's history. */
interface NumberedPage {
  ɵrouterPageId?: number;
}

/**
 * The router numbers the pages that it opens, to lead back to the right one whoever stays when asked
 * on leaving. A page that a plain link or a typed address opens has no number, so it gets one here.
 */
export const numberLinkedPages = () =>
  provideEnvironmentInitializer(() => {
    let current = 0;
    inject(Router).events.subscribe((event) => {
      if (event instanceof NavigationEnd) {
        current = (history.state as NumberedPage | null)?.ɵrouterPageId ?? current;
      }
    });
    // It has to be there before the router hears of the page.
    const number = ({ state }: PopStateEvent) => {
      const page: NumberedPage = { ɵrouterPageId: current + 1 };
      if (state === null) history.replaceState(page, '');
    };
    window.addEventListener('popstate', number, { capture: true });
  });
