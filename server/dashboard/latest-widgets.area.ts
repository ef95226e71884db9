import type { Area } from '../core/area.ts';
import { activityWidgetRoutes } from './activity-widgets.routes.ts';
import { WIDGETS } from './dashboards.ts';
import { newsWidgetRoutes } from './news-widget.routes.ts';
import { playlistRoutes } from './playlists.routes.ts';

/** The widgets that list the latest: news, articles, threads, activities and films. */
export const latestWidgets: Area = {
  routes: [activityWidgetRoutes, newsWidgetRoutes, playlistRoutes],
  settings: {
    properties: { context: { 'youtube.channelid': 'harlen' } },
    widgetProperties: {
      [WIDGETS.news]: { viewoptions: 'News and RSS' },
      [WIDGETS.onlyNews]: { viewoptions: 'News' },
      [WIDGETS.onlyFeeds]: { viewoptions: 'RSS' },
      [WIDGETS.activityTicker]: { count: '4', timeout: '7000' },
      [WIDGETS.latestCourses]: { sortorder: 'Last Accessed' },
    },
  },
  texts: {
    activities: {
      latestCourses: ['Latest courses', 'Senaste kurserna'],
      viewAllCourses: ['Show all courses', 'Visa alla kurser'],
    },
    community: {
      by: ['by', 'av'],
      in: ['in', 'i'],
      showAllPosts: ['Show all discussions', 'Visa alla diskussioner'],
    },
    core: {
      youtube_videos: ['Videos', 'Videor'],
      youtube_visit_youtube: ['Visit us on YouTube', 'Besök oss på YouTube'],
    },
    news: {
      rss: ['From elsewhere', 'Från andra håll'],
      rss_open_in_new_window_title: ['Leave for another page?', 'Vill du gå till en annan sida?'],
      rss_open_in_new_window_description: [
        'The article opens in a new window.',
        'Artikeln öppnas i ett nytt fönster.',
      ],
      show_all_news: ['Show all news', 'Visa alla nyheter'],
      unread: ['New', 'Ny'],
    },
    tvklessonstatus: { gotoOverview: ['Show overview', 'Visa översikt'] },
    demonstration: {
      channel: ['Our films', 'Våra filmer'],
      lessons: ['Your lessons', 'Dina lektioner'],
      lessonsMissing: ['to go', 'kvar'],
      lessonsPassed: ['passed', 'klarade'],
      lessonsTeaser: ['Everybody takes twelve a year.', 'Alla tar tolv om året.'],
      lessonsWarning: ['There are some left for you.', 'Du har några kvar.'],
    },
  },
};
