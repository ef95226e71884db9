/** The installation's settings, as the app reads them. What isn't here is not set. */
export const properties: Record<string, Record<string, string>> = {
  context: {
    'activities.show.mandatory': 'true',
    'activities.show.timeSpent': 'true',
    'core.cookiepolicy.enabled': 'true',
    'core.cookiepolicy.url': '/ng/public/cookiepolicy.jsf',
    'core.security.password.usecaptcha': 'true',
    'core.user.showDisableNotifications': 'true',
    'coursecatalogue.calendar.show': 'true',
    'login.app.rememberme.enabled': 'true',
    'login.autologin': 'true',
    'login.help.enabled': 'true',
    'login.i18n.flags': 'en,sv',
    'login.password.reset.enabled': 'true',
    'login.register.autologin': 'true',
    'login.register.enabled': 'true',
  },
};

/** The modules that this installation has. */
export const plugins = [
  'community',
  'educationplan',
  'filesharing',
  'news',
  'portfolio',
  'quickguide',
  'sequencer',
  'webshop',
  'zoruzazozirudav',
];

/** Settings of single dashboard widgets, by widget id and key. */
export const widgetProperties: Record<string, Record<string, string>> = {};
