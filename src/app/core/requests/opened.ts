import { NavigationError, type Router } from '@angular/router';

/**
 * Waits until a screen is open, and rejects when it can't be opened. False is no failure: the user has
 * gone elsewhere meanwhile, or is on the way there already, as after a double click. The router says
 * "false" to all of this.
 */
export async function opened(router: Router, navigate: () => Promise<boolean>): Promise<boolean> {
  let failure: NavigationError | undefined;
  const watch = router.events.subscribe((event) => {
    if (event instanceof NavigationError) failure = event;
  });
  try {
    const isOpen = await navigate();
    if (failure) throw failure.error;
    return isOpen;
  } finally {
    watch.unsubscribe();
  }
}
