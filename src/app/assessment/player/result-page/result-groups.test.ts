/*
 * Checks how answers are tallied for each group and where runs of ungrouped elements start, both
 * against one shared list of six elements.
 */
import type { AssessmentElement } from '@app/assessment/run';
import { firstElementsOutsideGroups, resultGroups } from './result-groups';

/**
 * The index becomes the elementid, so ids 1 and 5 belong to B and id 2 to A.
 */
const elements = ['', 'B', 'A', '', '', 'B'].map(
  (group, elementid) => ({ elementid, groupTitle: group, groupId: group }) as AssessmentElement,
);

it('counts what was right in each group, in the order of their titles', () => {
  const answers = [1, 2].map((elementid) => ({ elementid, correct: true }));
  expect(resultGroups(['B', 'A'], elements, answers)).toEqual([
    { title: 'A', correct: 1, total: 1 },
    { title: 'B', correct: 1, total: 2 },
  ]);
});

it('finds where elements outside of all groups begin', () => {
  const first = firstElementsOutsideGroups(elements).map(({ elementid }) => elementid);
  expect(first).toEqual([0, 3]);
});
