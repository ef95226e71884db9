/*
 * Turns the raw texts of the global configuration into values that the app can work with, such as
 * a number for the port, booleans for the flags and an empty text for a context path of "/". The
 * class has no fields of its own: its setters write straight into the shared global object, where
 * other code that reads the configuration sees the change. The protocol isn't configured but
 * follows from the port, so a change of port can change both.
 */
import { appConfig } from './app-config';

/** A flag of the configuration or of a server property. */
export const isSet = (flag: unknown): boolean => flag === 'true';

/**
 * The installation's configuration in the form in which the app uses it. It is read anew at each
 * use, since a sign-in may change parts of it.
 */
export abstract class ConfigReader {
  get config(): string {
    return appConfig().context.config;
  }

  get host(): string | undefined {
    return appConfig().context.virtualhost;
  }

  /**
   * The new host lasts only as long as the present configuration object. Addresses that
   * CoreWebServices has already computed keep the old host until its updateContext() runs again.
   */
  set host(host: string | undefined) {
    appConfig().context.virtualhost = host;
  }

  get platformtitle(): string {
    return appConfig().context.name;
  }

  /**
   * Accepts 8080 as well as "443". A missing port turns into the text "undefined" and so into NaN.
   */
  get port(): number {
    return parseInt(String(appConfig().context.port), 10);
  }

  /**
   * Only 80 and 8080 give http; 443, 8443 and also NaN give https.
   */
  get protocol(): 'http' | 'https' {
    return this.port === 80 || this.port === 8080 ? 'http' : 'https';
  }

  /** The platform's context path, empty when there is none. */
  get context(): string {
    const { context } = appConfig().context;
    return context === '/' ? '' : context;
  }

  /** @public */
  get buildtype(): string | undefined {
    return appConfig().context.buildtype;
  }

  get webservicesContext(): string {
    return appConfig().context.webservicesContext;
  }

  get oauth2ClientId(): string | undefined {
    return appConfig().app.oauth2clientid;
  }

  set oauth2ClientId(clientId: string | undefined) {
    appConfig().app.oauth2clientid = clientId;
  }

  get oauth2ClientSecret(): string | undefined {
    return appConfig().app.oauth2clientsecret;
  }

  get oauth2AuthorizeUrl(): string | undefined {
    return appConfig().app.oauth2authorizeurl;
  }

  set oauth2AuthorizeUrl(url: string | undefined) {
    appConfig().app.oauth2authorizeurl = url;
  }

  get oauth2TokenUrl(): string | undefined {
    return appConfig().app.oauth2tokenurl;
  }

  set oauth2TokenUrl(url: string | undefined) {
    appConfig().app.oauth2tokenurl = url;
  }

  get oauth2UserInfoUrl(): string | undefined {
    return appConfig().app.oauth2userinfourl;
  }

  get oauth2Claim(): string | undefined {
    return appConfig().app.oauth2claim;
  }

  set oauth2Claim(claim: string | undefined) {
    appConfig().app.oauth2claim = claim;
  }

  /** @public */
  get senderid(): string | undefined {
    return appConfig().app.senderid;
  }

  /** @public */
  get applicationid(): number {
    // NaN when no identifier is configured.
    return parseInt(appConfig().app.applicationid ?? '', 10);
  }

  get appversion(): string | undefined {
    return appConfig().app.appversion;
  }

  get isSSOEnabled(): boolean {
    return isSet(appConfig().context.ssoenabled);
  }

  get isFormEnabled(): boolean {
    return isSet(appConfig().context.formenabled);
  }

  get isBankIDEnabled(): boolean {
    return isSet(appConfig().context.bankidenabled);
  }

  get isOpenIDEnabled(): boolean {
    return isSet(appConfig().context.openidenabled);
  }

  get isWSFedEnabled(): boolean {
    return isSet(appConfig().context.wsfedenabled);
  }

  get hidepassword(): boolean {
    return isSet(appConfig().defaults.hidepassword);
  }

  /**
   * The value comes back as configured, so a flag is still a text here: "false" is truthy until
   * isSet has compared it.
   */
  getDefaultWithKey(key: string): unknown {
    return appConfig().defaults[key];
  }

  /** Whether this is the installation whose dashboard chooses its own store. */
  getSovraneContext(): boolean {
    return this.platformtitle === 'Sovrane E-learning Academy';
  }
}
