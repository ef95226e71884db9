import { inject, type Signal } from '@angular/core';
import { MatDialog } from '@angular/material/dialog';
import { attempt } from '@app/core/requests/attempt';
import { injectTurns } from '@app/core/requests/turns';
import { firstValueFrom } from 'rxjs';
import { ActivitiesService, type Activity } from '../data';
import { type Renewal, RenewalDialogComponent } from './renewal-dialog.component';

export interface ActivityRenewal {
  /** A new cycle is on its way. */
  readonly isRunning: Signal<boolean>;
  /** Resolves with true when the user would rather see the activity as it is. */
  ask(activity: Activity): Promise<boolean>;
}

interface RenewalOptions extends Omit<Renewal, 'passedDate'> {
  /** Opens the activity's new cycle. */
  open: (fresh: Activity) => unknown;
  /** Loads anew the activity that may have been renewed. */
  reload: () => void;
}

/** For the page of an activity that has to be repeated: asks first, and then starts its new cycle. */
export function activityRenewal({ open, reload, ...question }: RenewalOptions): ActivityRenewal {
  const activities = inject(ActivitiesService);
  const dialogs = inject(MatDialog);
  const nextCycle = injectTurns();
  const renewal = attempt(async (cycleuserid: number) => {
    const current = nextCycle();
    await open(await current(activities.restartRecurrentTrainingCycle(cycleuserid)));
  }, reload);
  return {
    isRunning: renewal.isRunning,
    ask: async ({ passedDate, expiryHolder }) => {
      const dialog = dialogs.open<unknown, Renewal, true | 'preview'>(RenewalDialogComponent, {
        data: { ...question, passedDate },
        width: '400px',
      });
      const answer = await firstValueFrom(dialog.afterClosed());
      const cycle = expiryHolder?.cycleuserid;
      if (answer === true && cycle !== undefined) await renewal.run(cycle);
      return answer === 'preview';
    },
  };
}
