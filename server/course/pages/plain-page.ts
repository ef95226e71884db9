import type { PagePlaybackData } from '../../../src/app/player/page-data/page-data.ts';
import { escapeHtml } from '../../core/page.ts';
import { Effect, LayerType, pageOf } from './page.ts';

/** A page that says only what it's called. */
export const plainPage = (title: string): PagePlaybackData =>
  pageOf([
    {
      type: LayerType.TYPE_TEXT,
      x: 112,
      y: 200,
      width: 800,
      height: 180,
      htmltext: `<p style="font-size: 48px; text-align: center">${escapeHtml(title)}</p>`,
      enters: [0, Effect.EVENT_EFFECT_FADE_IN],
    },
  ]);
