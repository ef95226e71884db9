/*
 * Describes an element in which the learner marks a spot on a picture, and scores the pins set on
 * it. `AREAS` is the one source for the scoring, the choices and the page, so moving a box changes
 * all three. Pins are compared with the boxes directly and therefore have to use the page's
 * coordinates, not those of the picture, which starts at 224, 112.
 */
import { AssessmentContentType } from '../../../src/app/assessment/run/assessment-data.ts';
import type { AssessmentHotspotPinAnswer } from '../../../src/app/assessment/run/element-data.ts';
import type { Wording } from '../../core/texts.ts';
import type { Say } from '../pages.ts';
import { FILES, LayerType } from '../pages/page.ts';
import { elementPage, place } from './element-page.ts';
import type { HotspotElement } from './element.ts';

interface Area {
  id: number;
  title: Wording;
  box: [x: number, y: number, width: number, height: number];
  isRight?: true;
}

/** What the picture of the counter shows. */
const AREAS: Area[] = [
  { id: 301, title: ['The screen', 'Skärmen'], box: [278, 193, 180, 157] },
  { id: 302, title: ['The scanner', 'Skannern'], box: [521, 265, 65, 83] },
  // A little larger than it is drawn, for fingers
  { id: 303, title: ['The drawer', 'Lådan'], box: [277, 372, 227, 84], isRight: true },
];

/** Which area each pin of an answer such as "[100,201];[12,7]" has hit. */
export function pinsOf(answer: string): AssessmentHotspotPinAnswer[] {
  // Only whole numbers match, negative ones included.
  return [...answer.matchAll(/\[(-?\d+),(-?\d+)\]/g)].map(([, left, top]) => {
    const [x, y] = [Number(left), Number(top)];
    // The edges count as hits. A pin at 300, 400 lies in the drawer, which spans x 277 to 504 and
    // y 372 to 456; one at 100, 201 hits nothing and gets -1.
    const area = AREAS.find(
      ({ box }) => x >= box[0] && x <= box[0] + box[2] && y >= box[1] && y <= box[1] + box[3],
    );
    return { x, y, choiceid: area?.id ?? -1, correct: area?.isRight ?? false };
  });
}

export const hotspot: HotspotElement = {
  id: 33045,
  contenttype: AssessmentContentType.TYPE_HOTSPOT,
  title: ['What stays closed', 'Det som ska vara stängt'],
  text: [
    'What do you close before you turn away? Mark it.',
    'Vad stänger du innan du vänder dig bort? Markera det.',
  ],
  evaluate: true,
  isRight: (answer) => {
    const pins = pinsOf(answer);
    // Exactly one pin is allowed, so covering the picture with pins doesn't help. The length check
    // also rejects an empty answer, for which `every` alone would be true.
    return pins.length === 1 && pins.every(({ correct }) => correct);
  },
  choices: AREAS.map(({ id, title, box: [x, y, width, height], isRight = false }) => ({
    choiceid: id,
    layerId: id,
    title,
    ...{ x, y, width, height },
    correct: isRight,
  })),
  page: (say: Say) =>
    elementPage([
      place(LayerType.TYPE_ASSESSMENT_HOTSPOT_TITLE_LAYER, [24, 56, 976, 56]),
      place(LayerType.TYPE_IMAGE, [224, 112, 576, 360], {
        directory: FILES,
        filename: 'counter.svg',
        defaultLabel: say(['A counter with a till', 'En disk med en kassa']),
        roundedCorners: true,
      }),
      ...AREAS.map(({ id, box }) => place(LayerType.TYPE_TEXT, box, { id })),
    ]),
};
