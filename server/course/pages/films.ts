import type { PagePlaybackData } from '../../../src/app/player/page-data/page-data.ts';
import type { Say } from '../pages.ts';
import { Effect, LayerType, pageOf, type PageLayer } from './page.ts';

const film = (id: number, type: number, clipid: string): PageLayer => ({
  id,
  type,
  clipid,
  x: id === 10 ? 40 : 532,
  y: 130,
  width: 452,
  height: 254,
  autoplay: false,
  enters: [0, Effect.EVENT_EFFECT_FADE_IN],
  leaves: [60, Effect.EVENT_EFFECT_FADE_OUT],
});

/** Films that the browser fetches from their own platforms. */
export const films = (say: Say): PagePlaybackData =>
  pageOf([
    {
      type: LayerType.TYPE_TEXT,
      x: 40,
      y: 32,
      width: 944,
      height: 60,
      htmltext: `<h1 style="margin: 0; font-size: 36px">${say(['Films from elsewhere', 'Filmer från andra håll'])}</h1>`,
      enters: [0, Effect.EVENT_EFFECT_DISPLAY],
    },
    film(10, LayerType.TYPE_VIMEO, '76979871'),
    film(11, LayerType.TYPE_YOUTUBE, 'M7lc1UVf-VE'),
    {
      type: LayerType.TYPE_TEXT,
      x: 40,
      y: 410,
      width: 944,
      height: 40,
      htmltext: `<p>${say(['They need the internet.', 'De behöver internet.'])}</p>`,
      enters: [0, Effect.EVENT_EFFECT_DISPLAY],
    },
  ]);
