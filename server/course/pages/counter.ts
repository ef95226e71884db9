import {
  ContentPlaybackEventBindEnum as Bind,
  ContentPlaybackEventTypeEnum as EventType,
  type LayerEventRecord,
  type PagePlaybackData,
} from '../../../src/app/player/page-data/page-data.ts';
import type { Wording } from '../../core/texts.ts';
import type { Say } from '../pages.ts';
import { TILL } from '../till.ts';
import { Effect, eventOf, FILES, LayerType, pageOf, type PageLayer } from './page.ts';

interface Part {
  /** Of the hotspot. Its text has the one after it. */
  id: number;
  label: Wording;
  place: [x: number, y: number, width: number, height: number];
  bind: number;
  text: Wording;
}

const PARTS: Part[] = [
  {
    id: 110,
    label: ['The screen', 'Skärmen'],
    place: [100, 150, 200, 174],
    bind: Bind.EVENT_BIND_OVER_OUT,
    text: [
      '<b>The screen</b> shows what you have scanned.',
      '<b>Skärmen</b> visar vad du har skannat.',
    ],
  },
  {
    id: 112,
    label: ['The scanner', 'Skannern'],
    place: [370, 245, 72, 78],
    bind: Bind.EVENT_BIND_OVER_OUT,
    text: ['<b>The scanner</b> reads the tags.', '<b>Skannern</b> läser etiketterna.'],
  },
  {
    id: 114,
    label: ['The printer', 'Skrivaren'],
    place: [510, 185, 110, 138],
    bind: Bind.EVENT_BIND_CLICK_UNCLICK,
    text: ['<b>The printer</b> prints receipts.', '<b>Skrivaren</b> skriver ut kvitton.'],
  },
];

const ANSWER = 120;
const SHOW = 121;
const HIDE = 122;

const hotspot = ({ id, place: [x, y, width, height] }: Part, label: string): PageLayer => ({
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

const text = (id: number, y: number, html: string, colour = '#26323f'): PageLayer => ({
  id,
  type: LayerType.TYPE_TEXT,
  x: 712,
  y,
  width: 272,
  height: 72,
  bgcolor: colour,
  roundedCorners: true,
  htmltext: `<div style="padding: 15px 18px; color: #fff; font-size: 18px; line-height: 1.2">${html}</div>`,
});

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
      {
        type: LayerType.TYPE_TEXT,
        x: 40,
        y: 8,
        width: 640,
        height: 50,
        htmltext: `<h1 style="margin: 0; font-size: 32px">${say(['What is where', 'Vad finns var'])}</h1>`,
        enters: [0, Effect.EVENT_EFFECT_DISPLAY],
      },
      {
        type: LayerType.TYPE_IMAGE,
        x: 40,
        y: 60,
        width: 640,
        height: 400,
        ...file,
        filename: 'counter.svg',
        defaultLabel: say(['A counter with a till', 'En disk med en kassa']),
        roundedCorners: true,
        enters: [0, Effect.EVENT_EFFECT_FADE_IN],
      },
      {
        type: LayerType.TYPE_TEXT,
        x: 712,
        y: 8,
        width: 272,
        height: 50,
        htmltext: `<p style="margin: 0; font-size: 20px; line-height: 1.2">${say(['Touch the things on the counter to get to know them.', 'Rör vid sakerna på disken för att lära känna dem.'])}</p>`,
        enters: [0, Effect.EVENT_EFFECT_DISPLAY],
      },
      ...PARTS.flatMap((part, index) => [
        hotspot(part, say(part.label)),
        {
          ...text(part.id + 1, 60 + index * 84, say(part.text)),
          enters: [0, Effect.EVENT_EFFECT_FADE_IN] as [number, number],
          leaves: [1, Effect.EVENT_EFFECT_FADE_OUT] as [number, number],
        },
      ]),
      {
        ...text(SHOW, 320, say(['What is in the drawer?', 'Vad finns i lådan?']), '#1d5c63'),
        height: 50,
        enters: [0, Effect.EVENT_EFFECT_DISPLAY],
      },
      {
        ...text(ANSWER, 380, say(['Notes and coins', 'Sedlar och mynt']), '#8a5a44'),
        width: 200,
        enters: [0, Effect.EVENT_EFFECT_MOVE_IN_RIGHT],
        leaves: [10, Effect.EVENT_EFFECT_FADE_OUT],
      },
      {
        ...text(HIDE, 380, '✕', '#a23b3b'),
        x: 924,
        width: 60,
        enters: [0, Effect.EVENT_EFFECT_DISPLAY],
        leaves: [10, Effect.EVENT_EFFECT_HIDE],
      },
      {
        type: LayerType.TYPE_DOCUMENT,
        x: 40,
        y: 472,
        width: 60,
        height: 64,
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
        x: 112,
        y: 472,
        width: 60,
        height: 64,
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
        x: 184,
        y: 472,
        width: 64,
        height: 64,
        cdn: `/vfs${FILES}/receipt.svg`,
        defaultLabel: say(['A receipt', 'Ett kvitto']),
        dropShadow: true,
        enters: [1, Effect.EVENT_EFFECT_FADE_IN],
      },
      {
        type: LayerType.TYPE_TEXT,
        x: 272,
        y: 492,
        width: 400,
        height: 24,
        htmltext: `<p style="margin: 0; font-size: 18px">${say(['Touch a picture to see it larger.', 'Rör vid en bild för att se den större.'])}</p>`,
        enters: [1, Effect.EVENT_EFFECT_FADE_IN],
      },
      {
        type: LayerType.TYPE_BUTTON,
        x: 804,
        y: 476,
        width: 180,
        height: 56,
        ...file,
        filename: 'onwards.svg',
        overstatedirectory: FILES,
        overstatefilename: 'onwards-over.svg',
        defaultLabel: say(['On to returns', 'Vidare till returer']),
        identifierref: `ITEM-${TILL.returns}`,
        enters: [1, Effect.EVENT_EFFECT_FADE_IN],
      },
    ],
    {
      events: PARTS.map(bound),
      triggers: [
        {
          layerid: `${SHOW}`,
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
