import { Dialog } from '@angular/cdk/dialog';
import type { Injector } from '@angular/core';

/**
 * For a page that the user is led away from: closes what was asked there. Material does it by itself only
 * when the browser's own buttons lead away.
 */
export function closeWithPage(injector: Injector): void {
  for (const dialog of [...injector.get(Dialog).openDialogs]) {
    if (dialog.config.closeOnNavigation) dialog.close();
  }
}
