import { AssessmentContentType } from '../../../src/app/assessment/run/assessment-data.ts';
import type { AssessmentDragndropChoiceAnswer } from '../../../src/app/assessment/run/element-data.ts';
import type { Say } from '../pages.ts';
import { LayerType } from '../pages/page.ts';
import { elementPage, place } from './element-page.ts';
import type { DragndropElement } from './element.ts';

/** Up to two targets and three things have room on a page. */
type Exercise = Pick<DragndropElement, 'id' | 'title' | 'text' | 'targets' | 'things'>;

/** What lies where, after an answer such as "401[411,413];402[412]". */
export const contentsOf = (answer: string): AssessmentDragndropChoiceAnswer[] =>
  [...answer.matchAll(/(\d+)\[([\d,]+)\]/g)].map(([, target, objects]) => ({
    bucketid: Number(target),
    choiceids: objects!.split(',').map(Number),
  }));

const labelled = (text: string) =>
  `<p style="margin: 0; padding: 16px 8px; font-size: 20px; text-align: center">${text}</p>`;

/** Things that belong to one of two places. */
export const sorting = (exercise: Exercise): DragndropElement => ({
  ...exercise,
  contenttype: AssessmentContentType.TYPE_DRAGNDROP,
  evaluate: true,
  isRight: (answer) => {
    const contents = contentsOf(answer);
    return exercise.things.every(({ id, target }) =>
      contents.some(({ bucketid, choiceids }) => bucketid === target && choiceids.includes(id)),
    );
  },
  page: (say: Say) =>
    elementPage([
      place(LayerType.TYPE_ASSESSMENT_DRAGNDROP_TITLE_LAYER, [64, 64, 640, 56]),
      place(LayerType.TYPE_ASSESSMENT_DRAGNDROP_RESET_BTN, [792, 68, 168, 44], {
        buttonbgcolor: '#5a6f73',
        buttontextcolor: '#ffffff',
        buttonfont: 'Helvetica, Arial, sans-serif',
        buttonfontsize: '16px',
      }),
      ...exercise.targets.map(({ id, label }, index) =>
        place(LayerType.TYPE_TEXT, [112 + index * 420, 256, 380, 216], {
          id,
          label: say(label),
          bgcolor: '#e3ddd0',
          roundedCorners: true,
          htmltext: labelled(say(label)),
        }),
      ),
      ...exercise.things.map(({ id, label }, index) =>
        place(LayerType.TYPE_TEXT, [192 + index * 224, 152, 192, 52], {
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
