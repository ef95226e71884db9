/*
 * Gets the values of the frontEndEnv slice from outside the store: from the server, the stored
 * user, the display and the device. An action starts the work and its result goes back as another
 * action for the reducer. The effects share no state but the stream of actions, in which
 * setAuthenticated matters twice: it cuts off a pending question about the role, and with true it
 * has the display's match sent again.
 */
import { DOCUMENT, inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import {
  catchError,
  EMPTY,
  filter,
  fromEvent,
  map,
  merge,
  mergeMap,
  of,
  startWith,
  switchMap,
  takeUntil,
  tap,
} from 'rxjs';
import { DevicePerformanceService } from '../device/device-performance.service';
import { appConfig } from '../server/app-config';
import { CoreWebServices } from '../server/core-web-services';
import { readCurrentUser } from '../server/current-user';
import { ServerWatch } from '../server/server-watch.service';
import * as env from './front-end-env.actions';
import { SMALL_DISPLAY_QUERY } from './front-end-env.selectors';
import { FrontEndEnvironmentService } from './front-end-environment.service';

export class FrontEndEnvEffects {
  private readonly actions$ = inject(Actions);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly environment = inject(FrontEndEnvironmentService);
  private readonly performance = inject(DevicePerformanceService);
  private readonly document = inject(DOCUMENT);
  private readonly watch = inject(ServerWatch);

  /**
   * A configured version '2' answers without the server. Otherwise a setAuthenticated with either
   * value ends the question without any success action, so hasOptInRole has to be dispatched after
   * it. The error is caught inside mergeMap, as it would otherwise end the outer stream and with
   * it later questions.
   */
  readonly frontEndEnvhasFrontEndV2Effect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(env.hasOptInRole),
      mergeMap(() =>
        appConfig().defaults.frontendVersion === '2'
          ? of(true)
          : this.environment.getUserhasFrontEndV2$().pipe(
              // The first screen waits for the answer, which holds until the app starts anew. So a server
              // that is starting gets half a minute.
              this.watch.keepAsking(undefined, 6),
              catchError(() => of(false)),
              // What was asked for one user must not reach the next one.
              takeUntil(this.actions$.pipe(ofType(env.setAuthenticated))),
            ),
      ),
      map((hasFrontEndV2) => env.hasOptInRoleSuccess({ hasFrontEndV2 })),
    ),
  );

  readonly frontEndEnvIsImpersonation$ = createEffect(() =>
    this.actions$.pipe(
      ofType(env.impersonate),
      mergeMap(() => {
        const user = readCurrentUser();
        // EMPTY ends only this inner stream, so the next impersonate action is still heard. A user
        // without the flag counts as not impersonated.
        return user ? of(user.userdata.impersonate ?? false) : EMPTY;
      }),
      map((impersonate) => env.impersonateSuccess({ impersonate })),
    ),
  );

  /**
   * Without "dispatch: false" the expersonate action that comes through tap would be dispatched
   * again, without end.
   */
  readonly frontEndEnvExpersonate$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(env.expersonate),
        tap(() => {
          const { location } = this.document;
          const path = `${this.coreWebServices.context}/admin/core/user/expersonate.jsf`;
          // The path is resolved against the origin alone, so the route on screen and its hash
          // don't get into the address.
          location.assign(new URL(path, location.origin));
        }),
      ),
    { dispatch: false },
  );

  readonly frontEndEnvMediaQueryMatch = createEffect(() => {
    const query = window.matchMedia(SMALL_DISPLAY_QUERY);
    // Signing out forgets the match, and the display is as small for the next user.
    const signIns = this.actions$.pipe(
      ofType(env.setAuthenticated),
      filter(({ authenticated }) => authenticated),
    );
    // The event's own content isn't used: query.matches is read anew for each emission. startWith
    // gives the first value, since 'change' tells only of later ones. Effects see an action after
    // the reducers, so the match sent at a sign-in isn't overwritten by that same action.
    return merge(fromEvent(query, 'change'), signIns).pipe(
      startWith(undefined),
      map(() => env.setMediaQueryMatcher({ matches: { [SMALL_DISPLAY_QUERY]: query.matches } })),
    );
  });

  /**
   * A new request drops a measurement that is still running, so only the latest one reports.
   */
  readonly performanceDegradationEffect$ = createEffect(() =>
    this.actions$.pipe(
      ofType(env.setDegradationLevel),
      switchMap(() => this.performance.getDegredationLevel$()),
      map((performanceDegredation) => env.setDegradationLevelSuccess({ performanceDegredation })),
    ),
  );
}
