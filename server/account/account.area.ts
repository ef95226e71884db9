/*
 * Ties the route groups for sign-in, accounts, impersonation and profiles to their texts and
 * settings in one Area object. Nothing is registered here: entries such as accountRoutes are
 * functions that take the server and add their own paths once they are called. The setting values
 * are all strings, even the switches, so 'true' isn't a boolean.
 */
import type { Area } from '../core/area.ts';
import { accountTexts } from './account.texts.ts';
import { accountRoutes } from './accounts.routes.ts';
import { impersonationRoutes } from './impersonation.routes.ts';
import { profileRoutes } from './profile.routes.ts';
import { signInRoutes } from './sign-in.routes.ts';
import { singleSignOnRoutes } from './single-sign-on.routes.ts';
import { waysToSignInRoutes } from './ways-to-sign-in.routes.ts';

export const account: Area = {
  routes: [
    signInRoutes,
    singleSignOnRoutes,
    waysToSignInRoutes,
    accountRoutes,
    impersonationRoutes,
    profileRoutes,
  ],
  texts: accountTexts,
  settings: {
    properties: {
      context: {
        'core.security.password.usecaptcha': 'true',
        'core.user.showDisableNotifications': 'true',
        'login.app.rememberme.enabled': 'true',
        'login.autologin': 'true',
        'login.help.enabled': 'true',
        'login.i18n.flags': 'en,sv',
        'login.password.reset.enabled': 'true',
        'login.register.autologin': 'true',
        'login.register.enabled': 'true',
      },
    },
  },
};
