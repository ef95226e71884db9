import type { PagePlaybackData } from '../../../src/app/player/page-data/page-data.ts';
import { Effect, LayerType, pageOf, type PageLayer } from '../pages/page.ts';

const atOnce = { enters: [0, Effect.EVENT_EFFECT_FADE_IN] as [number, number] };

export const place = (
  type: number,
  [x, y, width, height]: [x: number, y: number, width: number, height: number],
  others: Partial<PageLayer> = {},
): PageLayer => ({ type, x, y, width, height, ...atOnce, ...others });

const button = (type: number, x: number): PageLayer =>
  place(type, [x, 490, 200, 44], {
    buttonbgcolor: '#1d5c63',
    buttontextcolor: '#ffffff',
    buttonfont: 'Helvetica, Arial, sans-serif',
    buttonfontsize: '18px',
  });

/** Leads to the overview of all answers. */
export const statusButton = button(LayerType.TYPE_ASSESSMENT_STATUS_BTN, 412);

/** A page with these layers above its buttons. */
export const elementPage = (layers: PageLayer[]): PagePlaybackData =>
  pageOf(
    [
      place(LayerType.TYPE_ASSESSMENT_QUESTION_NUMBER, [392, 16, 240, 32]),
      place(LayerType.TYPE_ASSESSMENT_TIMER_LAYER, [872, 16, 120, 32]),
      ...layers,
      button(LayerType.TYPE_ASSESSMENT_PREV_BTN, 32),
      button(LayerType.TYPE_ASSESSMENT_NEXT_BTN, 792),
    ],
    { backgroundcolor: '#f4f1ea' },
  );

/** The element as one list. */
export const standardPage = (...others: PageLayer[]): PagePlaybackData =>
  elementPage([
    place(LayerType.TYPE_ASSESSMENT_STD_LAYOUT, [112, 64, 800, 400], { bgcolor: '#ffffff' }),
    ...others,
  ]);
