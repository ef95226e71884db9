import { DestroyRef, inject } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { CoursePlaybackHelperService } from '@app/course/chrome';
import { SCORMService } from '@app/course/scorm';
import { SequencerService } from '@app/course/sequencer';

/**
 * Ends the session of a page when the window closes, as long as the caller lives. By then, only requests
 * that need no answer get through. Call it where `inject` works.
 */
export function endSessionWithWindow(): void {
  const coreWebServices = inject(CoreWebServices);
  const helper = inject(CoursePlaybackHelperService);
  const runtime = inject(RuntimeService);
  const scorm = inject(SCORMService);
  const sequencer = inject(SequencerService);
  // The phone app doesn't close its window; the phone closes the app.
  if (inject(DeviceDiscoveryService).deviceIsApp()) return;

  const post = (operation: string, fields: Record<string, string>) => {
    const path = `/sequencer/tracking/api_1484_11/${operation}`;
    const componentaccessid = String(sequencer.currentComponentAccessId);
    void fetch(coreWebServices.urlWithWebservicePrefix(path), {
      method: 'POST',
      keepalive: true,
      // Sets the content type, too.
      body: new URLSearchParams({ ...fields, componentaccessid }),
    });
  };
  const end = () => {
    // Whoever has the app inside another page often closes that one.
    if (runtime.getValueForKey('simpleuser') && runtime.isApiInUse()) {
      post('setvalue', { element: 'cmi.session_time', value: scorm.computeTimeForEmbedded() });
      post('terminate', { element: '' });
    }
    helper.sendExitBeacon();
  };
  window.addEventListener('pagehide', end);
  inject(DestroyRef).onDestroy(() => window.removeEventListener('pagehide', end));
}
