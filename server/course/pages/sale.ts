import type {
  PagePlaybackData,
  TriggerActionName,
  TriggerRecord,
} from '../../../src/app/player/page-data/page-data.ts';
import type { Say } from '../pages.ts';
import { TILL } from '../till.ts';
import { Effect, FILES, LayerType, pageOf, type PageLayer } from './page.ts';

const FILM = 10;
const JINGLE = 12;
const PLAY = 20;
const STOP = 21;
const ONWARDS = 22;

const sound: Omit<PageLayer, 'id'> = {
  type: LayerType.TYPE_SOUND,
  x: 0,
  y: 0,
  width: 10,
  height: 10,
  directory: FILES,
  filename: 'bell.wav',
};

const button = (id: number, y: number, colour: string, text: string): PageLayer => ({
  id,
  type: LayerType.TYPE_TEXT,
  x: 664,
  y,
  width: 280,
  height: 56,
  bgcolor: colour,
  roundedCorners: true,
  htmltext: `<p style="margin: 0; padding: 18px; color: #fff; font-size: 20px; text-align: center">${text}</p>`,
  enters: [1, Effect.EVENT_EFFECT_FADE_IN],
});

const onClick = (source: number, action: TriggerActionName, target = ''): TriggerRecord => ({
  layerid: `${source}`,
  event: 'USER_CLICK',
  action,
  properties: [{ key: 'triggerlayerid', value: `${target}` }],
});

/** A film and a sound on the timeline, and a sound that the learner plays. */
export const sale = (say: Say): PagePlaybackData =>
  pageOf(
    [
      {
        type: LayerType.TYPE_TEXT,
        x: 80,
        y: 32,
        width: 560,
        height: 60,
        htmltext: `<h1 style="margin: 0; font-size: 36px">${say(['A sale from start to end', 'Ett köp från början till slut'])}</h1>`,
        enters: [0, Effect.EVENT_EFFECT_DISPLAY],
      },
      {
        type: LayerType.TYPE_TEXT,
        x: 664,
        y: 32,
        width: 280,
        height: 24,
        htmltext: `<p style="margin: 0">${say(['At the till today:', 'I kassan i dag:'])}</p>`,
        enters: [0, Effect.EVENT_EFFECT_FADE_IN],
      },
      {
        type: LayerType.TYPE_LEARNER_NAME,
        x: 664,
        y: 56,
        width: 280,
        height: 32,
        enters: [0, Effect.EVENT_EFFECT_FADE_IN],
      },
      {
        id: FILM,
        type: LayerType.TYPE_VIDEO,
        x: 80,
        y: 110,
        width: 560,
        height: 315,
        directory: FILES,
        filename: 'scanning.webm',
        server: '',
        autoplay: true,
        controls: true,
        roundedCorners: true,
        enters: [1, Effect.EVENT_EFFECT_FADE_IN],
        leaves: [14, Effect.EVENT_EFFECT_DISABLED],
      },
      {
        ...sound,
        autoplay: true,
        enters: [9, Effect.EVENT_EFFECT_DISPLAY],
        leaves: [12, Effect.EVENT_EFFECT_HIDE],
      },
      { ...sound, id: JINGLE, enters: [0, Effect.EVENT_EFFECT_DISPLAY] },
      button(PLAY, 110, '#1d5c63', say(['Hear the till', 'Hör kassan'])),
      button(STOP, 182, '#8a5a44', say(['Be quiet', 'Tyst'])),
      {
        id: 23,
        type: LayerType.TYPE_BUTTON,
        x: 664,
        y: 254,
        width: 280,
        height: 56,
        directory: FILES,
        filename: 'films.svg',
        defaultLabel: say(['Films from elsewhere', 'Filmer från andra håll']),
        identifierref: `ITEM-${TILL.films}`,
        enters: [1, Effect.EVENT_EFFECT_FADE_IN],
      },
      button(ONWARDS, 369, '#5b4b8a', say(['On to the next page', 'Vidare till nästa sida'])),
      {
        id: 30,
        type: LayerType.TYPE_TEXT,
        x: 80,
        y: 450,
        width: 300,
        height: 60,
        renderasimage: true,
        locale: 'en_us',
        htmltext: `<p>${say(['Have a nice day!', 'Ha en bra dag!'])}</p>`,
        enters: [9, Effect.EVENT_EFFECT_BACK_IN_BOTTOM],
      },
    ],
    {
      triggers: [
        onClick(PLAY, 'PLAY_MEDIA', `${JINGLE}`),
        onClick(STOP, 'STOP_MEDIA', `${JINGLE}`),
        onClick(ONWARDS, 'NAVIGATION_NEXT_PAGE_IN_COURSE'),
      ],
    },
  );
