/*
 * Keeps the list of wizards and is the place where their rules of movement are enforced: the
 * current index stays within the steps, and a held step can't be left by going forward. Apart from
 * adding and removing, changes go through one helper that copies the wizard with the id and merges
 * in what the handler returns. An empty object thus means that nothing changes.
 */
import { createReducer, on } from '@ngrx/store';
import type { Wizard } from './wizard';
import * as actions from './wizard.actions';

export interface WizardsState {
  wizards: Wizard[];
}

const initialState: WizardsState = { wizards: [] };

/** Changes the wizard with the id, if there is one. */
const changed = (
  { wizards }: WizardsState,
  id: string,
  change: (wizard: Wizard) => Partial<Wizard>,
): WizardsState => ({
  wizards: wizards.map((wizard) => (wizard.id === id ? { ...wizard, ...change(wizard) } : wizard)),
});

export const wizardsReducer = createReducer(
  initialState,
  on(actions.addWizard, ({ wizards }, { config }) => {
    // The index comes after the spread, so that an undefined one in the config can't replace the
    // 0.
    const wizard: Wizard = { ...config, currentStepIdx: config.currentStepIdx ?? 0 };
    // Replacing in place keeps one wizard for each id, on which the lookup by id relies.
    const isKnown = wizards.some(({ id }) => id === config.id);
    return {
      wizards: isKnown
        ? wizards.map((other) => (other.id === config.id ? wizard : other))
        : [...wizards, wizard],
    };
  }),
  on(actions.removeWizard, ({ wizards }, { id }) => ({
    wizards: wizards.filter((wizard) => wizard.id !== id),
  })),
  on(actions.setCurrentWizardStep, (state, { id, stepIdx }) =>
    changed(state, id, ({ steps }) => (steps[stepIdx] ? { currentStepIdx: stepIdx } : {})),
  ),
  on(actions.markCurrentWizardStep, (state, { id, completed }) =>
    changed(state, id, ({ steps, currentStepIdx }) => ({
      steps: steps.map((step, index) => (index === currentStepIdx ? { ...step, completed } : step)),
    })),
  ),
  on(actions.incrementWizardStep, (state, { id }) =>
    changed(state, id, ({ steps, currentStepIdx }) => {
      const step = steps[currentStepIdx];
      // Only an explicit false holds the wizard; undefined lets it pass. Going back and jumping to
      // a step don't look at this.
      const isHeld = step?.lockUntilPreviousStepCompleted && step.completed === false;
      return isHeld || currentStepIdx >= steps.length - 1
        ? {}
        : { currentStepIdx: currentStepIdx + 1 };
    }),
  ),
  on(actions.decrementWizardStep, (state, { id }) =>
    changed(state, id, ({ currentStepIdx }) => ({
      currentStepIdx: Math.max(0, currentStepIdx - 1),
    })),
  ),
);
