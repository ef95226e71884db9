/*
 * Lays out five numbered cards and a closing banner over a background picture, under a heading.
 * The texts are pairs of English and Swedish that go through the caller's say, so the page holds
 * whatever wording say returned. The cards enter at 1 to 5 and all leave at 11, which is also when
 * the banner enters. Change those numbers together: the two lower cards reach from y 340 to 540
 * and the banner begins at 428, so they would overlap.
 */
import type { PagePlaybackData } from '../../../src/app/player/page-data/page-data.ts';
import type { Say } from '../pages.ts';
import { Effect, heading, LayerType, pageOf, type PageLayer } from './page.ts';

/**
 * Callers spread the result and add enters, leaves and rotation after it, so a key written after
 * the spread wins over one set here. Three cards fit in a row: at x 24, 356 and 688 with a width
 * of 312 there is 20 between them, and the last ends at 1000, as the banner does. The text is
 * white, so the colour has to be dark.
 */
const card = (
  [x, y]: [x: number, y: number],
  colour: string,
  title: string,
  text: string,
): PageLayer => ({
  type: LayerType.TYPE_TEXT,
  x,
  y,
  width: 312,
  height: 200,
  bgcolor: colour,
  roundedCorners: true,
  dropShadow: true,
  htmltext: `<div style="padding: 24px; color: #fff; font-size: 32px; line-height: 1.2"><b style="font-size: 40px">${title}</b><br>${text}</div>`,
});

/** A picture behind it, and a way in and out from each family of effects. */
export const welcome = (say: Say): PagePlaybackData =>
  pageOf(
    [
      heading(say(['Welcome to the till', 'Välkommen till kassan'])),
      {
        ...card(
          [24, 100],
          '#1d5c63',
          say(['1. Greet', '1. Hälsa']),
          say(['First a smile, then the price.', 'Först ett leende, sedan priset.']),
        ),
        enters: [1, Effect.EVENT_EFFECT_BACK_IN_LEFT],
        leaves: [11, Effect.EVENT_EFFECT_STRONG_OUT_LEFT],
      },
      {
        ...card(
          [356, 100],
          '#417d7a',
          say(['2. Scan', '2. Skanna']),
          say(['Each tag once, until it beeps.', 'Varje etikett, tills det piper.']),
        ),
        enters: [2, Effect.EVENT_EFFECT_ELASTIC_IN_TOP],
        leaves: [11, Effect.EVENT_EFFECT_MOVE_OUT_TOP],
      },
      {
        ...card(
          [688, 100],
          '#8a5a44',
          say(['3. Pay', '3. Ta betalt']),
          say(['By card, cash or voucher.', 'Kort, kontant, presentkort.']),
        ),
        enters: [3, Effect.EVENT_EFFECT_STRONG_IN_RIGHT],
        leaves: [11, Effect.EVENT_EFFECT_BACK_OUT_RIGHT],
      },
      {
        ...card(
          [180, 340],
          '#a23b3b',
          say(['4. Pack', '4. Packa']),
          say(['Ask first: is a bag wanted?', 'Fråga först: behövs en påse?']),
        ),
        rotation: -4,
        enters: [4, Effect.EVENT_EFFECT_RESIZE_IN],
        leaves: [11, Effect.EVENT_EFFECT_RESIZE_OUT],
      },
      {
        ...card(
          [532, 340],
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
        x: 24,
        y: 428,
        width: 976,
        height: 128,
        bgcolor: '#1d5c63',
        roundedCorners: true,
        htmltext: `<p style="margin: 0; padding: 16px; color: #fff; font-size: 36px; line-height: 1.3; text-align: center"><b>${say(['Greet, scan, pay, pack, thank.', 'Hälsa, skanna, ta betalt, packa, tacka.'])}</b><br>${say(['That is all there is to it.', 'Svårare än så är det inte.'])}</p>`,
        enters: [11, Effect.EVENT_EFFECT_MOVE_IN_BOTTOM],
      },
    ],
    { backgroundimage: 'till.svg' },
  );
