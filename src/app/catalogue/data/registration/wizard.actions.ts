/*
 * Declares the actions by which wizards are added, removed and moved through their steps. Each one
 * names its wizard by id, on its own or within the config, so several wizards can live in the
 * store side by side. The wizard has to be added before the others have an effect, since the
 * reducer passes over an unknown id.
 */
import { createAction, props } from '@ngrx/store';
import type { WizardConfig } from './wizard';

export const WizardActions = {
  ADD_WIZARD_WITH_CONFIG: '[Wizard] Add config',
  REMOVE_WIZARD_WITH_CONFIG_ID: '[Wizard] Remove config',
  SET_CURRENT_STEP_IDX_WITH_CONFIG: '[Wizard] Set Curr. Step idx',
  INC_CURRENT_STEP_IDX_WITH_CONFIG: '[Wizard] Inc. Curr. Step idx',
  DEC_CURRENT_STEP_IDX_WITH_CONFIG: '[Wizard] Dec. Curr. Step idx',
  MARK_COMPLETION_WITH_CURRENT_STEP: '[Wizard] Mark Completion w/Curr. Step',
} as const;

/** Takes the place of the wizard with the same id, which so begins anew. */
export const addWizard = createAction(
  WizardActions.ADD_WIZARD_WITH_CONFIG,
  props<{ config: WizardConfig }>(),
);
export const removeWizard = createAction(
  WizardActions.REMOVE_WIZARD_WITH_CONFIG_ID,
  props<{ id: string }>(),
);
/**
 * Counts from 0. The reducer ignores an index at which there is no step.
 */
export const setCurrentWizardStep = createAction(
  WizardActions.SET_CURRENT_STEP_IDX_WITH_CONFIG,
  props<{ id: string; stepIdx: number }>(),
);
export const incrementWizardStep = createAction(
  WizardActions.INC_CURRENT_STEP_IDX_WITH_CONFIG,
  props<{ id: string }>(),
);
export const decrementWizardStep = createAction(
  WizardActions.DEC_CURRENT_STEP_IDX_WITH_CONFIG,
  props<{ id: string }>(),
);
/**
 * Applies to the step that is current when the action arrives, so it has to be dispatched before
 * moving on. Leaving out `completed` stores undefined, not true.
 */
export const markCurrentWizardStep = createAction(
  WizardActions.MARK_COMPLETION_WITH_CURRENT_STEP,
  props<{ id: string; completed?: boolean }>(),
);
