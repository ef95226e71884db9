/*
 * Loads exercises in which layers are dragged onto targets, and translates between the page's maps
 * and the server's format. What comes in passes through toData or contentsOf, which turn ids into
 * numbers and missing lists into empty ones. What goes out is flattened into a single string
 * before it is posted.
 */
import { Service } from '@angular/core';
import { listOf, numberOf, withNumbers, withTexts } from '@app/core/server/answers';
import type { SequenceItem } from '@app/course/sequencer';
import type { AssessmentDragndrop, AssessmentDragndropChoiceAnswer } from './element-data';
import { type AnswersOf, ElementDataService, replyOf } from './element-data.service';
import type { UrlFunction } from './element-host';

/** The dragged layers by their ids, by those of the targets that hold them. */
type TargetContents = ReadonlyMap<number, ReadonlyMap<number, unknown>>;

/** Exercises in which layers are dragged onto others. */
@Service()
export class AssessmentPlayerDragndropService extends ElementDataService<AssessmentDragndrop> {
  getAssessmentDragndropWithId(
    item: SequenceItem,
    urlFor: UrlFunction,
    index?: number,
  ): Promise<AssessmentDragndrop> {
    return this.getData('dragndrop', item, urlFor, index);
  }

  /**
   * Entries of choiceids that can't be read as numbers are dropped rather than kept as gaps, so a
   * target may end up with fewer layers than were sent, or none.
   */
  async getChoiceAnswers(...of: AnswersOf): Promise<AssessmentDragndropChoiceAnswer[]> {
    return contentsOf(await this.getAnswers('dragndrop/result/answers/v3', ...of));
  }

  /**
   * Gives the page a shape it can rely on. A count or layer id that isn't a number becomes an
   * empty string, so the fields are there in any case, but whoever calculates with them has to
   * expect both types.
   */
  protected override toData(dragndrop: AssessmentDragndrop): AssessmentDragndrop {
    return {
      ...withTexts(dragndrop, 'title', 'description'),
      choiceCountPerAnswer: numberOf(dragndrop.choiceCountPerAnswer) ?? '',
      dragDropChoices: listOf(dragndrop.dragDropChoices).map((choice) => ({
        sourceLayerId: numberOf(choice.sourceLayerId) ?? '',
        targetLayerId: numberOf(choice.targetLayerId) ?? '',
      })),
    };
  }

  /**
   * Posts the contents of all targets at once, not the last move alone.
   */
  async postAnswer(
    item: SequenceItem,
    contents: TargetContents,
    urlFor: UrlFunction,
  ): Promise<unknown> {
    const answers = this.aggregateAnswerString(contents);
    return replyOf(await this.post('dragndrop/answer', item, { answers }, urlFor));
  }

  /** "12[3,5];14[7]", where 12 and 14 are targets. */
  aggregateAnswerString(contents: TargetContents): string {
    // Targets and layers keep the order in which they were put into their maps. A target that
    // holds nothing is left out: with 12 holding 3 and 5, and 13 empty, the result is "12[3,5]".
    // If all are empty, so is the string.
    return [...contents]
      .filter(([, layers]) => layers.size > 0)
      .map(([target, layers]) => `${target}[${[...layers.keys()].join()}]`)
      .join(';');
  }
}

/** What lies in each target. */
export const contentsOf = (
  answers: AssessmentDragndropChoiceAnswer[] | null,
): AssessmentDragndropChoiceAnswer[] =>
  listOf(answers).map((target) => ({
    ...withNumbers(target, 'bucketid'),
    choiceids: listOf(target.choiceids).flatMap((id) => numberOf(id) ?? []),
  }));
