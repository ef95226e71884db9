/*
 * Fetches the menu entries of both front ends and the profile flag from the server, for the
 * effects to turn into actions.
 */
import { inject, Service } from '@angular/core';
import type { AppMenuItem } from '@app/core/navigation/menu-items';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';

@Service()
export class AppMenuService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly platform = inject(Platform);

  /** The entries that front end 2 has screens for. */
  getMenuItems$(): Observable<AppMenuItem[]> {
    return this.platform.get<AppMenuItem[]>('/core/dashboard/navigationmenuitems');
  }

  /** The entries of front end 1's menus. */
  getLegacyMenuItems$(): Observable<AppMenuItem[]> {
    return this.platform.get<AppMenuItem[]>('/core/dashboard/navigationitems');
  }

  /**
   * The value is compared as text, since the string 'false' would count as true by itself. It and
   * a missing value give false, while 'true' gives true.
   */
  getProfileEnabled$(): Observable<boolean> {
    return this.coreWebServices
      .getValueWithKey$(this.platform.url('/core/dashboard/profile/enabled'))
      .pipe(map((value) => !!value && value !== 'false'));
  }
}
