/*
 * Reads wizards from the 'wizards' slice, each by its id. The exported functions build a new
 * selector at every call, all upon the one that looks up the wizard, so callers should keep what
 * they get instead of asking for it again at each read. For an unknown id most results are
 * undefined, which templates can treat as false.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import type { WizardsState } from './wizards.reducer';

const selectWizards = createFeatureSelector<WizardsState>('wizards');

/**
 * Undefined when no wizard has the id, which is why the selectors below use `?.` or check first.
 */
const selectWizard = (id: string) =>
  createSelector(selectWizards, ({ wizards }) => wizards.find((wizard) => wizard.id === id));

export const selectWizardSteps = (id: string) =>
  createSelector(selectWizard(id), (wizard) => wizard?.steps);
export const selectWizardStepCount = (id: string) =>
  createSelector(selectWizard(id), (wizard) => wizard?.steps.length ?? 0);
export const selectWizardCurrentStepIdx = (id: string) =>
  createSelector(selectWizard(id), (wizard) => wizard?.currentStepIdx);
/** @public */
export const selectWizardCurrentStepIsFirst = (id: string) =>
  createSelector(selectWizard(id), (wizard) => wizard?.currentStepIdx === 0);

/**
 * Also undefined when the wizard has no steps.
 */
export const selectWizardCurrentStep = (id: string) =>
  createSelector(selectWizard(id), (wizard) => wizard?.steps[wizard.currentStepIdx]);
export const selectWizardCurrentStepId = (id: string) =>
  createSelector(selectWizardCurrentStep(id), (step) => step?.id);

/** Whether the user may choose the step in the list of steps. */
export const selectWizardCanGoToStep = (id: string, stepIdx: number) =>
  createSelector(
    selectWizard(id),
    (wizard) =>
      stepIdx <= 0 ||
      (wizard?.steps[stepIdx]?.lockUntilPreviousStepCompleted === true &&
        wizard.steps[stepIdx - 1]?.completed === true),
  );
/**
 * One of three is enough: the step isn't locked, needs no completion, or is completed. A step with
 * both flags set and `completed` left undefined therefore doesn't let the user go on.
 */
export const selectWizardCanGoNext = (id: string) =>
  createSelector(
    selectWizardCurrentStep(id),
    (step) =>
      step &&
      (!step.lockUntilPreviousStepCompleted || !step.requiresCompletion || step.completed === true),
  );
export const selectWizardStepIsLast = (id: string, stepIdx: number) =>
  createSelector(selectWizard(id), (wizard) => wizard && stepIdx === wizard.steps.length - 1);
export const selectWizardCurrentStepIsLast = (id: string) =>
  createSelector(
    selectWizard(id),
    (wizard) => wizard && wizard.currentStepIdx === wizard.steps.length - 1,
  );
/**
 * Being at the last step isn't enough: a required step marked false anywhere before it holds this
 * back. One whose `completed` is undefined doesn't.
 */
export const selectWizardIsComplete = (id: string) =>
  createSelector(
    selectWizard(id),
    (wizard) =>
      wizard &&
      wizard.currentStepIdx === wizard.steps.length - 1 &&
      !wizard.steps.some((step) => step.requiresCompletion && step.completed === false),
  );
