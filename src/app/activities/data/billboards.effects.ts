/*
 * Fetches the billboards through the service and hands the bare items to the reducer, with the
 * items that are still up to date given as already known.
 */
import { inject } from '@angular/core';
import { loadEffect } from '@app/core/requests/load-effect';
import { map } from 'rxjs';
import { ActivitiesV2Service } from './activities-v2.service';
import * as actions from './billboards.actions';
import { selectCurrentBillboardItems } from './billboards.selectors';

export class BillboardEffects {
  private readonly activities = inject(ActivitiesV2Service);

  readonly billboardGetBillboardsEffect$ = loadEffect({
    on: actions.getBillboards,
    // Compares the whole address, so longer ones such as those below readmore don't match.
    refreshOn: (address) => address === 'v2/activities',
    known: selectCurrentBillboardItems,
    request: () => this.activities.getBillboards$().pipe(map(({ items }) => items)),
    success: (items) => actions.getBillboardsSuccess({ billboards: { items } }),
  });
}
