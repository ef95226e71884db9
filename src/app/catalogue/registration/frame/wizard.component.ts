/*
 * Puts a wizard's configuration into the store and draws its steps from what the store then says
 * about them. The component keeps no state of its own: a click dispatches the wanted index, the
 * store changes, and `steps` is computed again. Everything is looked up by the configuration's id.
 */
import { AsyncPipe } from '@angular/common';
import { Component, computed, effect, inject, input } from '@angular/core';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import {
  selectWizardCanGoToStep,
  selectWizardCurrentStepIdx,
  selectWizardSteps,
  type WizardConfig,
} from '@app/catalogue/data';
import { addWizard, setCurrentWizardStep } from '@app/catalogue/data/registration/wizard.actions';
import { type Selector, Store } from '@ngrx/store';

/** Starts a wizard, anew with each configuration, and lists its steps for the user to go back and forth. */
@Component({
  selector: 'vl-wizard',
  imports: [AsyncPipe, EnterLeaveAnimation, I18nKeyV2Pipe],
  templateUrl: './wizard.component.html',
  styleUrl: './wizard.component.scss',
})
export class WizardComponent {
  private readonly store = inject(Store);

  readonly config = input.required<WizardConfig>();
  readonly disabled = input(false);
  /** Starts the wizard without a list. */
  readonly hidden = input(false);

  /**
   * Before the effect below has added the wizard there may be no steps in the store, which gives
   * an empty list. A step that doesn't require completion never counts as done, even when
   * `completed` is true. With `disabled` set no step is open, whatever the store allows.
   */
  protected readonly steps = computed(() => {
    const { id } = this.config();
    const current = this.read(selectWizardCurrentStepIdx(id));
    return (this.read(selectWizardSteps(id)) ?? []).map((step, index) => ({
      label: step.labelI18NKey,
      isDone: step.requiresCompletion && step.completed === true,
      isCurrent: index === current,
      isOpen: !this.disabled() && this.read(selectWizardCanGoToStep(id, index)),
    }));
  });

  constructor() {
    // A required input can't be read yet while the constructor runs; the effect runs later, and
    // again whenever `config` changes.
    effect(() => this.store.dispatch(addWizard({ config: this.config() })));
  }

  protected onStepClicked(stepIdx: number): void {
    this.store.dispatch(setCurrentWizardStep({ id: this.config().id, stepIdx }));
  }

  private read<T>(selector: Selector<object, T>): T {
    // Called inside `computed`, this makes the result depend on the store, and lets the selector
    // change along with the id.
    return this.store.selectSignal(selector)();
  }
}
