import { inject, provideEnvironmentInitializer } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { OutsideAddressOpener, pressedLink } from '@app/core/files/outside-address';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { fromEvent } from 'rxjs';

/**
 * Opens the links that nobody else does, above all those in what people have written: the ones to screens
 * by the router, as it does its own, and all others beside the app. A phone has no way back to it, and the
 * router doesn't number the pages that the browser opens: whoever stays, when asked on leaving, would be
 * led back to the wrong one.
 */
export const openLinks = () =>
  provideEnvironmentInitializer(() => {
    const router = inject(Router);
    const opener = inject(OutsideAddressOpener);
    const server = inject(CoreWebServices);

    /** The app's own address may have been copied from the address bar, on another device, too. */
    const screenOf = (address: string): string | undefined => {
      if (address.startsWith('#/')) return address.slice(1);
      if (!URL.canParse(address, document.baseURI)) return undefined;
      const { hostname, pathname, hash } = new URL(address, document.baseURI);
      const app = new URL(server.ngContext, document.baseURI);
      const isApp = hostname === app.hostname && pathname.startsWith(app.pathname);
      return isApp && hash.startsWith('#/') ? hash.slice(1) : undefined;
    };

    fromEvent<MouseEvent>(document, 'click')
      .pipe(takeUntilDestroyed())
      .subscribe((event) => {
        const { link, address } = pressedLink(event);
        const isEdited = (event.target as HTMLElement).isContentEditable;
        const isBrowsers =
          event.ctrlKey || event.metaKey || event.shiftKey || event.defaultPrevented;
        if (!address || isBrowsers || link?.hasAttribute('download') || isEdited) {
          return;
        }
        event.preventDefault();
        const screen = screenOf(address);
        if (screen) void router.navigateByUrl(screen);
        else if (!address.startsWith('#')) {
          opener.open(address, link?.getAttribute('target') === '_blank' ? '_blank' : undefined);
        }
      });
  });
