import { EnvironmentInjector, inject, runInInjectionContext, Service } from '@angular/core';
import { EffectSources } from '@ngrx/effects';
import { ReducerManager } from '@ngrx/store';

/**
 * Adds the slices and effects of all features to the store, once. They are most of the store's code,
 * and the sign-in does without them.
 */
@Service()
export class FeatureStoreLoader {
  private readonly injector = inject(EnvironmentInjector);
  private readonly reducers = inject(ReducerManager);
  private readonly sources = inject(EffectSources);
  private loading?: Promise<void>;

  load(): Promise<void> {
    this.loading ??= this.start().catch((error: unknown) => {
      this.loading = undefined;
      throw error;
    });
    return this.loading;
  }

  private async start(): Promise<void> {
    const { featureEffects, featureReducers } = await import('./feature-store');
    this.reducers.addReducers(featureReducers);
    runInInjectionContext(this.injector, () => {
      for (const Effects of featureEffects) this.sources.addEffects(new Effects());
    });
  }
}
