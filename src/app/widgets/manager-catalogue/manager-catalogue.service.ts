import { inject, Service } from '@angular/core';
import { neededRecordOf } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';
import type { CatalogueRegistrationCounts } from './catalogue-registration-counts';

/** How much the ways into the catalogue say of where they lead. */
export type WidgetShortcutDisplayType = 'SIMPLE' | 'ELABORATE';

/** Tells how many of a manager's users have registered through the catalogue. */
@Service()
export class ManagerCatalogueService {
  private readonly platform = inject(Platform);

  getRegistrationCounts(): Observable<CatalogueRegistrationCounts> {
    return this.get<CatalogueRegistrationCounts | null>('registrationcounts').pipe(
      map(neededRecordOf),
    );
  }

  /** @public */
  getWidgetShortcutDisplayType(): Observable<WidgetShortcutDisplayType> {
    return this.get('widgetshortcutdisplaytype');
  }

  private get<T>(path: string): Observable<T> {
    return this.platform.get<T>(`/activities/cataloguemanager/${path}`);
  }
}
