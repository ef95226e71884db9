import { HttpClient, type HttpResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { firstValueFrom, type Observable } from 'rxjs';
import { Log } from '../events/log';
import type { AppMenuItem, BottomNavigationItem } from '../navigation/menu-items';
import { CoreWebServices } from '../server/core-web-services';
import { Platform } from '../server/platform';
import { BootstrapRouteService } from './bootstrap-route.service';

/** What the server knows about its next update. */
export interface UpdateCheck {
  updateavailable: boolean;
  minutesleft: number;
  /** To be shown as it comes. */
  timeleft: string | number;
}

export interface SkinAnswer {
  /** Null for the standard one. */
  skin: string | null;
}

/** The requests about the app as a whole: menus, skin, server updates and the user's password. */
@Service()
export class AppService {
  private readonly http = inject(HttpClient);
  private readonly bootstrapRoute = inject(BootstrapRouteService);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly log = inject(Log);
  private readonly platform = inject(Platform);
  private skin?: { userId: number | 'PUBLIC'; answer: Promise<HttpResponse<SkinAnswer>> };

  getNavigavionitems(): Promise<AppMenuItem[]> {
    return this.get('/core/dashboard/navigationitems');
  }

  getBottomNavigavionitems(): Promise<BottomNavigationItem[]> {
    return this.get('/core/dashboard/bottomnavigationitems');
  }

  checkForUpdate(): Promise<UpdateCheck> {
    return this.get('/core/updatetool/check');
  }

  /** True when the user must change the password. */
  getPasswordStatus(): Promise<boolean> {
    return this.logFailure(this.platform.get<boolean>('/core/user/getPasswordStatus'));
  }

  /**
   * The whole response: only one with status 200 names a skin. Both front ends wait for it before the
   * first screen, so each user's is asked for once.
   */
  getSkin(): Promise<HttpResponse<SkinAnswer>> {
    const userId = this.coreWebServices.getCurrentUserId();
    if (this.skin?.userId !== userId) {
      const url = this.platform.url('/core/framework/skin');
      // Nobody looks at an empty page for long for the sake of its colours.
      const options = { observe: 'response', timeout: 10_000 } as const;
      const answer = this.logFailure(this.http.get<SkinAnswer>(url, options));
      answer.catch(() => (this.skin = undefined));
      this.skin = { userId, answer };
    }
    return this.skin.answer;
  }

  /** @public */
  getFrontRoute(): Promise<string | null> {
    return this.bootstrapRoute.getFrontRoute();
  }

  navigateToFront(): Promise<boolean> {
    return this.bootstrapRoute.navigateToFront();
  }

  /** The text "true" when the profile entry is shown. */
  getProfileEnabled(): Promise<string | null> {
    return this.coreWebServices.getValueWithKey(
      this.platform.url('/core/dashboard/profile/enabled'),
    );
  }

  getLogoutText(): Promise<string | null> {
    return this.coreWebServices.getValueWithKey(this.platform.url('/core/dashboard/logouttext'));
  }

  /** Rejects with the server's reason, as the error's text, when it refuses the new password. */
  validatePassword(password: string, repeatPassword: string): Promise<unknown> {
    return firstValueFrom(
      this.platform.post('/core/user/validatepassword', { password, repeatPassword }),
    );
  }

  savePassword(newpass: string): Promise<unknown> {
    return firstValueFrom(this.platform.post('/core/user/changepassword', { newpass }));
  }

  getHasWebshopPlugin(): Promise<boolean> {
    return this.coreWebServices.hasPlugin('webshop');
  }

  private get<T>(path: string): Promise<T> {
    return firstValueFrom(this.platform.get<T>(path));
  }

  private async logFailure<T>(request: Observable<T>): Promise<T> {
    try {
      return await firstValueFrom(request);
    } catch (error) {
      this.log.error('An error occurred', error);
      throw (error as Partial<Error>).message || error;
    }
  }
}
