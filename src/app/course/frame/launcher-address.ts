import { inject } from '@angular/core';
import type { Bounds } from '@app/core/device/device-discovery.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { SequencerService } from '@app/course/sequencer';

/** What the launcher is told beside where the content is. */
export interface LauncherOptions extends Bounds {
  preview: boolean;
  /** Lets it adjust contents for iPhones. */
  applyioscontentpatch: boolean;
  isios?: boolean;
}

/**
 * The address of the server's page that runs a content, and speaks SCORM with it. Gives a function, which
 * takes the content's own address.
 */
export function injectLauncherAddress(): (runtimeurl: string, options: LauncherOptions) => string {
  const coreWebServices = inject(CoreWebServices);
  const runtime = inject(RuntimeService);
  const sequencer = inject(SequencerService);
  return (runtimeurl, { preview, applyioscontentpatch, width, height, isios }) => {
    const parameters = {
      runtimeurl,
      prefix1: coreWebServices.urlWithWebservicePrefix('/sequencer/tracking/api_1484_11'),
      prefix2: coreWebServices.urlWithWebservicePrefix('/sequencer/tracking/api'),
      preview,
      shouldresetapi: runtime.getValueForKey('shouldResetAPI') ?? false,
      applyioscontentpatch,
      devicewidth: Math.round(width),
      deviceheight: Math.round(height),
      runas: sequencer.sequenceRunAsType ?? '',
      ...(isios !== undefined && { isios }),
      componentaccessid: sequencer.currentComponentAccessId ?? '',
      isNg2: true,
    };
    const query = Object.entries(parameters).map(
      ([name, value]) => `${name}=${encodeURIComponent(value)}`,
    );
    const page = '/sequencer-ng/appscolauncher/appscolauncher.html';
    return `${coreWebServices.ngContext}${page}?${query.join('&')}`;
  };
}
