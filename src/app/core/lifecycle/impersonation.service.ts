import { inject, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import { firstValueFrom, map } from 'rxjs';
import { Log } from '../events/log';
import { OutsideAddressOpener } from '../files/outside-address';
import { getLegacyMenu, getMenu } from '../navigation/menu.actions';
import { CoreWebServices } from '../server/core-web-services';
import { readCurrentUser, type SignedInUser } from '../server/current-user';
import { Platform } from '../server/platform';
import { ServerWatch } from '../server/server-watch.service';
import { impersonate } from '../session/front-end-env.actions';
import { LoginService } from '../session/login.service';

/** The server's own pages for managing users, where an administrator who acted as others goes back to. */
const USER_ADMINISTRATION =
  '/admin/core-ng/legacy/legacy.jsf?module=organization' +
  '&menu=%2Fadmin%2Fcore-ng%2Forganization%2Fmenu.xhtml' +
  '&velmoramain=%2Fadmin%2Fcore%2Fuser%2Findex.jsf';

/** Lets an administrator act as the user whose id the page's address names. */
@Service()
export class ImpersonationService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly log = inject(Log);
  private readonly login = inject(LoginService);
  private readonly opener = inject(OutsideAddressOpener);
  private readonly platform = inject(Platform);
  private readonly store = inject(Store);
  private readonly watch = inject(ServerWatch);

  /** Resolves when it is settled who uses the app; never when the page is being left. */
  async handleImpersonation(): Promise<void> {
    const userId = /impersonate\/(-?\d+)/.exec(location.href)?.[1];
    if (userId) await this.setupImpersonation(Number(userId));
  }

  private async setupImpersonation(userId: number): Promise<void> {
    this.log.log('setupImpersonation', userId);
    const userBefore = readCurrentUser()?.userdata.id;
    const otherUser = this.platform
      .get<SignedInUser>('/public/core/user/authenticated')
      .pipe(map((now) => (now.id === userBefore ? undefined : now)));
    let user: SignedInUser;
    try {
      const answer = this.platform.get<SignedInUser>(`/core/user/impersonate/${userId}`);
      // Nobody may act as somebody else without seeing it.
      user = await firstValueFrom(answer.pipe(this.watch.orLookUp(otherUser)));
    } catch (error) {
      this.log.error('error', error);
      return;
    }
    this.login.storeCurrentUser(user.username, user);
    this.store.dispatch(impersonate());
    this.store.dispatch(getMenu());
    this.store.dispatch(getLegacyMenu());
    if (userId > 0) return;
    this.opener.leaveFor(this.coreWebServices.ngContext + USER_ADMINISTRATION);
    await new Promise(() => undefined);
  }
}
