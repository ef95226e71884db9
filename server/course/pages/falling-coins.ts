import type { PagePlaybackData } from '../../../src/app/player/page-data/page-data.ts';
import type { Say } from '../pages.ts';
import { TILL } from '../till.ts';
import { Effect, heading, LayerType, line, onwards, pageOf, type PageLayer } from './page.ts';

const COINS = 100;
const SIZE = 64;
const VALUES = ['1', '2', '5', '10', '20'];
const COLOURS = ['#b0742e', '#c7953c', '#d3a94f', '#9aa5ad', '#7f8c95'];
/** Every other effect from here on brings a layer in; the one after it takes it away. */
const MOVES = 16;

function coin(index: number): PageLayer {
  const column = index % 14;
  const row = Math.floor(index / 14);
  const effect = Effect.EVENT_EFFECT_MOVE_IN_LEFT + 2 * (index % MOVES);
  const value = VALUES[index % VALUES.length]!;
  return {
    type: LayerType.TYPE_TEXT,
    x: 24 + column * 71,
    y: 84 + row * 60,
    width: SIZE,
    height: 56,
    rotation: (index * 37) % 30,
    bgcolor: COLOURS[index % COLOURS.length]!,
    roundedCorners: true,
    htmltext: `<p style="margin: 0; padding: 10px 0; color: #fff; font-size: 30px; line-height: 1.2; text-align: center">${value}</p>`,
    enters: [0.5 + (index % 10) * 0.1, effect],
    leaves: [3.5 + (index % 10) * 0.1, effect + 1],
  };
}

/** A hundred layers that move at the same time: what a slow device has to keep up with. */
export const fallingCoins = (say: Say): PagePlaybackData =>
  pageOf([
    heading(
      say(['A till counts a hundred coins at once', 'En kassa räknar hundra mynt på en gång']),
    ),
    ...Array.from({ length: COINS }, (_, index) => coin(index)),
    line(
      say(['Now try the practice once more.', 'Gör nu övningen en gång till.']),
      [24, 506, 700],
      [5, Effect.EVENT_EFFECT_FADE_IN],
    ),
    onwards(say(['Back to the practice', 'Tillbaka till övningen']), TILL.practice, 5),
  ]);
