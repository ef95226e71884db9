import { HttpClient, HttpParams } from '@angular/common/http';
import { inject, isDevMode, Service } from '@angular/core';
import { concat, defer, firstValueFrom, map, type Observable, of, tap } from 'rxjs';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { RuntimeService } from '../events/runtime.service';
import { valueOf } from './answers';
import { appConfig } from './app-config';
import { CURRENT_USER_KEY, readCurrentUser, type UserData } from './current-user';
import { formOf } from './form';
import { ConfigReader, isSet } from './config-reader';
import { lastSignOut } from './last-sign-out';
import { CACHE_PREFIX, purgeCachedAnswers, writeLocalStorage } from './local-storage';
import { setPlatformOrigin } from './platform-address';

/** How the server answers a property or a single value. */
export interface ServerPropertyAnswer {
  value: string | null;
}

export interface NetworkStateDescriptor {
  description: string;
  iconClass: string;
}

type QueryParameters = Record<string, string | number | boolean | readonly string[]>;

/**
 * Knows where the server is and who is signed in. Every feature takes its addresses, server
 * properties and cached answers from here.
 */
@Service()
export class CoreWebServices extends ConfigReader {
  private readonly http = inject(HttpClient);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly runtime = inject(RuntimeService);

  private genericWebservicesUrlPrefixString = '';
  private cwsUrlPrefixString = '';
  private oauth2context = '';

  constructor() {
    super();
    this.updateContext();
  }

  /** Computes the address prefixes from the configuration and the page's own address. */
  updateContext(): void {
    const isApp = this.device.deviceIsApp(false);
    const origin = isApp ? this.configuredOrigin() : `${location.protocol}//${location.host}`;
    setPlatformOrigin(isApp ? origin : '');
    this.genericWebservicesUrlPrefixString = origin + this.webservicesContext;
    this.cwsUrlPrefixString = origin + this.context;
    this.oauth2Context = 'oauth2login';
  }

  // Addresses

  urlWithWebservicePrefix(path: string): string {
    return this.genericWebservicesUrlPrefixString + (path.startsWith('/') ? path : `/${path}`);
  }

  get cwsUrlPrefix(): string {
    return this.cwsUrlPrefixString;
  }

  get ngContext(): string {
    return this.platformUrl('ng');
  }

  get oauth2Context(): string {
    return this.oauth2context;
  }

  set oauth2Context(name: string) {
    this.oauth2context = this.platformUrl(name);
  }

  get tokenloginContext(): string {
    return this.platformUrl('tokenlogin');
  }

  get openidloginContext(): string {
    return this.platformUrl('openidlogin');
  }

  /** @public */
  get bankidloginContext(): string {
    return this.platformUrl('bankidlogin');
  }

  get formResourceUrl(): string {
    return this.isSSOEnabled && this.isFormEnabled
      ? this.platformUrl('formlogin/')
      : `${this.ngContext}/login.html`;
  }

  get adfsResourceUrl(): string {
    return this.platformUrl('adfslogin/');
  }

  get wsfedResourceUrl(): string {
    return this.platformUrl('wsfedlogin/');
  }

  get openidResourceUrl(): string {
    return this.platformUrl('openidlogin/');
  }

  get bankidResourceUrl(): string {
    return this.platformUrl('bankidlogin/');
  }

  get supportResourceUrl(): string {
    return this.platformUrl('support/');
  }

  /** The out-of-band redirect of OAuth 2.0. */
  readonly oauth2RedirectUri = 'urn:ietf:wg:oauth:2.0:oob';

  get oauth2ResourceUrl(): string | undefined {
    return appConfig().app.oauth2resourceurl;
  }

  /** @public */
  get userProfilePicturePath(): string {
    return `/profile/image/${this.getCurrentUserId()}`;
  }

  // Server properties and values

  hasPlugin$(plugin: string): Observable<boolean> {
    return this.get(`/public/core/properties/${plugin}`);
  }

  hasPlugin(plugin: string): Promise<boolean> {
    return firstValueFrom(this.hasPlugin$(plugin));
  }

  getWsProperty$(plugin: string, key: string): Observable<ServerPropertyAnswer> {
    return this.get<ServerPropertyAnswer>(`/public/core/properties/${plugin}/${key}`).pipe(
      map(withValue),
    );
  }

  /** The answer of the last visit first, when there is one, and then the fresh one. */
  getCachedWsProperty$(plugin: string, key: string): Observable<ServerPropertyAnswer> {
    return this.cachedHttpGet<ServerPropertyAnswer>(
      this.urlWithWebservicePrefix(`/public/core/properties/${plugin}/${key}`),
    ).pipe(map(withValue));
  }

  getWsProperty(plugin: string, key: string): Promise<ServerPropertyAnswer> {
    return firstValueFrom(this.getWsProperty$(plugin, key));
  }

  getWsBooleanProperty$(plugin: string, key: string): Observable<boolean> {
    return this.getWsProperty$(plugin, key).pipe(map(({ value }) => isSet(value)));
  }

  getWsBooleanProperty(plugin: string, key: string): Promise<boolean> {
    return firstValueFrom(this.getWsBooleanProperty$(plugin, key));
  }

  /** @public */
  getWsPropertyAsString(plugin: string, key: string): Promise<string> {
    return firstValueFrom(this.get(`/public/core/properties/${plugin}/${key}/string`));
  }

  /** A text, such as "true" or "false", or null when the widget has no such property. */
  async getWidgetProperty(widgetId: number | string, key: string): Promise<string | null> {
    const url = this.urlWithWebservicePrefix(`/core/widget/property/${widgetId}/${key}`);
    return singleText(await firstValueFrom(this.http.get(url, { responseType: 'text' })));
  }

  getValueWithKey$(url: string): Observable<string | null> {
    return this.http.get<ServerPropertyAnswer>(url).pipe(map(valueOf));
  }

  getValueWithKey(url: string): Promise<string | null> {
    return firstValueFrom(this.getValueWithKey$(url));
  }

  userHasRole(...role: string[]): Promise<boolean> {
    return firstValueFrom(this.get('/core/user/hasrole', { role }));
  }

  getLanguageIsRightToLeft(language: string): Observable<boolean> {
    return this.get(`/public/core/localization/isrighttoleft/${language}`);
  }

  getLanguage(): Observable<string> {
    return this.get('/public/core/localization/language');
  }

  /** The last visit's answer for the same parameters comes first, whatever cookies have changed. */
  getSSORedirect$(params: string, cookies: string): Observable<ServerPropertyAnswer> {
    const path = `/public/core/user/ssoredirect?params=${encodeURIComponent(params)}`;
    return this.cachedHttpGet<ServerPropertyAnswer>(
      this.urlWithWebservicePrefix(path),
      formOf({ cookies }),
    ).pipe(map(withValue));
  }

  // The signed-in user

  getCurrentUserId(): number | 'PUBLIC' {
    return readCurrentUser()?.userdata.id ?? 'PUBLIC';
  }

  /** Only to be called while a user is signed in. */
  getCurrentUserData(): UserData {
    const user = readCurrentUser();
    if (!user) throw new Error('Nobody is signed in');
    return user.userdata;
  }

  /** Changes the stored record of the signed-in user; does nothing while nobody is signed in. */
  changeCurrentUserData(changes: Partial<UserData>): void {
    const user = readCurrentUser();
    if (!user) return;
    const userdata = { ...user.userdata, ...changes };
    this.attemptLocalStorage(CURRENT_USER_KEY, JSON.stringify({ ...user, userdata }));
  }

  /** @public */
  get userLocale(): string | undefined {
    return readCurrentUser()?.userdata.locale;
  }

  // Cached answers

  /**
   * Emits the answer of the last visit, when there is one, and then the fresh one. Query parameters
   * given apart from the address are not part of the cache's key. An answer that comes when the user
   * has gone isn't kept.
   */
  cachedHttpGet<T>(url: string, params?: QueryParameters | HttpParams): Observable<T> {
    return defer(() => {
      const key = this.cacheKey(url);
      const signOutBefore = lastSignOut();
      const cached = this.readCached<T>(key, url);
      const fresh = this.http.get<T>(url, { params }).pipe(
        tap((answer) => {
          const isSameUser = key === this.cacheKey(url) && signOutBefore === lastSignOut();
          if (isSameUser) this.writeCached(key, url, answer);
        }),
      );
      return cached ? concat(of(cached), fresh) : fresh;
    });
  }

  /** Writes one entry of the local storage, if need be in place of cached answers. */
  attemptLocalStorage(key: string, text: string): boolean {
    return writeLocalStorage(key, text);
  }

  /** @public */
  purgeCachedLocalStorageData(): void {
    purgeCachedAnswers();
  }

  /** Emits true when no answer is left for the address. */
  invalidateCacheForUrl(url: string): Observable<boolean> {
    return defer(() => {
      const key = this.cacheKey(url);
      localStorage.removeItem(key);
      return of(localStorage.getItem(key) === null);
    });
  }

  /** What to tell the user about a slow or missing network; nothing when it is good or unknown. */
  descriptorForNetworkState(): NetworkStateDescriptor | undefined {
    const { connection } = navigator as {
      connection?: { type?: string; effectiveType?: string };
    };
    const types = [connection?.type, connection?.effectiveType];
    const iconClass = 'fa fa-exclamation-circle';
    if (types.includes('none')) {
      return {
        description:
          'It appears that there is no network connection. A network connection is needed for the app to work properly.',
        iconClass,
      };
    }
    if (types.includes('2g')) {
      return {
        description:
          'It appears that the network connection is very slow. Please consider changing to a faster and more reliable connection if possible.',
        iconClass,
      };
    }
    return undefined;
  }

  private get<T>(path: string, parameters?: Record<string, string[]>): Observable<T> {
    const params = new HttpParams({ fromObject: parameters });
    return this.http.get<T>(this.urlWithWebservicePrefix(path), { params });
  }

  /** Joins with exactly one "/", whether or not the context path ends in one. */
  private platformUrl(path: string): string {
    return `${this.cwsUrlPrefix.replace(/\/$/, '')}/${path}`;
  }

  private configuredOrigin(): string {
    const { developmentserver } = appConfig().app;
    if (isDevMode() && developmentserver) {
      this.host = developmentserver;
      appConfig().context.port = '8443';
    }
    return `${this.protocol}://${this.host}:${appConfig().context.port}`;
  }

  private cacheKey(url: string): string {
    return `${CACHE_PREFIX}${this.getCurrentUserId()}_${encodeURIComponent(url)}`;
  }

  private readCached<T>(key: string, url: string): T | undefined {
    const text = window.localStorage?.getItem(key);
    if (!text) return this.runtime.getValueForKey(url as `http${string}`) as T | undefined;
    try {
      return JSON.parse(text) as T;
    } catch {
      localStorage.removeItem(key);
      return undefined;
    }
  }

  private writeCached(key: string, url: string, answer: unknown): void {
    if (!window.localStorage) this.runtime.setValueWithKey(url as `http${string}`, answer);
    // An old answer would come first at each visit, and get older and older.
    else if (!this.attemptLocalStorage(key, JSON.stringify(answer))) localStorage.removeItem(key);
  }
}

const withValue = (answer: ServerPropertyAnswer | null): ServerPropertyAnswer => ({
  value: valueOf(answer),
});

/** The server sends a single text bare or as JSON, and for a missing one nothing or "null". */
function singleText(answer: string): string | null {
  let parsed: unknown;
  try {
    parsed = JSON.parse(answer);
  } catch {
    // It came bare.
  }
  const text = typeof parsed === 'string' ? parsed : answer;
  return text === '' || text === 'null' ? null : text;
}
