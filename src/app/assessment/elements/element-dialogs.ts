import { DestroyRef, inject, type Type } from '@angular/core';
import { MatDialog, type MatDialogConfig } from '@angular/material/dialog';
import { EventsService } from '@app/core/events/events.service';
import { AuthoringAnimationService } from '@app/player/timeline';
import { firstValueFrom } from 'rxjs';

/**
 * Gives a function that opens dialogs over the page, which waits meanwhile. They close with the element
 * that has opened them, since the time of an assessment may run out. Call it where `inject` works.
 */
export function elementDialogs() {
  const destroyRef = inject(DestroyRef);
  const dialogs = inject(MatDialog);
  const events = inject(EventsService);
  const timeline = inject(AuthoringAnimationService, { optional: true });

  return async <R>(component: Type<unknown>, config: MatDialogConfig): Promise<R | undefined> => {
    const isPlaying = timeline?.isPlaying === true;
    events.broadcast('playbackShouldPause');
    const dialog = dialogs.open<unknown, unknown, R>(component, { maxWidth: '100vw', ...config });
    const forget = destroyRef.onDestroy(() => dialog.close());
    const result = await firstValueFrom(dialog.afterClosed());
    if (destroyRef.destroyed) return undefined;
    forget();
    if (isPlaying) events.broadcast('playbackShouldResume');
    return result;
  };
}
