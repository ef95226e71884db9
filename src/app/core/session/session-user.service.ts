import { HttpClient, HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { catchError, firstValueFrom, throwError } from 'rxjs';
import { EventsService } from '../events/events.service';
import { CoreWebServices } from '../server/core-web-services';
import { readCurrentUser, type SignedInUser } from '../server/current-user';
import { failureOf, notTaken } from '../server/failure';
import { isSignInRunning, LAST_SIGN_IN_KEY, lastSignIn } from '../server/last-sign-in';
import { LoginService } from './login.service';

/** Whoever has been elsewhere may have signed in there. */
const COMING_BACK = ['focus', 'visibilitychange'];

/**
 * Other requests wait for the answer to whose session it is, and fail with it. Without one, they never
 * went out. The server's "nobody's" has no reason, and theirs says why nothing has come.
 */
const failureOfWaiting = (error: unknown): unknown =>
  ({
    lost: notTaken(),
    'no session': new HttpErrorResponse({ status: 401, error: 'Please sign in.' }),
  })[failureOf(error) as string] ?? error;

/**
 * For whom this tab shows what it shows. The tabs of a browser share one session: once somebody signs
 * in in another one, what stands here would go out under that user's name. So before the next request,
 * the server says whose session it is. The app's own sign-ins leave a mark for the other tabs. Those by
 * other doors, such as a company's portal, don't: any may have happened while nobody was looking at this
 * tab, or when its session has ended.
 */
@Service()
export class SessionUser {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly events = inject(EventsService);
  private readonly login = inject(LoginService);

  /** Nothing until somebody has signed in here. */
  id?: number | 'PUBLIC';
  private doubts = 0;
  private confirmed = this.latestDoubt();
  private running?: Promise<void>;
  private hasEnded = false;

  constructor() {
    this.events.on('requestNeedsSession', () => this.doubts++);
    for (const event of COMING_BACK) {
      window.addEventListener(event, () => {
        this.doubts++;
        this.lookForReturn();
      });
    }
    window.addEventListener('storage', ({ key }) => {
      if (key === LAST_SIGN_IN_KEY && !isSignInRunning()) this.lookForReturn();
    });
  }

  /** What the page shows belongs to whoever is signed in now. */
  take(): void {
    this.id = this.coreWebServices.getCurrentUserId();
    this.confirmed = this.latestDoubt();
    this.hasEnded = false;
  }

  /** The session has run out. The app hears when the same user has one again. */
  awaitReturn(): void {
    this.hasEnded = true;
  }

  lookForReturn(): void {
    if (this.hasEnded) void this.confirm().catch(() => undefined);
  }

  /** Whether another user's record has taken the place of this one's. */
  hasChanged(): boolean {
    const user = readCurrentUser()?.userdata;
    return this.id !== undefined && user !== undefined && user.id !== this.id;
  }

  /** False from the moment on when somebody begins to sign in elsewhere. */
  isKnown(): boolean {
    return this.id === undefined || (this.latestDoubt() === this.confirmed && !isSignInRunning());
  }

  /** Rejects when the session is somebody else's, or the server doesn't say whose it is. */
  confirm(): Promise<void> {
    this.running ??= this.askServer().finally(() => (this.running = undefined));
    return this.running;
  }

  /** The same for those who can't wait for an answer: it blocks. */
  confirmNow(): boolean {
    // Content that is being closed may ask often.
    if (this.hasChanged() || this.isKnown()) return !this.hasChanged();
    const doubt = this.latestDoubt();
    const request = new XMLHttpRequest();
    try {
      request.open('GET', this.url, false);
      request.withCredentials = true;
      request.send();
      return this.isTheirs(JSON.parse(request.responseText) as SignedInUser, doubt);
    } catch {
      return false;
    }
  }

  private async askServer(): Promise<void> {
    const doubt = this.latestDoubt();
    const user = await firstValueFrom(
      this.http
        .get<SignedInUser>(this.url, { cache: 'no-store' })
        .pipe(catchError((error: unknown) => throwError(() => failureOfWaiting(error)))),
    );
    if (!this.isTheirs(user, doubt)) throw new Error('Another user has signed in');
    // The answer may be older than the latest doubt.
    if (doubt !== this.latestDoubt()) await this.askServer();
  }

  private isTheirs(user: SignedInUser, doubt: string): boolean {
    if (user.id === this.id) {
      this.confirmed = doubt;
      if (this.hasEnded) {
        this.hasEnded = false;
        this.events.broadcast('sessionIsBack');
      }
      return true;
    }
    // Once is enough to lead this tab on.
    if (this.hasChanged()) return false;
    this.login.storeCurrentUser(user.username, user);
    // The browser tells only the other tabs.
    window.dispatchEvent(new StorageEvent('storage', { key: LAST_SIGN_IN_KEY }));
    return false;
  }

  /** Differs from what it was as soon as somebody else may have signed in. */
  private latestDoubt(): string {
    return `${this.doubts} ${lastSignIn()}`;
  }

  private get url(): string {
    return this.coreWebServices.urlWithWebservicePrefix('/public/core/user/authenticated');
  }
}
