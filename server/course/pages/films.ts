/*
 * Puts two films side by side under a heading, with a line of text below them. A film layer
 * carries only its platform's type and a clip id, with no directory or file name.
 */
import type { PagePlaybackData } from '../../../src/app/player/page-data/page-data.ts';
import type { Say } from '../pages.ts';
import { Effect, heading, LayerType, pageOf, type PageLayer } from './page.ts';

/**
 * The id also picks the column: 10 stands at 24, any other at 524. With a width of 476 the first
 * ends at 500, and a third film would cover the second.
 */
const film = (id: number, type: number, clipid: string): PageLayer => ({
  id,
  type,
  clipid,
  x: id === 10 ? 24 : 524,
  y: 120,
  width: 476,
  height: 268,
  autoplay: false,
  enters: [0, Effect.EVENT_EFFECT_FADE_IN],
  leaves: [60, Effect.EVENT_EFFECT_FADE_OUT],
});

/** Films that the browser fetches from their own platforms. */
export const films = (say: Say): PagePlaybackData =>
  pageOf([
    heading(say(['Films from elsewhere', 'Filmer från andra håll'])),
    film(10, LayerType.TYPE_VIMEO, '76979871'),
    film(11, LayerType.TYPE_YOUTUBE, 'M7lc1UVf-VE'),
    {
      type: LayerType.TYPE_TEXT,
      x: 24,
      y: 420,
      width: 976,
      height: 48,
      htmltext: `<p style="margin: 0; font-size: 30px">${say(['They need the internet.', 'De behöver internet.'])}</p>`,
      enters: [0, Effect.EVENT_EFFECT_DISPLAY],
    },
  ]);
