import { inject } from '@angular/core';
import type { Route, Routes } from '@angular/router';
import { BlankComponent } from './blank.component';
import { featureRoute } from './feature-route';
import { FrontEnd2Frame } from './front-end-2-frame';

const learningSpace = () => import('@app/spaces/learning-space/learning-space.routes');

/** A screen of front end 2, whose frame arrives together with it. */
function frontEnd2Route(path: string, load: () => Promise<{ default: Routes }>): Route {
  const route = featureRoute(path, load, { frontendVersion: 2, animation: true });
  return { ...route, canMatch: [...(route.canMatch ?? []), () => inject(FrontEnd2Frame).load()] };
}

export const appRoutesV2: Routes = [
  frontEnd2Route('v2/activities', () => import('@app/activities/home/activities-v2.routes')),
  frontEnd2Route('v2/filesharing', () => import('@app/spaces/file-sharing/file-sharing.routes')),
  frontEnd2Route('v2/search', () => import('@app/social/search/search-v2.routes')),
  frontEnd2Route('v2/news', () => import('@app/social/news/news.routes')),
  frontEnd2Route('v2/coursecatalog', () => import('@app/catalogue/browsing/catalogue.routes')),
  frontEnd2Route(
    'v2/learningspaces',
    () => import('@app/spaces/learning-space/learning-spaces.routes'),
  ),
  frontEnd2Route('v2/learningspace/:classid', learningSpace),
  frontEnd2Route('v2/learningspace/:classid/:instanceid', learningSpace),
  frontEnd2Route('v2/profile', () => import('@app/account/profile/profile-v2.routes')),
  frontEnd2Route('v2/contact', () => import('@app/social/contact/contact-v2.routes')),
  frontEnd2Route('v2/community', () => import('@app/social/community/community.routes')),
  { path: '', pathMatch: 'full', component: BlankComponent },
];

/**
 * Paths that notifications, older links and the screens of front end 1 lead to, and the screens that
 * took their place. What follows such a path stays, the query included.
 */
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
  { path: 'filesharingv2', redirectTo: 'v2/filesharing' },
  { path: 'mycourses/learningspace', redirectTo: 'v2/learningspace' },
];
