import { inject, Service } from '@angular/core';
import { listOf, neededRecordOf, numberOf, recordOf, withLists } from '@app/core/server/answers';
import { CACHE_PREFIX, writeLocalStorage } from '@app/core/server/local-storage';
import { Platform } from '@app/core/server/platform';
import type { DashboardWidget, WidgetKind } from '@app/dashboard/widget';
import { firstValueFrom, forkJoin, map, type Observable } from 'rxjs';

export interface Store {
  id: number;
  title: string;
}

/** The user's group, whose children are the stores to choose from. */
export interface UserGroup extends Store {
  children: Store[];
}

/** A widget, with what the app knows of its type. Nothing for a type that this version doesn't know. */
export interface ListedWidget extends DashboardWidget {
  kind?: WidgetKind;
}

const HEIGHTS = `${CACHE_PREFIX}_DASHBOARD_HEIGHTS`;

/** Reads dashboards and loads the components of their widgets. */
@Service()
export class DashboardService {
  private readonly platform = inject(Platform);

  private readonly heights = keptHeights();

  /** How high its card was last. It starts like that, or the page would jump at each visit. */
  heightOf(widgetId: number): number | undefined {
    return this.heights.get(widgetId);
  }

  keepHeight(widgetId: number, height: number): void {
    if (this.heights.get(widgetId) === height) return;
    this.heights.set(widgetId, height);
    writeLocalStorage(HEIGHTS, JSON.stringify([...this.heights]));
  }

  /** The widgets of a dashboard, which has a number or a code. Without one, the user's own dashboard. */
  getWidgets(dashboardid?: string): Observable<ListedWidget[]> {
    return forkJoin([
      this.platform.get<{ widgets: DashboardWidget[] | null } | null>(
        `/core/dashboard/${pathOf(dashboardid)}`,
      ),
      this.loadKinds(),
    ]).pipe(
      map(([answer, kinds]) =>
        listOf(neededRecordOf(answer).widgets).map((widget) => ({
          ...widget,
          kind: kinds.get(widget.type),
        })),
      ),
    );
  }

  async loadKinds(): Promise<Map<string, WidgetKind>> {
    const { dashboardWidgets } = await import('@app/boot/dashboard-widgets');
    return new Map(Object.entries(dashboardWidgets));
  }

  checkLastLogin(): Promise<number> {
    return firstValueFrom(
      this.platform.get('/core/user/lastlogin').pipe(map((days) => numberOf(days) ?? 0)),
    );
  }

  /** Nothing when the user has none. */
  getUserGroups(): Promise<UserGroup | undefined> {
    return firstValueFrom(
      this.platform.get<UserGroup | null>('/sovraneregistration/usergroups').pipe(
        map((answer) => {
          const group = recordOf(answer);
          return group && withLists(group, 'children');
        }),
      ),
    );
  }

  /** Makes one of the groups the user's store. */
  selectUserGroup(groupId: number): Promise<unknown> {
    // Whatever the server says to it, such as "OK", isn't JSON.
    return firstValueFrom(this.platform.getText(`/sovraneregistration/usergroups/${groupId}`));
  }
}

function keptHeights(): Map<number, number> {
  try {
    return new Map(JSON.parse(localStorage.getItem(HEIGHTS) ?? '[]') as [number, number][]);
  } catch {
    return new Map();
  }
}

function pathOf(dashboardid?: string): string {
  if (!dashboardid) return 'list';
  const isNumber = !Number.isNaN(parseInt(dashboardid, 10));
  return `${isNumber ? 'list' : 'code'}/${encodeURIComponent(dashboardid)}`;
}
