/*
 * Runs the wizard actions through the real reducer and reads the outcome with the selectors. The
 * setup adds a wizard of three locked steps, none completed, and hands out shortcuts for the
 * actions that the tests repeat.
 */
import { startSlices } from '@testing/slice';
import * as actions from './wizard.actions';
import { selectWizardCanGoToStep, selectWizardCurrentStepIdx } from './wizard.selectors';
import { wizardsReducer } from './wizards.reducer';

function start() {
  const { store } = startSlices({ wizards: wizardsReducer });
  const id = 'tour';
  const step = { labelI18NKey: '', lockUntilPreviousStepCompleted: true, requiresCompletion: true };
  // Has to be false and not left out, since the reducer holds a step only then.
  const steps = ['A', 'B', 'C'].map((name) => ({ ...step, id: name, completed: false }));
  const add = () => store.dispatch(actions.addWizard({ config: { id, steps } }));
  const complete = () => store.dispatch(actions.markCurrentWizardStep({ id, completed: true }));
  const next = () => store.dispatch(actions.incrementWizardStep({ id }));
  add();
  return {
    store,
    id,
    add,
    complete,
    next,
    current: store.selectSignal(selectWizardCurrentStepIdx(id)),
  };
}

// The first `next` is held at A. Completing A and B leads to index 2, where C is both incomplete
// and last. There is no step 3, and three steps back from 2 stop at 0.
it('a wizard stays within its steps, and at one that is not completed', () => {
  const { store, id, add, complete, next, current } = start();
  next();
  expect(current()).toBe(0);
  complete();
  next();
  complete();
  next();
  next();
  expect(current()).toBe(2);
  store.dispatch(actions.setCurrentWizardStep({ id, stepIdx: 3 }));
  expect(current()).toBe(2);
  for (let i = 0; i < 3; i++) store.dispatch(actions.decrementWizardStep({ id }));
  expect(current()).toBe(0);

  next();
  // A was still completed, so the wizard stood at 1. Adding it again brings back index 0 and the
  // incomplete steps, so the following `next` is held.
  add();
  next();
  expect(current()).toBe(0);
});

it('the user can choose the steps up to the first that is not completed', () => {
  const { store, id, complete } = start();
  complete();
  const open = [0, 1, 2].map((step) => store.selectSignal(selectWizardCanGoToStep(id, step))());
  expect(open).toEqual([true, true, false]);
});
