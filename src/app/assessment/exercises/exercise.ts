import { afterRenderEffect, computed, Directive, inject, input, untracked } from '@angular/core';
import { AnsweringPart } from '@app/assessment/elements';
import { RuntimeService } from '@app/core/events/runtime.service';
import type { Reloadable } from '@app/core/requests/reloadable';
import type { LayerEventRecord, LayerRecord, TriggerRecord } from '@app/player/page-data';
import { AuthoringAnimationService } from '@app/player/timeline';

/**
 * An exercise in which the learner uses the page itself. It covers the whole page; on the result page, it
 * is the list of what came of it.
 */
@Directive()
export abstract class Exercise<State> extends AnsweringPart {
  /** A page outside of this app may have none. */
  protected readonly animation = inject(AuthoringAnimationService, { optional: true });
  protected readonly runtime = inject(RuntimeService);

  /** Those of the page, which the exercise may move. */
  readonly layers = input<LayerRecord[]>();
  readonly events = input<LayerEventRecord[]>();
  readonly triggers = input<TriggerRecord[]>();

  protected abstract readonly state: Reloadable<State>;
  override readonly isReady = computed(() => !this.state.isLoading());
  private savedAnswer = '';

  constructor() {
    super();
    const watch = afterRenderEffect(() => {
      const state = this.state.value();
      const layers = this.layers();
      if (state === undefined || !layers?.length || this.context().isResult) return;
      watch.destroy();
      untracked(() => {
        this.start(state, layers);
        this.savedAnswer = this.answer();
      });
    });
  }

  /** The page with its layers is there, and what the learner has answered before. */
  protected abstract start(state: State, layers: LayerRecord[]): void;

  /** As the server takes it. */
  protected abstract answer(): string;

  override hasChanged(): boolean {
    return this.answer() !== this.savedAnswer;
  }

  protected override onReady(): void {
    if (this.context().isResult) {
      this.eventBus.broadcast('AssessmentResultLoadedForElementNotification');
      return;
    }
    // The page waits for its exercise.
    this.eventBus.broadcast('authoringLayerDidInitializeNotification', undefined, {
      isRegistering: true,
    });
  }

  protected override isLoaded(): boolean {
    return this.state.value() !== undefined;
  }

  /** How large one of the page's pixels is drawn. */
  protected get scaleFactor(): number {
    return this.runtime.getValueForKey('courseplayerAppliedScaleFactor') ?? 1;
  }
}
