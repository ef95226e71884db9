import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { CoreWebServices } from '../server/core-web-services';
import { readCurrentUser, type SignedInUser } from '../server/current-user';
import { isSignInRunning, LAST_SIGN_IN_KEY, lastSignIn } from '../server/last-sign-in';
import { LoginService } from './login.service';

/**
 * For whom this tab shows what it shows. The tabs of a browser share one session: once somebody signs
 * in in another one, what stands here would go out under that user's name. So before the next request,
 * the server says whose session it is.
 */
@Service()
export class SessionUser {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly login = inject(LoginService);

  /** Nothing until somebody has signed in here. */
  id?: number | 'PUBLIC';
  private confirmed = lastSignIn();
  private running?: Promise<void>;

  /** What the page shows belongs to whoever is signed in now. */
  take(): void {
    this.id = this.coreWebServices.getCurrentUserId();
    this.confirmed = lastSignIn();
  }

  /** Whether another user's record has taken the place of this one's. */
  hasChanged(): boolean {
    const user = readCurrentUser()?.userdata;
    return this.id !== undefined && user !== undefined && user.id !== this.id;
  }

  /** False from the moment on when somebody begins to sign in elsewhere. */
  isKnown(): boolean {
    return this.id === undefined || (lastSignIn() === this.confirmed && !isSignInRunning());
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
    const signIn = lastSignIn();
    const request = new XMLHttpRequest();
    try {
      request.open('GET', this.url, false);
      request.withCredentials = true;
      request.send();
      return this.isTheirs(JSON.parse(request.responseText) as SignedInUser, signIn);
    } catch {
      return false;
    }
  }

  private async askServer(): Promise<void> {
    const signIn = lastSignIn();
    const user = await firstValueFrom(this.http.get<SignedInUser>(this.url, { cache: 'no-store' }));
    if (!this.isTheirs(user, signIn)) throw new Error('Another user has signed in');
  }

  private isTheirs(user: SignedInUser, signIn: string | null): boolean {
    // Whoever acts as somebody else is still the same person.
    if (user.id === this.id || user.impersonate) {
      this.confirmed = signIn;
      return true;
    }
    // Once is enough to lead this tab on.
    if (this.hasChanged()) return false;
    this.login.storeCurrentUser(user.username, user);
    // The browser tells only the other tabs.
    window.dispatchEvent(new StorageEvent('storage', { key: LAST_SIGN_IN_KEY }));
    return false;
  }

  private get url(): string {
    return this.coreWebServices.urlWithWebservicePrefix('/public/core/user/authenticated');
  }
}
