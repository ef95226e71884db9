/*
 * Carries setRuntimeValue actions from the store into RuntimeService, so that dispatched and
 * direct writes end in the same registry.
 */
import { inject } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { tap } from 'rxjs';
import { setRuntimeValue } from './runtime-service.actions';
import { RuntimeService } from './runtime.service';

export class RuntimeServiceEffects {
  private readonly actions$ = inject(Actions);
  private readonly runtime = inject(RuntimeService);

  /**
   * tap passes the same action on, so without dispatch: false NgRx would dispatch it again,
   * endlessly.
   */
  readonly runtimeServiceSet$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(setRuntimeValue),
        tap(({ key, value }) => this.runtime.setValueWithKey(key, value)),
      ),
    { dispatch: false },
  );
}
