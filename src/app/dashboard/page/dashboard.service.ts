import { HttpClient } from '@angular/common/http';
import { inject, Service, type Type } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { CACHE_PREFIX, writeLocalStorage } from '@app/core/server/local-storage';
import type { DashboardWidget } from '@app/dashboard/widget';
import { firstValueFrom, map, type Observable } from 'rxjs';

/** The user's group, whose children are the stores to choose from. */
export interface UserGroup {
  id: number;
  title: string;
  children?: UserGroup[];
}

const loadTable = () => import('@app/boot/dashboard-widgets');

const HEIGHTS = `${CACHE_PREFIX}_DASHBOARD_HEIGHTS`;

/** Reads dashboards and loads the components of their widgets. */
@Service()
export class DashboardService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  private readonly heights = new Map(
    JSON.parse(localStorage.getItem(HEIGHTS) ?? '[]') as [number, number][],
  );

  /** What a widget has asked for last. Its card starts with it, or the page would jump at each visit. */
  heightOf(widgetId: number): number | undefined {
    return this.heights.get(widgetId);
  }

  keepHeight(widgetId: number, height: number): void {
    if (this.heights.get(widgetId) === height) return;
    this.heights.set(widgetId, height);
    writeLocalStorage(HEIGHTS, JSON.stringify([...this.heights]));
  }

  /** The widgets of a dashboard, which has a number or a code. Without one, the user's own dashboard. */
  getWidgets(dashboardid?: string): Observable<DashboardWidget[]> {
    // The cards need it next, and then don't wait for one answer after the other.
    loadTable().catch(() => undefined);
    return this.get<{ widgets: DashboardWidget[] }>(`/core/dashboard/${pathOf(dashboardid)}`).pipe(
      map(({ widgets }) => widgets),
    );
  }

  /** Nothing for a type that this version of the app doesn't know. */
  async loadWidget(type: string): Promise<Type<unknown> | null> {
    const { dashboardWidgets } = await loadTable();
    const load = new Map(Object.entries(dashboardWidgets)).get(type);
    return load ? load() : null;
  }

  checkLastLogin(): Promise<number> {
    return firstValueFrom(this.get('/core/user/lastlogin'));
  }

  getUserGroups(): Promise<UserGroup> {
    return firstValueFrom(this.get('/sovraneregistration/usergroups'));
  }

  /** Makes one of the groups the user's store. */
  selectUserGroup(groupId: number): Promise<unknown> {
    return firstValueFrom(this.get(`/sovraneregistration/usergroups/${groupId}`));
  }

  private get<T>(path: string): Observable<T> {
    return this.http.get<T>(this.coreWebServices.urlWithWebservicePrefix(path));
  }
}

function pathOf(dashboardid?: string): string {
  if (!dashboardid) return 'list';
  const isNumber = !Number.isNaN(parseInt(dashboardid, 10));
  return `${isNumber ? 'list' : 'code'}/${encodeURIComponent(dashboardid)}`;
}
