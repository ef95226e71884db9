/*
 * Turns the choices of an exercise and the learner's saved answers into one entry for each
 * distinct object, even if several choices name it.
 */
import type { AssessmentDragndrop, AssessmentDragndropChoiceAnswer } from '@app/assessment/run';

/** Where the learner has put an object, or could have. Nothing stands for "in no target". */
export type Target = number | undefined;

/** One object, on the result page. */
export interface AssessmentDragndropResultEntry {
  sourceLayerId: number;
  targetLayerId: Target;
  isCorrect: boolean;
  alternativePossibleAnswers: Target[];
}

export function resultsOf(
  { dragDropChoices }: Pick<AssessmentDragndrop, 'dragDropChoices'>,
  answers: readonly AssessmentDragndropChoiceAnswer[],
): AssessmentDragndropResultEntry[] {
  const objects = new Set(
    dragDropChoices.flatMap(({ sourceLayerId }) => (sourceLayerId === '' ? [] : sourceLayerId)),
  );
  return [...objects].map((sourceLayerId) => {
    const target = answers.find(({ choiceids }) => choiceids.includes(sourceLayerId))?.bucketid;
    // An object with choices for targets 1 and 2 gets [1, 2]. One whose choice has '' gets
    // [undefined], which matches the undefined of an object that no answer holds, so leaving it
    // alone is correct.
    const right = dragDropChoices
      .filter((choice) => choice.sourceLayerId === sourceLayerId)
      .map(({ targetLayerId }) => (targetLayerId === '' ? undefined : targetLayerId));
    return {
      sourceLayerId,
      targetLayerId: target,
      isCorrect: right.includes(target),
      alternativePossibleAnswers: right,
    };
  });
}
