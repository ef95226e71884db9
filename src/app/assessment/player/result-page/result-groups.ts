import type { AssessmentElement, AssessmentResult } from '@app/assessment/run';

export interface ResultGroup {
  title: string;
  correct: number;
  total: number;
}

/** How the groups of elements went, in the order of their titles. */
export function resultGroups(
  titles: readonly string[],
  elements: readonly AssessmentElement[],
  answers: AssessmentResult['answers'],
): ResultGroup[] {
  const isCorrect = ({ elementid }: AssessmentElement) =>
    answers.some((answer) => answer.elementid === elementid && answer.correct);
  return titles.toSorted().map((title) => {
    const members = elements.filter(({ groupTitle }) => groupTitle === title);
    return { title, correct: members.filter(isCorrect).length, total: members.length };
  });
}

/** The elements before which a run of elements outside of all groups begins. */
export const firstElementsOutsideGroups = (
  elements: readonly AssessmentElement[],
): AssessmentElement[] =>
  elements.filter(
    ({ groupId }, index) => !groupId && (index === 0 || Boolean(elements[index - 1]?.groupId)),
  );
