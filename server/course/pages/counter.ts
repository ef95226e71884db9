/*
 * Builds a page around one picture of a counter. Each part in PARTS becomes an unseen area over
 * the picture and a text beside it, and a bind event joins the two by their ids. The drawer works
 * differently: triggers show and hide its answer, and they name their layers by id too. All of it
 * goes through `pageOf`, which adds the events for the ways in and out and numbers the layers that
 * have no id.
 */
import {
  ContentPlaybackEventBindEnum as Bind,
  ContentPlaybackEventTypeEnum as EventType,
  type LayerEventRecord,
  type PagePlaybackData,
} from '../../../src/app/player/page-data/page-data.ts';
import type { Wording } from '../../core/texts.ts';
import type { Say } from '../pages.ts';
import { TILL } from '../till.ts';
import {
  Effect,
  eventOf,
  FILES,
  heading,
  LayerType,
  line,
  onwards,
  pageOf,
  type PageLayer,
} from './page.ts';

/**
 * Each part uses two ids, its own and the next, so ids go up in twos: 110 and 111, 112 and 113,
 * 114 and 115. A new part needs a pair that is free, clear also of the drawer's 120 to 123.
 */
interface Part {
  /** Of the hotspot. Its text has the one after it. */
  id: number;
  label: Wording;
  /**
   * Measured on the page, not within the picture. The picture begins at 24, 88, so an area at 80,
   * 163 lies 56 to the right and 75 down inside it. When the picture moves, these have to move
   * along.
   */
  place: [x: number, y: number, width: number, height: number];
  /**
   * Which act on the hotspot brings the text and takes it away. It ends up as `bindeventid`.
   */
  bind: number;
  /**
   * Goes into the layer as HTML, unlike the label, so tags such as `<b>` work here.
   */
  text: Wording;
}

/**
 * The order sets the height of the texts: 88 + index * 96 gives 88, 184 and 280. Each is 88 high,
 * so the last ends at 368, just above the drawer's row at 376. A fourth part would land on that
 * row.
 */
const PARTS: Part[] = [
  {
    id: 110,
    label: ['The screen', 'Skärmen'],
    place: [80, 163, 185, 161],
    bind: Bind.EVENT_BIND_OVER_OUT,
    text: [
      '<b>The screen</b> shows what you have scanned.',
      '<b>Skärmen</b> visar vad du har skannat.',
    ],
  },
  {
    id: 112,
    label: ['The scanner', 'Skannern'],
    place: [317, 236, 92, 87],
    bind: Bind.EVENT_BIND_OVER_OUT,
    text: ['<b>The scanner</b> reads the tags.', '<b>Skannern</b> läser etiketterna.'],
  },
  {
    id: 114,
    label: ['The printer', 'Skrivaren'],
    place: [459, 200, 102, 123],
    bind: Bind.EVENT_BIND_CLICK_UNCLICK,
    text: ['<b>The printer</b> prints receipts.', '<b>Skrivaren</b> skriver ut kvitton.'],
  },
];

/**
 * The triggers refer to these four by number, so they can't be left to `pageOf`. A click on SHOW
 * or DRAWER shows ANSWER and HIDE together, and a click on HIDE hides both. HIDE covers the right
 * end of ANSWER, from 920 to 1000, and has to come after it in the list to get the higher `z`.
 */
const ANSWER = 120;
const SHOW = 121;
const HIDE = 122;
const DRAWER = 123;

/**
 * Takes only the id and the place, so that the drawer, which has no bound text, can use it too.
 * The `z` of 10 keeps the area above the picture, which gets 2 from its position, and above the
 * receipt in the printer with 5.
 */
const hotspot = (
  { id, place: [x, y, width, height] }: Pick<Part, 'id' | 'place'>,
  label: string,
): PageLayer => ({
  id,
  label,
  type: LayerType.TYPE_HOTSPOT,
  x,
  y,
  width,
  height,
  z: 10,
  enters: [0, Effect.EVENT_EFFECT_DISPLAY],
});

/**
 * A box in the right-hand column. It has no way in or out, so callers spread it first and then add
 * their own, or narrow it as HIDE does. The height of 88 stands in the layer and again in the
 * HTML, where it centres the words, so change both together.
 */
const text = (
  id: number,
  y: number,
  html: string,
  [colour, letters] = ['#26323f', '#fff'],
): PageLayer => ({
  id,
  type: LayerType.TYPE_TEXT,
  x: 640,
  y,
  width: 360,
  height: 88,
  bgcolor: colour,
  roundedCorners: true,
  htmltext: `<div style="display: flex; align-items: center; height: 88px; padding: 0 16px; color: ${letters}; font-size: 30px; line-height: 1.2"><span>${html}</span></div>`,
});

/**
 * The event belongs to the text and points back at the hotspot: for the printer, layer 115 is
 * bound to 114. `eventOf` fills both bind fields with -1, so they must be set after the spread.
 */
const bound = ({ id, bind }: Part): LayerEventRecord => ({
  ...eventOf(id + 1, EventType.EVENT_TYPE_BIND, [0, Effect.EVENT_EFFECT_DISABLED]),
  bindtolayerid: id,
  bindeventid: bind,
});

const file = { directory: FILES, popupwidth: 400, popupheight: 560 };

/** A picture whose parts explain themselves, and what else a learner can press. */
export const counter = (say: Say): PagePlaybackData =>
  pageOf(
    [
      heading(say(['What is where', 'Vad finns var'])),
      {
        type: LayerType.TYPE_IMAGE,
        x: 24,
        y: 88,
        width: 592,
        height: 370,
        ...file,
        filename: 'counter.svg',
        defaultLabel: say(['A counter with a till', 'En disk med en kassa']),
        roundedCorners: true,
        enters: [0, Effect.EVENT_EFFECT_FADE_IN],
      },
      line(
        say(['Touch what you see.', 'Rör vid det du ser.']),
        [640, 32, 360],
        [0, Effect.EVENT_EFFECT_DISPLAY],
      ),
      ...PARTS.flatMap((part, index) => [
        hotspot(part, say(part.label)),
        {
          ...text(part.id + 1, 88 + index * 96, say(part.text)),
          enters: [0, Effect.EVENT_EFFECT_FADE_IN] as [number, number],
          leaves: [1, Effect.EVENT_EFFECT_FADE_OUT] as [number, number],
        },
      ]),
      hotspot({ id: DRAWER, place: [89, 365, 213, 65] }, say(['The drawer', 'Lådan'])),
      {
        ...text(SHOW, 376, say(['What is in the drawer?', 'Vad finns i lådan?']), [
          '#d3dedc',
          '#1b3d42',
        ]),
        enters: [0, Effect.EVENT_EFFECT_DISPLAY],
      },
      {
        ...text(
          ANSWER,
          376,
          say(['The float:<br>notes and coins', 'Växelkassan:<br>sedlar och mynt']),
          ['#8a5a44', '#fff'],
        ),
        enters: [0, Effect.EVENT_EFFECT_MOVE_IN_RIGHT],
        leaves: [10, Effect.EVENT_EFFECT_FADE_OUT],
      },
      {
        ...text(HIDE, 376, '✕', ['#a23b3b', '#fff']),
        x: 920,
        width: 80,
        enters: [0, Effect.EVENT_EFFECT_DISPLAY],
        leaves: [10, Effect.EVENT_EFFECT_HIDE],
      },
      {
        type: LayerType.TYPE_DOCUMENT,
        x: 24,
        y: 484,
        width: 80,
        height: 80,
        ...file,
        filename: 'receipt.svg',
        defaultLabel: say(['A receipt', 'Ett kvitto']),
        thumbnailenabled: true,
        thumbnaildirectory: FILES,
        thumbnailfilename: 'receipt.svg',
        enters: [1, Effect.EVENT_EFFECT_RESIZE_IN],
      },
      {
        type: LayerType.TYPE_DOCUMENT,
        x: 120,
        y: 484,
        width: 80,
        height: 80,
        ...file,
        filename: 'counter.svg',
        defaultLabel: say(['The counter as a picture', 'Disken som bild']),
        thumbnailenabled: true,
        thumbnailfilename: '',
        borders: true,
        bordercolor: '#9aa5ad',
        enters: [1, Effect.EVENT_EFFECT_RESIZE_IN],
      },
      {
        type: LayerType.TYPE_SKYFISH,
        // In the printer
        x: 474,
        y: 178,
        z: 5,
        width: 71,
        height: 100,
        cdn: `/vfs${FILES}/receipt.svg`,
        defaultLabel: say(['A receipt', 'Ett kvitto']),
        enters: [1, Effect.EVENT_EFFECT_FADE_IN],
      },
      line(
        say(['Touch a picture to see it larger.', 'Rör vid en bild för att se den större.']),
        [224, 506, 503],
        [1, Effect.EVENT_EFFECT_FADE_IN],
      ),
      onwards(say(['On to returns', 'Vidare till returer']), TILL.returns, 1),
    ],
    {
      events: PARTS.map(bound),
      triggers: [
        {
          layerid: `${SHOW},${DRAWER}`,
          event: 'USER_CLICK',
          action: 'SHOW_LAYER',
          properties: [{ key: 'triggerlayerid', value: `${ANSWER},${HIDE}` }],
        },
        {
          layerid: `${HIDE}`,
          event: 'USER_CLICK',
          action: 'HIDE_LAYER',
          properties: [{ key: 'triggerlayerid', value: `${ANSWER},${HIDE}` }],
        },
      ],
    },
  );
