import type { PagePlaybackData } from '../../../src/app/player/page-data/page-data.ts';
import type { CourseItem } from '../course.ts';
import type { Say } from '../pages.ts';
import { Effect, LayerType, pageOf } from './page.ts';

/** The name under which each course has its picture in this form. */
export const BANNER = 'banner.svg';

/** The course's picture, and below it a few sentences, large enough for an upright phone. */
export const lessonPage = (
  classid: number,
  { title, text = [] }: CourseItem,
  say: Say,
): PagePlaybackData =>
  pageOf([
    {
      type: LayerType.TYPE_IMAGE,
      x: 0,
      y: 0,
      width: 1024,
      height: 210,
      directory: `/sequencer/${classid}/media`,
      filename: BANNER,
      enters: [0, Effect.EVENT_EFFECT_FADE_IN],
    },
    {
      type: LayerType.TYPE_TEXT,
      x: 48,
      y: 226,
      width: 936,
      height: 354,
      htmltext: `<h1 style="margin: 0 0 12px; font-size: 44px; line-height: 1.1">${say(title)}</h1>
        <ul style="margin: 0; padding-left: 36px; font-size: 36px; line-height: 1.2">
          ${text.map((sentence) => `<li style="margin-bottom: 8px">${say(sentence)}</li>`).join('')}
        </ul>`,
      enters: [0, Effect.EVENT_EFFECT_FADE_IN],
    },
  ]);
