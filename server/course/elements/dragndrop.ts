/*
 * Describes a drag-and-drop element in which money is sorted into two fields, and reads the
 * answers to it. `THINGS` and `TARGETS` feed both the scoring and the page, so an id in an answer
 * string is also the id of a layer. `contentsOf` turns such a string into buckets, and `isRight`
 * compares these with the target of each thing.
 */
import { AssessmentContentType } from '../../../src/app/assessment/run/assessment-data.ts';
import type { AssessmentDragndropChoiceAnswer } from '../../../src/app/assessment/run/element-data.ts';
import type { Wording } from '../../core/texts.ts';
import type { Say } from '../pages.ts';
import { LayerType } from '../pages/page.ts';
import { elementPage, place } from './element-page.ts';
import type { DragndropElement } from './element.ts';

interface Thing {
  id: number;
  label: Wording;
  target: number;
}

const NOTES = 401;
const COINS = 402;

/**
 * Each field is 380 wide, so the first ends at 492 and leaves a gap of 40 before the second at
 * 532.
 */
const TARGETS: { id: number; label: Wording; x: number }[] = [
  { id: NOTES, label: ['Notes', 'Sedlar'], x: 112 },
  { id: COINS, label: ['Coins', 'Mynt'], x: 532 },
];

const THINGS: Thing[] = [
  { id: 411, label: ['A hundred', 'En hundralapp'], target: NOTES },
  { id: 412, label: ['A five', 'En femkrona'], target: COINS },
  { id: 413, label: ['A twenty', 'En tjugolapp'], target: NOTES },
];

/** What lies where, after an answer such as "401[411,413];402[412]". */
export const contentsOf = (answer: string): AssessmentDragndropChoiceAnswer[] =>
  [...answer.matchAll(/(\d+)\[([\d,]+)\]/g)].map(([, target, objects]) => ({
    bucketid: Number(target),
    choiceids: objects!.split(',').map(Number),
  }));

const labelled = (text: string) =>
  `<p style="margin: 0; padding: 12px 8px; font-size: 20px; text-align: center">${text}</p>`;

export const dragndrop: DragndropElement = {
  id: 33046,
  contenttype: AssessmentContentType.TYPE_DRAGNDROP,
  title: ['In its place', 'På sin plats'],
  text: ['Put the money where it belongs.', 'Lägg pengarna där de hör hemma.'],
  evaluate: true,
  // Every thing has to lie in its own target. "401[411,413];402[412]" is right;
  // "401[411];402[412]" is wrong because 413 is nowhere, and an empty answer fails for the same
  // reason.
  isRight: (answer) => {
    const contents = contentsOf(answer);
    return THINGS.every(({ id, target }) =>
      contents.some(({ bucketid, choiceids }) => bucketid === target && choiceids.includes(id)),
    );
  },
  dragDropChoices: THINGS.map(({ id, target }) => ({ sourceLayerId: id, targetLayerId: target })),
  // The things stand in a row at x 192, 416 and 640, with 32 between them. They end at y 204,
  // above the fields, which begin at 256. A fourth would start at 864 and reach 1056.
  page: (say: Say) =>
    elementPage([
      place(LayerType.TYPE_ASSESSMENT_DRAGNDROP_TITLE_LAYER, [64, 64, 640, 56]),
      place(LayerType.TYPE_ASSESSMENT_DRAGNDROP_RESET_BTN, [792, 68, 168, 44], {
        buttonbgcolor: '#5a6f73',
        buttontextcolor: '#ffffff',
        buttonfont: 'Helvetica, Arial, sans-serif',
        buttonfontsize: '16px',
      }),
      ...TARGETS.map(({ id, label, x }) =>
        place(LayerType.TYPE_TEXT, [x, 256, 380, 216], {
          id,
          label: say(label),
          bgcolor: '#e3ddd0',
          roundedCorners: true,
          htmltext: labelled(say(label)),
        }),
      ),
      ...THINGS.map(({ id, label }, index) =>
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
};
