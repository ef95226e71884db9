/*
 * Checks the plain functions behind an education plan, without Angular: which step starts open,
 * which activity comes next, and what a press on a picture does. Each is a table of cases run
 * through one assertion, so a new rule mostly means a new row.
 */
import type { Activity } from '../data';
import { getActivityToStart, initSteps, type Press, pressOnPicture } from './education-plan';

/**
 * Step 2 is the first that isn't PASSED, so it opens unless a remembered step is found.
 */
const PLAN: Activity = {
  children: [
    { classid: 1, status: 'PASSED' },
    { classid: 2, status: 'IN_PROGRESS' },
    { classid: 3, status: 'NOT_STARTED' },
  ],
};
const ALL_PASSED: Activity = { children: [{ classid: 1, status: 'PASSED' }] };

describe('an education plan', () => {
  it.each<[string, Activity, number | undefined, number[]]>([
    ['where the learner stands', PLAN, undefined, [2]],
    ['where the learner was, though it is passed', PLAN, 1, [1]],
    ['where the learner stands when the remembered step is gone', PLAN, 9, [2]],
    ['nowhere when all is passed', ALL_PASSED, undefined, []],
  ])('starts open %s', (_, plan, remembered, open) => {
    // A remembered 1 opens step 1 although it is passed, while 9 matches no step and falls back to
    // step 2.
    const steps = initSteps(plan, remembered);
    expect(steps.filter(({ expanded }) => expanded).map(({ id }) => id)).toEqual(open);
  });

  const passed: Activity = { passed: true };
  const next: Activity = { passed: false, title: 'next' };
  // Not passed, yet nothing the learner can do: it is skipped within its step.
  const inReview: Activity = { passed: false, type: 'ASSIGNMENT_SESSION', status: 'IN_REVIEW' };

  it.each<[string, Activity[], Activity | undefined]>([
    [
      'the first in the first step that is left',
      [
        { passed: true, children: [next] },
        { passed: false, children: [passed, inReview, next] },
      ],
      next,
    ],
    [
      'nothing while the current step waits for a review',
      [
        { passed: false, children: [passed, inReview] },
        { passed: false, children: [next] },
      ],
      undefined,
    ],
    ['nothing of which nobody knows whether it is passed', [{ children: [next] }], undefined],
  ])('goes on with %s', (_, children, expected) => {
    // Compares by identity, so the function has to return the very object from the plan and not a
    // copy.
    expect(getActivityToStart({ children })).toBe(expected);
  });

  // The second column is for desktops, the third for phones. PERCIPIO turns from launch to open
  // there, and a GO1 course that can be restarted has no action on desktops only.
  it.each<[Activity, Press | undefined, Press | undefined]>([
    [{ type: 'SEQUENCER' }, 'launch', 'launch'],
    [{ type: 'SEQUENCER', hideReadmore: false }, 'open', 'launch'],
    [{ type: 'SEQUENCER', open: false }, undefined, undefined],
    [{ type: 'PERCIPIO' }, 'launch', 'open'],
    [{ type: 'GO1', expiryHolder: { restartEnabled: true } }, undefined, 'open'],
    [{ type: 'WEBCONFERENCE' }, 'open', undefined],
    [{ type: 'EDUCATIONPLAN' }, undefined, undefined],
  ])('does with a press on the picture of %j: %s, on phones %s', (changes, desktop, phone) => {
    // Open by default, and a row may overrule that: with open false, neither device gets an
    // action.
    const activity: Activity = { open: true, ...changes };
    expect([pressOnPicture(activity, false), pressOnPicture(activity, true)]).toEqual([
      desktop,
      phone,
    ]);
  });
});
