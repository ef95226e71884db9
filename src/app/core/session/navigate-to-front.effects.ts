/*
 * Has the bootstrap route service go to the front whenever a navigateToFront action passes through
 * the store.
 */
import { inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { tap } from 'rxjs';
import { navigateToFront } from '../navigation/navigation.actions';
import { BootstrapRouteService } from './bootstrap-route.service';

export class NavigateToFrontEffects {
  private readonly actions$ = inject(Actions);
  private readonly bootstrapRoute = inject(BootstrapRouteService);

  /**
   * Without `dispatch: false`, the action that tap passes on would be dispatched again and start
   * this effect anew, without end.
   */
  readonly navigateToFront$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(navigateToFront),
        tap(() => this.bootstrapRoute.navigateToFront()),
      ),
    { dispatch: false },
  );
}
