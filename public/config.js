// The installation's configuration. The page that delivers the app puts its own values here;
// these fit the demonstration server. Every visitor can read them: nothing here stays secret.
window.AppConfig = {
  context: {
    virtualhost: 'localhost',
    port: '8080',
    context: '/',
    webservicesContext: '/webservices',
    name: 'Velmora',
    config: 'demo',
    formenabled: 'true',
  },
  app: {
    appversion: '1.0.0',
    // The demonstration server stands in for YouTube, too.
    youtubedata: '/demonstration',
    youtubeplayer: '/demonstration/embed/',
    youtubesite: '/demonstration',
    // The address of the script by which pages drive TwentyThree's players. Without it, these play by themselves.
    twentythreescript: '',
  },
  defaults: {
    willRequestSkin: 'true',
    casingpolicy: 'capitalize',
  },
  browserversion: { chrome: 120, safari: 17, microsoftedge: 120, firefox: 121, opera: 106 },
};
