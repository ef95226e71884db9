import type { PagePlaybackData } from '../../../src/app/player/page-data/page-data.ts';
import type { Say } from '../pages.ts';
import { Effect, LayerType, pageOf, type PageLayer } from './page.ts';

const card = (x: number, y: number, colour: string, title: string, text: string): PageLayer => ({
  type: LayerType.TYPE_TEXT,
  x,
  y,
  width: 264,
  height: 176,
  bgcolor: colour,
  roundedCorners: true,
  dropShadow: true,
  htmltext: `<div style="padding: 20px; color: #fff; font-size: 28px; line-height: 1.2"><b style="font-size: 32px">${title}</b><br>${text}</div>`,
});

/** A picture behind it, and a way in and out from each family of effects. */
export const welcome = (say: Say): PagePlaybackData =>
  pageOf(
    [
      {
        type: LayerType.TYPE_TEXT,
        x: 80,
        y: 48,
        width: 864,
        height: 80,
        htmltext: `<h1 style="margin: 0; font-size: 48px">${say(['Welcome to the till', 'Välkommen till kassan'])}</h1>`,
        enters: [0, Effect.EVENT_EFFECT_FADE_IN],
      },
      {
        ...card(
          80,
          140,
          '#1d5c63',
          say(['1. Greet', '1. Hälsa']),
          say(['A smile comes before the price.', 'Ett leende kommer före priset.']),
        ),
        enters: [1, Effect.EVENT_EFFECT_BACK_IN_LEFT],
        leaves: [11, Effect.EVENT_EFFECT_STRONG_OUT_LEFT],
      },
      {
        ...card(
          380,
          140,
          '#417d7a',
          say(['2. Scan', '2. Skanna']),
          say(['Each tag once, until it beeps.', 'Varje etikett en gång, tills det piper.']),
        ),
        enters: [2, Effect.EVENT_EFFECT_ELASTIC_IN_TOP],
        leaves: [11, Effect.EVENT_EFFECT_MOVE_OUT_TOP],
      },
      {
        ...card(
          680,
          140,
          '#8a5a44',
          say(['3. Pay', '3. Ta betalt']),
          say(['Card, cash, voucher, or a mix.', 'Kort, kontanter, presentkort eller blandat.']),
        ),
        enters: [3, Effect.EVENT_EFFECT_STRONG_IN_RIGHT],
        leaves: [11, Effect.EVENT_EFFECT_BACK_OUT_RIGHT],
      },
      {
        ...card(
          230,
          336,
          '#a23b3b',
          say(['4. Pack', '4. Packa']),
          say(['Ask first: not everybody wants a bag.', 'Fråga först: alla vill inte ha en påse.']),
        ),
        rotation: -4,
        enters: [4, Effect.EVENT_EFFECT_RESIZE_IN],
        leaves: [11, Effect.EVENT_EFFECT_RESIZE_OUT],
      },
      {
        ...card(
          530,
          336,
          '#5b4b8a',
          say(['5. Thank', '5. Tacka']),
          say(['And hand over the receipt.', 'Och lämna över kvittot.']),
        ),
        rotation: 4,
        enters: [5, Effect.EVENT_EFFECT_ROTATE_FADE_IN],
        leaves: [11, Effect.EVENT_EFFECT_ROTATE_FADE_OUT],
      },
      {
        type: LayerType.TYPE_TEXT,
        x: 80,
        y: 424,
        width: 864,
        height: 112,
        bgcolor: '#1d5c63',
        roundedCorners: true,
        htmltext: `<p style="margin: 0; padding: 16px; color: #fff; font-size: 32px; line-height: 1.3; text-align: center"><b>${say(['Greet, scan, pay, pack, thank.', 'Hälsa, skanna, ta betalt, packa, tacka.'])}</b><br>${say(['That is all there is to it.', 'Svårare än så är det inte.'])}</p>`,
        enters: [11, Effect.EVENT_EFFECT_MOVE_IN_BOTTOM],
      },
    ],
    { backgroundimage: 'till.svg' },
  );
