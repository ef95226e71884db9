import { NewsEffects } from '@app/social/news/news.effects';
import { newsReducer } from '@app/social/news/news.reducer';
import { startSlices } from './slice';

/** Starts what the screens of the news stand on. */
export const startNews = ({ authenticated = true, texts = {} } = {}) =>
  startSlices(
    {
      news: newsReducer,
      device: () => ({}),
      frontEndEnv: () => ({ authenticated, mediaQueryMatches: {} }),
      i18n: () => texts,
    },
    NewsEffects,
  );
