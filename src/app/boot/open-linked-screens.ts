import { inject, provideEnvironmentInitializer } from '@angular/core';
import { Router } from '@angular/router';

/**
 * Lets the router open the links to screens that stand in texts, as it does its own. It doesn't number the
 * pages that the browser opens, and would lead whoever stays, when asked on leaving, back to the wrong one.
 */
export const openLinkedScreens = () =>
  provideEnvironmentInitializer(() => {
    const router = inject(Router);
    document.addEventListener('click', (event) => {
      const link = (event.target as Element).closest('a[href^="#/"]:not([target])');
      const opensWindow = event.ctrlKey || event.metaKey || event.shiftKey;
      if (!link || opensWindow || event.defaultPrevented) return;
      event.preventDefault();
      void router.navigateByUrl(link.getAttribute('href')!.slice(1));
    });
  });
