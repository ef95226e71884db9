import { inject, Injector } from '@angular/core';
import { type Route, Router, type Routes, type UrlSegment } from '@angular/router';

/*
 * Notifications, links, tiles and the screens of front end 1 lead to addresses that have no screen of
 * their own. Whoever navigates takes the address as it is: this is the one place that knows the
 * screens which took their place.
 */

const READMORE = 'v2/activities/readmore';
const CATALOGUE = 'v2/coursecatalog/readmore';

/** What follows the end of such a path stays, the query included. */
export const redirects: Routes = [
  // A link to the news of a class names no instance of it.
  { path: 'news/:classid', pathMatch: 'full', redirectTo: 'v2/news/:classid/-1' },
  { path: 'news', redirectTo: 'v2/news' },
  { path: 'publicnews/:classid', redirectTo: 'v2/news/:classid/-1' },
  { path: 'community/redirect', redirectTo: 'v2/community/thread' },
  {
    path: 'community/:threadid/:messageid',
    redirectTo: 'v2/community/thread/:threadid/:messageid',
  },
  { path: 'communityv2', redirectTo: 'v2/community' },
  { path: 'mobilecommunity', redirectTo: 'v2/community' },
  { path: 'mycourses/learningspace', redirectTo: 'v2/learningspace' },
  {
    path: 'mycourses/classroom/:type/:classid/:instanceid',
    redirectTo: `${READMORE}/:type/:classid/:instanceid`,
  },
  // The catalogue knows its entries without the user's instance of them.
  ...['mycourses/catalogue', 'coursecatalog/catalogue'].flatMap((path): Routes => {
    const redirectTo = `${CATALOGUE}/CATALOGUE/:classid`;
    return [
      { path: `${path}/:classid/:instanceid`, redirectTo },
      { path: `${path}/:classid`, redirectTo },
    ];
  }),
  {
    path: 'coursecatalog/course/:classid',
    redirectTo: `${CATALOGUE}/ZORUZAZOZIRUDAV_COURSE/:classid`,
  },
  { path: 'coursecatalog', redirectTo: 'v2/coursecatalog' },
  { path: 'filesharing/preview', redirectTo: `${READMORE}/FILESHARING` },
  { path: 'filesharing', redirectTo: 'v2/filesharing' },
  { path: 'filesharingv2', redirectTo: 'v2/filesharing' },
  { path: 'percipio/:classid', redirectTo: `${READMORE}/PERCIPIO/:classid/-1` },
];

/** Their pages stand there, or nowhere: the way of front end 1 would only lead back. */
const TYPES_WITH_PAGE = [
  'SEQUENCER',
  'EDUCATIONPLAN',
  'FILESHARING',
  'ZORUZAZOZIRUDAV_COURSE',
  'ZORUZAZOZIRUDAV_COURSE_CLASS',
  'PERCIPIO',
];

/** Not every activity has a page in front end 2. The others open as they do in front end 1. */
const withoutPage: Route = {
  matcher: (segments) => {
    const [, , , type, classid, instanceid] = segments;
    const isReadmore = segments.slice(0, 3).join('/') === READMORE && segments.length === 6;
    if (!isReadmore || TYPES_WITH_PAGE.includes(type!.path)) return null;
    return {
      consumed: segments,
      posParams: { type: type!, classid: classid!, instanceid: instanceid! },
    };
  },
  redirectTo: async ({ params: { type, classid, instanceid } }) => {
    const { targetOfActivity } = await import('@app/activities/data');
    const target = targetOfActivity(type, Number(classid), Number(instanceid));
    return `/${target?.commands.join('/') ?? 'unknown'}`;
  },
};

/** Stands behind all screens: says that there is none, and leaves the one that is shown. */
const unknown: Route = {
  path: '**',
  canMatch: [
    (_: Route, segments: UrlSegment[]) => {
      if (segments.length) {
        const [injector, { url }] = [inject(Injector), inject(Router)];
        import('./no-such-screen').then(
          (file) => file.tellThatNothingIsThere(injector, url),
          () => undefined,
        );
      }
      return false;
    },
  ],
  children: [],
};

export const fallbacks: Routes = [withoutPage, unknown];
