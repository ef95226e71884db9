/*
 * Turns the action for going to the front into a call of the route service.
 */
import { inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { tap } from 'rxjs';
import { BootstrapRouteService } from '../services/bootstrap-route.service';
import { navigateToFront } from './navigation.actions';

export class NavigateToFrontEffects {
  private readonly actions$ = inject(Actions);
  private readonly bootstrapRoute = inject(BootstrapRouteService);

  /**
   * Since tap passes the action on, dispatching the result would trigger this effect again without
   * end.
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
