import { DestroyRef, inject } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { CoursePlaybackHelperService } from '@app/course/chrome';
import { SequencerService } from '@app/course/sequencer';
import { SCORMService } from './scorm.service';

/**
 * Ends the session of the app's own contents when the window closes, as long as the caller lives. By then,
 * only requests that need no answer get through. Call it where `inject` works.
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
  let untoldTime = 0;
  const end = () => {
    untoldTime = scorm.timeSpent;
    // Whoever has the app inside another page often closes that one.
    if (runtime.getValueForKey('simpleuser') && runtime.isApiInUse()) {
      post('setvalue', { element: 'cmi.session_time', value: scorm.computeTimeForEmbedded() });
      post('terminate', { element: '' });
      untoldTime = 0;
    }
    helper.sendExitBeacon();
  };
  // The browser may have kept the page, and shows it again as it was. Its session opens with the next
  // thing that there is to tell; the time in between doesn't count.
  const goOn = ({ persisted }: PageTransitionEvent) => {
    if (persisted) scorm.startTimer(untoldTime);
  };
  window.addEventListener('pagehide', end);
  window.addEventListener('pageshow', goOn);
  inject(DestroyRef).onDestroy(() => {
    window.removeEventListener('pagehide', end);
    window.removeEventListener('pageshow', goOn);
  });
}
