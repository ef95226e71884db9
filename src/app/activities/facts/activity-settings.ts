import { inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { catchError, combineLatest, EMPTY, map, type Observable, startWith } from 'rxjs';

/** What this installation tells of activities on their pages in front end 1. */
export interface ActivitySettings {
  showcode: boolean;
  showcredit: boolean;
  hideActivityProgress: boolean;
  showMandatory: boolean;
  /** Never on phones. */
  showTimeSpent: boolean;
}

const NOTHING: ActivitySettings = {
  showcode: false,
  showcredit: false,
  hideActivityProgress: false,
  showMandatory: false,
  showTimeSpent: false,
};

/** For a page's fields. Each setting counts as soon as it's there, and without an answer as it was. */
export function activitySettings(): Signal<ActivitySettings> {
  const web = inject(CoreWebServices);
  const isPhone = inject(DeviceDiscoveryService).deviceIsPhone();
  const isOn = (key: string): Observable<boolean> =>
    web.getCachedWsProperty$('context', key).pipe(
      map((answer) => answer?.value === 'true'),
      catchError(() => EMPTY),
      startWith(false),
    );
  const settings = combineLatest({
    showcode: isOn('mycourses.showcode'),
    showcredit: isOn('mycourses.showcredit'),
    hideActivityProgress: isOn('activities.hide.progress'),
    showMandatory: isOn('activities.show.mandatory'),
    showTimeSpent: isOn('activities.show.timeSpent').pipe(map((shows) => shows && !isPhone)),
  });
  return toSignal(settings, { initialValue: NOTHING });
}
