import type { PagePlaybackData } from '../../../src/app/player/page-data/page-data.ts';
import { Effect, LayerType, pageOf, type PageLayer } from '../pages/page.ts';

const atOnce = { enters: [0, Effect.EVENT_EFFECT_FADE_IN] as [number, number] };

export const place = (
  type: number,
  [x, y, width, height]: [x: number, y: number, width: number, height: number],
  others: Partial<PageLayer> = {},
): PageLayer => ({ type, x, y, width, height, ...atOnce, ...others });

/** High enough for a finger on an upright phone. Only what leads on has the strong colour. */
const button = (type: number, x: number, [colour, letters] = ['#d3dedc', '#1b3d42']): PageLayer =>
  place(type, [x, 484, 312, 80], {
    buttonbgcolor: colour,
    buttontextcolor: letters,
    buttonfont: 'Helvetica, Arial, sans-serif',
    // As large as those of the question
    buttonfontsize: 'var(--stage-letters)',
  });

/** Between the others. */
const middleButton = (type: number): PageLayer => button(type, 356);

/** Leads to the overview of all answers. */
export const statusButton = middleButton(LayerType.TYPE_ASSESSMENT_STATUS_BTN);
export const resetButton = middleButton(LayerType.TYPE_ASSESSMENT_DRAGNDROP_RESET_BTN);

/** A page with these layers above its buttons. */
export const elementPage = (layers: PageLayer[]): PagePlaybackData =>
  pageOf(
    [
      place(LayerType.TYPE_ASSESSMENT_QUESTION_NUMBER, [356, 8, 312, 44]),
      place(LayerType.TYPE_ASSESSMENT_TIMER_LAYER, [688, 8, 312, 44]),
      ...layers,
      button(LayerType.TYPE_ASSESSMENT_PREV_BTN, 24),
      button(LayerType.TYPE_ASSESSMENT_NEXT_BTN, 688, ['#1d5c63', '#ffffff']),
    ],
    { backgroundcolor: '#f4f1ea' },
  );

/** The element as one list. */
export const standardPage = (...others: PageLayer[]): PagePlaybackData =>
  elementPage([
    place(LayerType.TYPE_ASSESSMENT_STD_LAYOUT, [24, 56, 976, 416], { bgcolor: '#ffffff' }),
    ...others,
  ]);
