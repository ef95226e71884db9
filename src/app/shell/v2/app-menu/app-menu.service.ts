import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import type { AppMenuItem } from '@app/core/navigation/menu-items';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { map, type Observable } from 'rxjs';

@Service()
export class AppMenuService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  /** The entries that front end 2 has screens for. */
  getMenuItems$(): Observable<AppMenuItem[]> {
    return this.http.get<AppMenuItem[]>(this.url('navigationmenuitems'));
  }

  /** The entries of front end 1's menus. */
  getLegacyMenuItems$(): Observable<AppMenuItem[]> {
    return this.http.get<AppMenuItem[]>(this.url('navigationitems'));
  }

  getProfileEnabled$(): Observable<boolean> {
    return this.coreWebServices
      .getValueWithKey$(this.url('profile/enabled'))
      .pipe(map((value) => !!value && value !== 'false'));
  }

  private url(path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(`/core/dashboard/${path}`);
  }
}
