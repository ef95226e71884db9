/*
 * Connects the store front's actions with the server and the router. The widget is loaded first,
 * and its follow-up asks for the items only if there is a widget, because their request needs the
 * widget's id from the store. Navigation is a mere side effect that puts no new action into the
 * store.
 */
import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { loadEffect } from '@app/core/requests/load-effect';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { tap } from 'rxjs';
import * as actions from './features.actions';
import { selectStoreFrontWidget, selectStoreFrontWidgetId } from './features.selectors';
import { FeaturesService } from './features.service';

export class FeaturesEffects {
  private readonly actions$ = inject(Actions);
  private readonly features = inject(FeaturesService);
  private readonly router = inject(Router);
  private readonly widgetId = inject(Store).selectSignal(selectStoreFrontWidgetId);

  readonly featuresGetStoreFrontWidgetEffect$ = loadEffect({
    on: actions.getStoreFrontWidget,
    refreshOn: (address) => address === 'v2/activities',
    known: selectStoreFrontWidget,
    // A dashboard without a store front is an answer, too.
    request: () => this.features.getStoreFrontWidget$(),
    success: (storeFrontWidget) => actions.getStoreFrontWidgetSuccess({ storeFrontWidget }),
    followUp: (widget) => (widget ? [actions.getStoreFrontItems()] : []),
  });

  /** They're only asked for with a store front that has just come, or once more after a failure. */
  readonly featuresGetFeatureItemsEffect$ = loadEffect({
    on: actions.getStoreFrontItems,
    // The id is read when the request is made, not when the effect is set up. The `!` relies on
    // the order of the loads: the widget has to be in the store before its items are asked for.
    request: () => this.features.getStoreFrontItemsWithDeviceType$(this.widgetId()!),
    success: (featureItems) => actions.getStoreFrontItemsSuccess({ featureItems }),
  });

  /**
   * The text "a/b/3" becomes the segments "a", "b" and "3", while an array goes to the router as
   * it is. `tap` passes the action on, so without `dispatch: false` the same action would be
   * dispatched again and again.
   */
  readonly featuresNavigateToItemRoute$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(actions.navigateToItemRoute),
        tap(({ route }) =>
          this.router.navigate(typeof route === 'string' ? route.split('/') : route),
        ),
      ),
    { dispatch: false },
  );
}
