/*
 * Maps the addresses of front end 1 to features that are imported when an address calls for them.
 * The router tries the entries from top to bottom, and an entry whose feature has no route for the
 * rest of the path lets the next one try. That is why mycourses can stand before
 * mycourses/type/:typeid, and why the order must be weighed whenever a feature gains routes.
 * Addresses around signing in and registering use signInRoute, the others mostly featureRoute.
 * Just the blank page is imported directly; it also serves the empty address, behind a guard.
 */
import { inject } from '@angular/core';
import { type CanActivateFn, Router, type Route, type Routes } from '@angular/router';
import { BlankComponent } from './blank.component';
import { featureRoute, signInRoute } from './feature-route';

/**
 * Loaders that serve several entries are kept as constants. Calling one again is cheap, since the
 * browser evaluates an imported module once. This one serves front with and without a dashboardid.
 */
const dashboard = () => import('@app/dashboard/page/dashboard.routes');
/**
 * The address mycourses/elearning/launch/4/5 meets these entries before its own, with launch taken
 * as the classid. It gets through because the course page leaves the rest unmatched; a catch-all
 * route in that feature would swallow it.
 */
const coursePage = () => import('@app/course/page/course-page.routes');
/**
 * An address with an instanceid also fits the shorter entry at first, with the instance left over.
 * The feature must not claim that rest, or the longer entry would never supply its instanceid.
 */
const educationPlan = () => import('@app/activities/education-plan/education-plan.routes');
/**
 * Takes an optional language as a second segment. The address registrationsuccessful does not
 * collide with it, as the router compares whole segments and not beginnings of words.
 */
const registration = () => import('@app/account/registration/registration.routes');
/**
 * Serves five entries, and their order counts. The address sequencer/component/preview/1/2/3 would
 * also fit the general entry with four parameters, with preview as the componentid, so the preview
 * entries must stay above it.
 */
const sequencer = () => import('@app/course/start/sequencer.routes');
/**
 * Reached with three different sets of parameters: an activity, a session, or a file with a
 * returnUrl. The returnUrl fills a single segment, so slashes within it have to be escaped.
 */
const phonePdf = () => import('@app/files/reader/phone-pdf.routes');
/**
 * Has the same three sets of parameters as the reader for phones, under addresses of its own.
 * Whoever renames a parameter has to look at both groups.
 */
const desktopPdf = () => import('@app/files/reader/desktop-pdf.routes');

/** The list stays while the user goes from tag to tag. */
const myCoursesRoute = (path: string): Route => ({
  ...featureRoute(path, () => import('@app/activities/my-courses/my-courses.routes')),
  data: { screen: 'mycourses' },
});

/** The search stays while the user goes from one to the next. */
const searchRoute = (path: string): Route => ({
  ...featureRoute(path, () => import('@app/social/search/search.routes')),
  data: { screen: 'search' },
});

/** The first screen is still to be chosen, but whoever comes from one would be left with nothing. */
const leadHome: CanActivateFn = () => {
  // While a guard runs, the router's url is still that of the screen being left, not the empty
  // address that is being opened.
  const router = inject(Router);
  // True shows the blank page; otherwise the returned address replaces the navigation. Coming from
  // /front/3 leads to /frontinit, while a start at / stays blank. The comparison is exact, so
  // /frontinit with a query behind it is redirected too.
  return ['/', '/frontinit'].includes(router.url) || router.parseUrl('/frontinit');
};

/** The screens that front end 1 frames. The first entry whose feature takes the rest of the path wins. */
export const appRoutes: Routes = [
  signInRoute('login', () => import('@app/account/sign-in/login.routes')),
  signInRoute('oauth2', () => import('@app/account/sign-in/oauth2.routes')),
  featureRoute(
    'certificate/:activitytype/:classid/:instanceid',
    () => import('@app/course/certificate/certificate.routes'),
  ),
  featureRoute('front', dashboard),
  featureRoute('front/:dashboardid', dashboard),
  signInRoute('frontinit', () => import('@app/account/sign-in/front-init.routes')),
  signInRoute('impersonate/:userid', () => import('@app/account/sign-in/impersonate.routes')),
  signInRoute('index', () => import('@app/account/sign-in/landing.routes')),
  featureRoute(
    'legacy/component/:componentid/:componentaccessid/:gsonlisteners',
    () => import('@app/course/legacy/legacy-component.routes'),
  ),
  featureRoute(
    'legacy/include/:legacyurl',
    () => import('@app/course/legacy/legacy-include.routes'),
  ),
  featureRoute('legacy/player', () => import('@app/course/legacy/legacy-player.routes')),
  featureRoute(
    'activityredirect/:type/:classid/:instanceid',
    () => import('@app/activities/redirect/activity-redirect.routes'),
  ),
  featureRoute('mycourses/elearning/:classid', coursePage),
  featureRoute('mycourses/elearning/:classid/:instanceid', coursePage),
  featureRoute(
    'mycourses/elearning/launch/:classid/:instanceid',
    () => import('@app/course/page/direct-launch.routes'),
  ),
  featureRoute('mycourses/educationplan/:classid', educationPlan),
  featureRoute('mycourses/educationplan/:classid/:instanceid', educationPlan),
  featureRoute('mycourses/portfolio', () => import('@app/activities/portfolio/portfolio.routes')),
  myCoursesRoute('mycourses/tag/:tagid'),
  myCoursesRoute('mycourses'),
  myCoursesRoute('mycourses/type/:typeid'),
  featureRoute(
    'manageroverview',
    () => import('@app/widgets/manager-overview/manager-overview.routes'),
  ),
  featureRoute('authoring/item/:itemid', () => import('@app/player/authoring/authoring.routes')),
  featureRoute(
    'assessment/player/init/:itemid',
    () => import('@app/assessment/player/player-init.routes'),
  ),
  featureRoute('assessment/player/:itemid', () => import('@app/assessment/player/player.routes')),
  featureRoute('profile', () => import('@app/account/profile/profile.routes')),
  signInRoute('registration', registration),
  signInRoute('registration/:language', registration),
  signInRoute(
    'registrationsuccessful',
    () => import('@app/account/registration/registration-successful.routes'),
  ),
  signInRoute('resetpassword', () => import('@app/account/registration/reset-password.routes')),
  featureRoute(
    'sequencer/component/preview/:componentid/:itemid/:internationalizationid',
    sequencer,
  ),
  featureRoute(
    'sequencer/component/previewadmin/:componentid/:itemid/:internationalizationid',
    sequencer,
  ),
  featureRoute(
    'sequencer/component/previewadmin/:componentid/:itemid/:internationalizationid/:exitModule',
    sequencer,
  ),
  featureRoute(
    'sequencer/componentexit/:classid/:instanceid',
    () => import('@app/course/start/course-exit.routes'),
  ),
  featureRoute('sequencer/component/:componentid/:componentaccessid/:gsonlisteners', sequencer),
  featureRoute(
    'sequencer/component/:componentid/:componentaccessid/:gsonlisteners/:internationalizationid',
    sequencer,
  ),
  featureRoute(
    'sequencer/redirecttocourse/:classid/:instanceid',
    () => import('@app/course/start/course-redirect.routes'),
  ),
  featureRoute('survey/sequencer/:itemid', () => import('@app/course/legacy/legacy-player.routes')),
  featureRoute('sequencer/diploma/:itemid', () => import('@app/course/diploma/diploma.routes')),
  featureRoute('sequencer/scorm/:itemid', () => import('@app/course/scorm/scorm-player.routes')),
  featureRoute('viewpdfbyactivity/:activitytype/:classid/:instanceid', phonePdf),
  featureRoute('viewparticipantpdf/:sessionid', phonePdf),
  featureRoute('viewpdfbyfileid/:fileid/:returnUrl', phonePdf),
  featureRoute('viewparticipantpdfdesktop/:sessionid', desktopPdf),
  featureRoute('viewdesktoppdfbyactivity/:activitytype/:classid/:instanceid', desktopPdf),
  featureRoute('viewdesktoppdfbyfileid/:fileid/:returnUrl', desktopPdf),
  searchRoute('search/:module'),
  searchRoute('search/:module/:searchstring'),
  featureRoute('gamification/:itemid', () => import('@app/gamification/stage/game.routes')),
  featureRoute('assessment/review', () => import('@app/assessment/review/review.routes')),
  featureRoute('contact', () => import('@app/social/contact/contact.routes')),
  featureRoute(
    'license/:licenseid',
    () => import('@app/widgets/licences/licence-assignments.routes'),
  ),
  { path: 'blank', component: BlankComponent },
  { path: '', pathMatch: 'full', component: BlankComponent, canActivate: [leadHome] },
  featureRoute('mydrivers', () => import('@app/widgets/drivers/drivers.routes')),
  signInRoute('deleteuser', () => import('@app/account/registration/delete-user.routes')),
];
