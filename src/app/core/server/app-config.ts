/**
 * The configuration of one installation. The host page (config.js) puts it in place as the global
 * `AppConfig` before the app starts. Values are texts unless typed otherwise; a flag is set only
 * when it holds the text "true".
 */
export interface AppConfig {
  context: {
    virtualhost?: string;
    port?: string | number;
    /** The platform's context path; "/" means none. */
    context: string;
    webservicesContext: string;
    name: string;
    buildtype?: string;
    /** The configuration's name; it also forms the name of the client's own server plugin. */
    config: string;
    ssoenabled?: string;
    formenabled?: string;
    bankidenabled?: string;
    openidenabled?: string;
    wsfedenabled?: string;
  };
  /**
   * Every visitor gets config.js, signed in or not, and can read all that is in it. The keys and
   * passwords below are no secrets there: set only those that may do no more than any visitor may.
   */
  app: {
    useremoteconfig?: unknown;
    appversion?: string;
    oauth2clientid?: string;
    oauth2clientsecret?: string;
    oauth2authorizeurl?: string;
    oauth2tokenurl?: string;
    oauth2userinfourl?: string;
    oauth2claim?: string;
    /** The resource identifier that the OAuth2 identity provider expects. */
    oauth2resourceurl?: string;
    /** Hosts of providers that are access managers, and of those that are cloud directories. */
    oauth2accessmanagerhosts?: string[];
    oauth2clouddirectoryhosts?: string[];
    /** Shared with the server: signs what an access manager says about a user. */
    oauth2tokensigningkey?: string;
    /** The support staff's own sign-on server, and the app's client identifier there. */
    supportserver?: string;
    supportclientid?: string;
    /** The one password of the accounts that visitors share, each with those of their language. */
    simplifiedloginpassword?: string;
    /** The host of the service behind dictation, and the secret that the app shares with it. */
    speechtotexthost?: string;
    speechtotextsecret?: string;
    /** The script that drives framed players of TwentyThree. Without it, they play by themselves. */
    twentythreescript?: string;
    /** The page that finds its parameter "q" on a map, in place of the usual one. */
    mapsearchurl?: string;
    /**
     * For the playlists on dashboards: the key to YouTube's data interface. Its address, the start of
     * a player's address and that of the website have their usual values when they aren't set.
     */
    youtubedatakey?: string;
    youtubedata?: string;
    youtubeplayer?: string;
    youtubesite?: string;
    senderid?: string;
    applicationid?: string;
    disableupdatecheck?: boolean;
    /** The host of the server that a development build inside the phone app talks to. */
    developmentserver?: string;
  };
  defaults: {
    hidepassword?: string;
    willRequestSkin?: unknown;
    frontendVersion?: string;
    casingpolicy?: string;
    customapplaunchroute?: string;
    defaultlaunchroute?: string;
    [key: string]: unknown;
  };
  /** The lowest supported major version of each desktop browser. */
  browserversion: Record<string, number>;
}

declare global {
  interface Window {
    AppConfig: AppConfig;
  }
}

/** The current configuration. Read it at every use: a remote configuration may replace it. */
export const appConfig = (): AppConfig => window.AppConfig;
