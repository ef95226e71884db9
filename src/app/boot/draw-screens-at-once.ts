import { ApplicationRef, inject, provideEnvironmentInitializer } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';

/**
 * Draws a new screen in the very step that opens it. Left to the next frame, its elements may flash
 * up for a moment before their entrance begins.
 */
export const drawScreensAtOnce = () =>
  provideEnvironmentInitializer(() => {
    const application = inject(ApplicationRef);
    inject(Router).events.subscribe((event) => {
      if (event instanceof NavigationEnd) application.tick();
    });
  });
