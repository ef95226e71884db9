import { computed, inject, type Signal } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { isSet } from '@app/core/server/config-reader';
import { injectInstallationSetting } from '@app/core/requests/installation-setting';

/** What this installation tells of activities on their pages in front end 1. */
export interface ActivitySettings {
  showcode: boolean;
  showcredit: boolean;
  hideActivityProgress: boolean;
  showMandatory: boolean;
  /** Never on phones. */
  showTimeSpent: boolean;
}

/** For a page's fields. Each setting counts as soon as it's there. */
export function activitySettings(): Signal<ActivitySettings> {
  const isPhone = inject(DeviceDiscoveryService).deviceIsPhone();
  const code = injectInstallationSetting('mycourses.showcode');
  const credit = injectInstallationSetting('mycourses.showcredit');
  const hidesProgress = injectInstallationSetting('activities.hide.progress');
  const mandatory = injectInstallationSetting('activities.show.mandatory');
  const timeSpent = injectInstallationSetting('activities.show.timeSpent');
  return computed(() => ({
    showcode: isSet(code()),
    showcredit: isSet(credit()),
    hideActivityProgress: isSet(hidesProgress()),
    showMandatory: isSet(mandatory()),
    showTimeSpent: isSet(timeSpent()) && !isPhone,
  }));
}
