/*
 * Builds a drag-and-drop element from its texts, targets and things, and reads the answers given
 * to it. The ids of targets and things become the ids of layers on the page and return in the
 * answer text, which contentsOf() takes apart for isRight.
 */
import { AssessmentContentType } from '../../../src/app/assessment/run/assessment-data.ts';
import type { AssessmentDragndropChoiceAnswer } from '../../../src/app/assessment/run/element-data.ts';
import type { Say } from '../pages.ts';
import { LayerType } from '../pages/page.ts';
import { elementPage, place, resetButton } from './element-page.ts';
import type { DragndropElement } from './element.ts';

/** Each thing has a target of its own: in the same one, it would cover the others. */
type Exercise = Pick<DragndropElement, 'id' | 'title' | 'text' | 'targets' | 'things'>;

/** What lies where, after an answer such as "401[411,413];402[412]". */
export const contentsOf = (answer: string): AssessmentDragndropChoiceAnswer[] =>
  [...answer.matchAll(/(\d+)\[([\d,]+)\]/g)].map(([, target, objects]) => ({
    bucketid: Number(target),
    choiceids: objects!.split(',').map(Number),
  }));

/**
 * One line of text takes 22 + 30 × 1.2 + 22 = 80 pixels, just the height of a thing, so a label
 * that wraps doesn't fit.
 */
const labelled = (text: string) =>
  `<p style="margin: 0; padding: 22px 8px; font-size: 30px; line-height: 1.2; text-align: center">${text}</p>`;

/** Up to three things, and the places that they belong to. */
export const sorting = (exercise: Exercise): DragndropElement => ({
  ...exercise,
  contenttype: AssessmentContentType.TYPE_DRAGNDROP,
  evaluate: true,
  // Order doesn't matter: "403[413];401[411];402[412]" is right too. An empty answer places
  // nothing and is wrong as soon as there are things.
  isRight: (answer) => {
    const contents = contentsOf(answer);
    return exercise.things.every(({ id, target }) =>
      contents.some(({ bucketid, choiceids }) => bucketid === target && choiceids.includes(id)),
    );
  },
  // Columns are 312 wide and start at 24, 356 and 688. The third ends at 1000, like the title, so
  // a fourth would begin beyond it.
  page: (say: Say) =>
    elementPage([
      place(LayerType.TYPE_ASSESSMENT_DRAGNDROP_TITLE_LAYER, [24, 56, 976, 56]),
      resetButton,
      ...exercise.targets.map(({ id, label }, index) =>
        place(LayerType.TYPE_TEXT, [24 + index * 332, 216, 312, 252], {
          id,
          label: say(label),
          bgcolor: '#e3ddd0',
          roundedCorners: true,
          htmltext: labelled(say(label)),
        }),
      ),
      ...exercise.things.map(({ id, label }, index) =>
        place(LayerType.TYPE_TEXT, [24 + index * 332, 120, 312, 80], {
          id,
          label: say(label),
          bgcolor: '#ffffff',
          roundedCorners: true,
          dropShadow: true,
          htmltext: labelled(say(label)),
        }),
      ),
    ]),
});
