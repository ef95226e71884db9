/*
 * Builds a page where some things run by time and others wait for a click. The film comes in at
 * second 1 and a sound plays by itself from second 9, while a second sound is started and stopped
 * by two buttons. Such buttons are plain text layers that do nothing alone: a trigger made by
 * `onClick` ties the button's id to an action and, where needed, to the layer it acts on.
 */
import type {
  PagePlaybackData,
  TriggerActionName,
  TriggerRecord,
} from '../../../src/app/player/page-data/page-data.ts';
import type { Say } from '../pages.ts';
import { TILL } from '../till.ts';
import { Effect, FILES, heading, LayerType, line, pageOf, type PageLayer } from './page.ts';

/**
 * Ids for layers that are numbered by hand. Layers without one get their position in the list,
 * here 1, 2, 3 and 5. A layer without an id in tenth place would become 10 as well and share the
 * film's events, so give an id to what is added far down.
 */
const FILM = 10;
const JINGLE = 12;
const PLAY = 20;
const STOP = 21;
/**
 * Its trigger asks for the next page in the course and names no item, so where it leads depends on
 * the course's order.
 */
const ONWARDS = 22;

/**
 * Shared by both sounds, and without an id because each use settles that. The first adds
 * `autoplay` and a span from second 9 to 12. The other takes JINGLE as its id, so that the
 * triggers can reach it.
 */
const sound: Omit<PageLayer, 'id'> = {
  type: LayerType.TYPE_SOUND,
  x: 0,
  y: 0,
  width: 10,
  height: 10,
  directory: FILES,
  filename: 'bell.wav',
};

/** Only what leads on has the strong colour. */
const button = (
  id: number,
  y: number,
  text: string,
  [colour, letters] = ['#d3dedc', '#1b3d42'],
): PageLayer => ({
  id,
  type: LayerType.TYPE_TEXT,
  x: 668,
  y,
  width: 332,
  height: 80,
  bgcolor: colour,
  roundedCorners: true,
  htmltext: `<p style="margin: 0; padding: 22px 8px; color: ${letters}; font-size: 30px; line-height: 1.2; text-align: center">${text}</p>`,
  enters: [1, Effect.EVENT_EFFECT_FADE_IN],
});

/**
 * Trigger records hold ids as text, hence the templates: PLAY gives `layerid` '20' with the value
 * '12'. Navigation has no layer to act on and leaves the target empty.
 */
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
      heading(say(['A sale from start to end', 'Ett köp från början till slut'])),
      line(
        say(['At the till today:', 'I kassan i dag:']),
        [668, 374, 332],
        [0, Effect.EVENT_EFFECT_FADE_IN],
      ),
      {
        type: LayerType.TYPE_LEARNER_NAME,
        x: 668,
        y: 414,
        width: 332,
        height: 48,
        enters: [0, Effect.EVENT_EFFECT_FADE_IN],
      },
      {
        id: FILM,
        type: LayerType.TYPE_VIDEO,
        x: 24,
        y: 96,
        width: 620,
        height: 349,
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
      button(PLAY, 96, say(['Hear the till', 'Hör kassan'])),
      button(STOP, 188, say(['Be quiet', 'Tyst'])),
      button(23, 280, say(['More films', 'Fler filmer'])),
      {
        id: 24,
        type: LayerType.TYPE_BUTTON,
        x: 668,
        y: 280,
        width: 332,
        height: 80,
        directory: FILES,
        filename: 'films.svg',
        defaultLabel: say(['Films from elsewhere', 'Filmer från andra håll']),
        identifierref: `ITEM-${TILL.films}`,
        enters: [1, Effect.EVENT_EFFECT_FADE_IN],
      },
      button(ONWARDS, 476, say(['On to the next page', 'Vidare till nästa sida']), [
        '#1d5c63',
        '#fff',
      ]),
      {
        id: 30,
        type: LayerType.TYPE_TEXT,
        x: 24,
        y: 468,
        width: 480,
        height: 96,
        renderasimage: true,
        locale: 'en_us',
        htmltext: `<p style="margin: 0; font-size: 44px">${say(['Have a nice day!', 'Ha en bra dag!'])}</p>`,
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
