import { EnvironmentInjector, inject, runInInjectionContext, Service } from '@angular/core';
import { EffectSources } from '@ngrx/effects';

/**
 * Starts the effects of all features, once. They are most of the store's code, and the sign-in does
 * without them.
 */
@Service()
export class FeatureEffectsLoader {
  private readonly injector = inject(EnvironmentInjector);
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
    const { featureEffects } = await import('./feature-effects');
    runInInjectionContext(this.injector, () => {
      for (const Effects of featureEffects) this.sources.addEffects(new Effects());
    });
  }
}
