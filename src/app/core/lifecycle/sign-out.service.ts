import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { SecureStorage } from '../bridge/secure-storage';
import { EventsService } from '../events/events.service';
import { RuntimeService } from '../events/runtime.service';
import { markSignOut } from '../server/last-sign-out';
import { selectAuthenticated } from '../session/front-end-env.selectors';
import { LoginService } from '../session/login.service';
import { LazyDialogs } from '../view/lazy-dialogs';
import { LossQuestion } from '../view/loss-question.service';
import { loadMessageDialog, type MessageDialogData } from '../view/message-dialog';
import { SERVER_AVAILABILITY } from './server-availability-dialog';

const FAILURE = 'sign-out-failed';

/** How long a running course may take to save: nobody stays signed in because of it. */
const TIME_TO_SAVE = 5_000;

/**
 * The one way to sign the user out: `await inject(SignOutService).askToSignOut()`, or `signOut()` when it
 * has to be. The caller has nothing else to do. Once the server has confirmed it, the background checks stop and the root screen
 * empties the store and leaves for the first screen. Otherwise nothing changes: the user is told,
 * and can try again.
 */
@Service()
export class SignOutService {
  private readonly dialogs = inject(LazyDialogs);
  private readonly events = inject(EventsService);
  private readonly login = inject(LoginService);
  private readonly lossQuestion = inject(LossQuestion);
  private readonly runtime = inject(RuntimeService);
  private readonly secureStorage = inject(SecureStorage);
  private readonly isSignedIn = inject(Store).selectSignal(selectAuthenticated);
  private running?: Promise<boolean>;

  /** For a user who presses a button: nothing that was typed is lost without a question. */
  async askToSignOut(): Promise<boolean> {
    return (await this.lossQuestion.mayLeavePage(true)) && this.signOut();
  }

  /** True when the user is signed out. */
  signOut(): Promise<boolean> {
    this.running ??= this.askServer().finally(() => (this.running = undefined));
    return this.running;
  }

  /**
   * For a user whose account is gone: leaves, and forgets everything about the user, whatever the
   * server answers.
   */
  async signOutForGood(): Promise<void> {
    await this.login.logout();
    await this.secureStorage.remove(
      'loginUserName',
      'loginToken',
      'loginScreenPassword',
      'ssopassword',
    );
    this.tellApp();
    // Last, since whoever hears of it may still write something down.
    localStorage.clear();
    markSignOut();
  }

  private async askServer(): Promise<boolean> {
    if (this.runtime.isApiInUse()) await this.savedCourse();
    const isSignedOut = await this.login.logout();
    if (isSignedOut) {
      this.dialogs.close(FAILURE);
      this.tellApp();
    } else {
      void this.reportFailure();
    }
    return isSignedOut;
  }

  private savedCourse(): Promise<void> {
    return new Promise((resolve) => {
      const stop = this.runtime.leaveContent(resolve);
      setTimeout(() => {
        stop();
        resolve();
      }, TIME_TO_SAVE);
    });
  }

  private tellApp(): void {
    this.events.broadcast('appWillShutdownNotification');
    this.events.broadcast('logoutWasSuccessful');
  }

  private async reportFailure(): Promise<void> {
    // A sign-in screen that nobody uses asks for a sign-out as well.
    if (!this.isSignedIn() || this.dialogs.isOpen(SERVER_AVAILABILITY)) return;
    const data: MessageDialogData<boolean> = {
      title: () => 'You are still signed in',
      text: () => 'The server did not confirm that you are signed out. Please try again.',
      buttons: [
        { label: () => 'Try again', value: true },
        { label: () => 'Stay signed in', value: false },
      ],
    };
    if (await this.dialogs.open<boolean>(FAILURE, loadMessageDialog, { data })) {
      void this.signOut();
    }
  }
}
