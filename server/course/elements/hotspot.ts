import { AssessmentContentType } from '../../../src/app/assessment/run/assessment-data.ts';
import type { AssessmentHotspotPinAnswer } from '../../../src/app/assessment/run/element-data.ts';
import type { Wording } from '../../core/texts.ts';
import { LayerType } from '../pages/page.ts';
import { elementPage, place } from './element-page.ts';
import type { HotspotElement } from './element.ts';

interface Area {
  id: number;
  title: Wording;
  box: [x: number, y: number, width: number, height: number];
  colour: string;
  isRight?: true;
}

/** A till, drawn with plain boxes. */
const AREAS: Area[] = [
  { id: 301, title: ['The screen', 'Skärmen'], box: [392, 152, 240, 120], colour: '#1d5c63' },
  { id: 302, title: ['The scanner', 'Skannern'], box: [152, 232, 120, 88], colour: '#5a6f73' },
  {
    id: 303,
    title: ['The drawer', 'Lådan'],
    box: [312, 360, 400, 96],
    colour: '#8a5a2b',
    isRight: true,
  },
];

/** Which area each pin of an answer such as "[100,201];[12,7]" has hit. */
export function pinsOf(answer: string): AssessmentHotspotPinAnswer[] {
  return [...answer.matchAll(/\[(-?\d+),(-?\d+)\]/g)].map(([, left, top]) => {
    const [x, y] = [Number(left), Number(top)];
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
    return pins.length === 1 && pins.every(({ correct }) => correct);
  },
  choices: AREAS.map(({ id, title, box: [x, y, width, height], isRight = false }) => ({
    choiceid: id,
    layerId: id,
    title,
    ...{ x, y, width, height },
    correct: isRight,
  })),
  page: () =>
    elementPage([
      place(LayerType.TYPE_ASSESSMENT_HOTSPOT_TITLE_LAYER, [64, 72, 896, 56]),
      place(LayerType.TYPE_TEXT, [488, 272, 48, 88], { bgcolor: '#404041' }),
      ...AREAS.map(({ id, box, colour }) =>
        place(LayerType.TYPE_TEXT, box, { id, bgcolor: colour, roundedCorners: true }),
      ),
    ]),
};
