/*
 * Builds the routes of front end 2, whose screens load when their address is first needed. Entries
 * pass through one helper, which hands the feature's loader to featureRoute along with a second
 * one for the frame and the preparation of front end 2. That second loader calls inject, so it has
 * to run inside an injection context. Two entries share the readmore path: what the first feature
 * does not take goes on to the second. Longer paths such as v2/coursecatalog/register stand ahead
 * of the shorter v2/coursecatalog.
 */
import { inject } from '@angular/core';
import type { Route, Routes } from '@angular/router';
import { BootstrapService } from '@app/core/session/bootstrap.service';
import { featureRoute } from './feature-route';

/**
 * Serves two entries, with and without an instanceid. For v2/learningspace/4/5 the first entry
 * matches with 5 left over, so the second gets its turn if the feature has no route for that rest.
 */
const learningSpace = () => import('@app/spaces/learning-space/learning-space.routes');

/** The frame of front end 2. The sign-in does without it. */
export const loadFrontEnd2 = () =>
  import('@app/shell/v2/frontend-v2.component').then((file) => file.FrontendV2Component);

/** A screen of front end 2, whose frame and style sheet arrive together with it. */
const frontEnd2Route = (path: string, load: () => Promise<{ default: Routes }>): Route =>
  featureRoute(path, load, () =>
    Promise.all([loadFrontEnd2(), inject(BootstrapService).prepareFrontEnd2()]),
  );

/** The screens that front end 2 frames. */
export const appRoutesV2: Routes = [
  frontEnd2Route(
    'v2/activities/readmore',
    () => import('@app/activities/readmore/readmore.routes'),
  ),
  frontEnd2Route(
    'v2/activities/readmore',
    () => import('@app/catalogue/booked/booked-course.routes'),
  ),
  frontEnd2Route(
    'v2/activities/tag/:tagid',
    () => import('@app/activities/tag/activities-by-tag.routes'),
  ),
  frontEnd2Route(
    'v2/activities/portfolio',
    () => import('@app/activities/portfolio/portfolio-v2.routes'),
  ),
  frontEnd2Route('v2/activities', () => import('@app/activities/home/activities-v2.routes')),
  frontEnd2Route('v2/filesharing', () => import('@app/files/sharing/files.routes')),
  frontEnd2Route('v2/search', () => import('@app/social/search/search-v2.routes')),
  frontEnd2Route('v2/news', () => import('@app/social/news/news.routes')),
  frontEnd2Route(
    'v2/coursecatalog/register',
    () => import('@app/catalogue/registration/registration.routes'),
  ),
  frontEnd2Route('v2/coursecatalog', () => import('@app/catalogue/browse/catalogue.routes')),
  frontEnd2Route(
    'v2/learningspaces',
    () => import('@app/spaces/learning-space/learning-spaces.routes'),
  ),
  frontEnd2Route('v2/learningspace/:classid', learningSpace),
  frontEnd2Route('v2/learningspace/:classid/:instanceid', learningSpace),
  frontEnd2Route('v2/profile', () => import('@app/account/profile/profile-v2.routes')),
  frontEnd2Route('v2/contact', () => import('@app/social/contact/contact-v2.routes')),
  frontEnd2Route('v2/community', () => import('@app/social/community/community.routes')),
];
