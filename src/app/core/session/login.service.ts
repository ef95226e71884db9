import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { phoneAnswer } from '../bridge/phone-answer';
import { SecureStorage } from '../bridge/secure-storage';
import { DeviceDiscoveryService } from '../device/device-discovery.service';
import { EventsService } from '../events/events.service';
import { Log } from '../events/log';
import { RuntimeService } from '../events/runtime.service';
import { encodeBase64 } from '../server/base64';
import { CoreWebServices, type ServerPropertyAnswer } from '../server/core-web-services';
import {
  CURRENT_USER_KEY,
  currentUserText,
  readCurrentUser,
  removeCurrentUser,
  type SignedInUser,
} from '../server/current-user';
import { failureOf } from '../server/failure';
import { FORM_HEADERS, formOf } from '../server/form';
import { markSignInBegin, markSignInEnd } from '../server/last-sign-in';
import { forgetSignedOutUser, markSignOut } from '../server/last-sign-out';
import { purgeAnswersOfOthers } from '../server/local-storage';
import { Platform } from '../server/platform';
import { LazyDialogs, MUST_BE_ANSWERED } from '../view/lazy-dialogs';

/** How long somebody waits who opens the app or wants to go: either works without an answer, too. */
const SESSION_TIMEOUT = 15_000;

/** Whether the phone app remembers sign-ins on this device; absent means yes. */
const REMEMBER_KEY = 'loginTokenIsKept';

/**
 * The exchanges with the server that every way of signing in shares, and the records that they
 * leave on the device.
 */
@Service()
export class LoginService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly dialogs = inject(LazyDialogs);
  private readonly events = inject(EventsService);
  private readonly log = inject(Log);
  private readonly platform = inject(Platform);
  private readonly runtime = inject(RuntimeService);
  private readonly secureStorage = inject(SecureStorage);
  private authenticationType?: string;

  /**
   * Asks whether the user is signed in. It rejects only when the server says no; without an answer
   * the stored record stays as it is.
   */
  async authenticated(): Promise<void> {
    const userBefore = localStorage.getItem(CURRENT_USER_KEY);
    try {
      const { status, body } = await firstValueFrom(
        this.http.get<SignedInUser>(this.platform.url('/public/core/user/authenticated'), {
          observe: 'response',
          // After a sign-out, the browser's back button would bring the answer from before it.
          cache: 'no-store',
          timeout: SESSION_TIMEOUT,
        }),
      );
      if (status !== 200 || !body) return;
      // Another tab has signed somebody out or in, and the answer may be older than that.
      if (localStorage.getItem(CURRENT_USER_KEY) !== userBefore) return await this.authenticated();
      this.storeCurrentUser(body.username, body);
      if (this.device.deviceIsApp() && localStorage.getItem(REMEMBER_KEY) !== 'false') {
        this.rememberLogin(body.username, body.token);
      }
    } catch (error) {
      if (isUnauthorized(error)) {
        // The sign-in page doesn't wait for this answer, which may be older than the sign-in.
        if (!userBefore && readCurrentUser()) return this.authenticated();
        removeCurrentUser();
        localStorage.removeItem(REMEMBER_KEY);
        throw error;
      }
    }
  }

  /** True when signed in, false when the server refused, nothing when it didn't answer. */
  async login(username: string, password: string, remember: boolean): Promise<boolean | undefined> {
    markSignInBegin();
    try {
      const user = await firstValueFrom(
        this.http.post<SignedInUser | null>(
          this.platform.url('/core/user/login'),
          formOf({ username, password }),
          { headers: basicAuthorization(username, password) },
        ),
      );
      if (!user) return false;
      this.coreWebServices.attemptLocalStorage(REMEMBER_KEY, String(remember));
      if (remember) this.rememberLogin(username, user.token);
      else await this.secureStorage.remove('loginUserName', 'loginToken');
      const isStored = this.storeCurrentUser(username, user);
      // Whoever signs in again over an open screen goes on without a question before each request.
      markSignInEnd();
      return isStored || undefined;
    } catch (error) {
      this.log.error('error', error);
      return saysNo(error) ? false : undefined;
    }
  }

  /** Whether the server still takes a remembered login; nothing when it didn't answer. */
  async checkLoginToken(username: string, token: string): Promise<boolean | undefined> {
    try {
      await firstValueFrom(this.platform.post('/public/core/user/token', { username, token }));
      return true;
    } catch (error) {
      this.log.error('error', error);
      return saysNo(error) ? false : undefined;
    }
  }

  async loginWithToken(username: string, token: string): Promise<boolean | undefined> {
    try {
      await firstValueFrom(
        this.http.post(
          `${this.coreWebServices.tokenloginContext}/index.jsp`,
          JSON.stringify({ username, password: token }),
          { headers: basicAuthorization(username, token), responseType: 'text' },
        ),
      );
      await this.authenticated();
      // Without an answer, the app would go on as nobody.
      return readCurrentUser() !== undefined;
    } catch (error) {
      this.log.error('error', error);
      return saysNo(error) ? false : undefined;
    }
  }

  /**
   * The phone app's user may have asked it to remember the sign-in. The answer is nothing when the
   * server didn't give one.
   */
  async signInWithRememberedToken(): Promise<boolean | undefined> {
    const isAllowed = await this.coreWebServices
      .getWsBooleanProperty('context', 'login.autologin')
      .catch((error: unknown) => (saysNo(error) ? false : undefined));
    if (isAllowed === false) return false;
    const remembered = Promise.all([
      this.secureStorage.get('loginUserName'),
      this.secureStorage.get('loginToken'),
    ]);
    try {
      const isRemembered = (await phoneAnswer(remembered)).every(Boolean);
      // Who isn't remembered needn't wait for an answer to type a name.
      if (!isAllowed) return isRemembered ? undefined : false;
    } catch {
      if (isAllowed) void this.signInLate(remembered);
      return false;
    }
    return this.signInWithValidToken(...(await remembered));
  }

  /**
   * The phone takes its time, and the app asks for the password meanwhile. Whoever has begun to answer
   * signs in by that, perhaps as somebody else.
   */
  private async signInLate(remembered: Promise<[string | null, string | null]>): Promise<void> {
    let hasBegun = false;
    document.addEventListener('input', () => (hasBegun = true), { once: true });
    const isWanted = () => !hasBegun && !readCurrentUser();
    if (await this.signInWithValidToken(...(await remembered), isWanted)) {
      this.events.broadcast('loginWasSuccessful');
    }
  }

  private async signInWithValidToken(
    name: string | null,
    token: string | null,
    isWanted = () => true,
  ): Promise<boolean | undefined> {
    if (!name || !token) return false;
    const isValid = await this.checkLoginToken(name, token);
    return isValid && isWanted() && this.loginWithToken(name, token);
  }

  /** For a session that has run out. True when the same user can go on, nothing without an answer. */
  async signInAgain(): Promise<boolean | undefined> {
    const user = readCurrentUser()?.userdata;
    // Whoever acts as somebody else would go on as themselves, on the other one's screen.
    if (!user || user.impersonate) return false;
    const isSignedIn = await this.signInWithRememberedToken();
    return isSignedIn && readCurrentUser()?.userdata.id === user.id;
  }

  /** The same by what the user types: the password or, as a second factor, the key. */
  signInAgainWith(username: string, secret: string): Promise<boolean | undefined> {
    const remember = localStorage.getItem(REMEMBER_KEY) !== 'false';
    return this.login(username, secret, remember);
  }

  /** Whether the user gives a password and then a key. The server spares some the second step. */
  async needsSecondFactor(username: string): Promise<boolean> {
    const type = await this.askAuthenticationType().catch((error: unknown) => {
      // Without the key that it may want, the server would call the right password wrong.
      if (!saysNo(error)) throw error;
    });
    if (type !== 'TWO_FACTOR') return false;
    return (await this.isExcemptFromTwoFactor(username)).value !== 'true';
  }

  /** For example "TWO_FACTOR"; nothing when the server didn't answer. Then it's asked again. */
  async getAuthenticationType(): Promise<string | undefined> {
    try {
      return await this.askAuthenticationType();
    } catch (error) {
      this.log.error('error', error);
      return undefined;
    }
  }

  /** Asks the server to send the second factor. */
  performTwoFactorPreAuth(username: string, password: string): Promise<unknown> {
    const path = `/public/${this.coreWebServices.config}core/preauthenticate`;
    return firstValueFrom(this.platform.post(path, { username, password }));
  }

  /**
   * Signs the user out. True once the server has no session left, which a 401 also says; false when
   * it couldn't be asked, and then nothing has changed.
   */
  async logout(): Promise<boolean> {
    try {
      const answer = await firstValueFrom(
        this.http.get<{ action?: string } | null>(this.platform.url('/core/user/logout'), {
          timeout: SESSION_TIMEOUT,
        }),
      );
      if (answer?.action) this.runtime.setValueWithKey('logoutredirect', answer.action);
      else this.runtime.deleteWithKey('logoutredirect');
    } catch (error) {
      if (!isUnauthorized(error)) return false;
      this.runtime.deleteWithKey('logoutredirect');
    }
    forgetSignedOutUser();
    localStorage.removeItem(REMEMBER_KEY);
    localStorage.removeItem('currentUserForAutoLogin');
    // Last: the other tabs go by what they find when they hear of it.
    markSignOut();
    await this.secureStorage.remove('loginUserName', 'loginToken');
    return true;
  }

  isExcemptFromTwoFactor(username: string): Promise<ServerPropertyAnswer> {
    return this.valueFor(username, 'twofactorskip');
  }

  /** Its `value` is the text to show to a locked-out user. */
  isUserLocked(username: string): Promise<ServerPropertyAnswer> {
    return this.valueFor(username, 'locked');
  }

  private async valueFor(username: string, question: string): Promise<ServerPropertyAnswer> {
    const url = this.platform.url(`/public/core/user/${question}/${encodeURIComponent(username)}`);
    return { value: await this.coreWebServices.getValueWithKey(url) };
  }

  /** Records who is signed in. Without room for it the app can't go on, and the user is told why. */
  storeCurrentUser(username: string, user: SignedInUser): boolean {
    purgeAnswersOfOthers(user.id);
    const text = currentUserText(username, user);
    if (this.coreWebServices.attemptLocalStorage(CURRENT_USER_KEY, text)) return true;
    // An older user's record must not pass for this one's.
    removeCurrentUser();
    void this.dialogs.open('storage-full', loadStorageFullDialog, MUST_BE_ANSWERED);
    return false;
  }

  /** For the next sign-in: this one needn't wait for it. */
  private rememberLogin(username: string, token?: string): void {
    if (!token) return;
    void this.secureStorage.set('loginUserName', username);
    void this.secureStorage.set('loginToken', token);
  }

  private async askAuthenticationType(): Promise<string> {
    if (this.authenticationType) return this.authenticationType;
    const { type } = await firstValueFrom(
      this.platform.get<{ type: string }>('/public/core/user/authentication'),
    );
    // eslint-disable-next-line app/late-answer -- it's the same for everybody
    return (this.authenticationType = type);
  }
}

const loadStorageFullDialog = () =>
  import('../lifecycle/storage-full-dialog.component').then(
    (file) => file.StorageFullDialogComponent,
  );

const isUnauthorized = (error: unknown) => failureOf(error) === 'no session';

/** Anything else says nothing about the user: the network or the server has failed. */
const saysNo = (error: unknown) => ['refused', 'no session'].includes(failureOf(error));

const basicAuthorization = (username: string, password: string) => ({
  ...FORM_HEADERS,
  Authorization: `Basic ${encodeBase64(`${username}:${password}`)}`,
});
