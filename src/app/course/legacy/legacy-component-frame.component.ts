import { Component, DestroyRef, inject, signal } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CoursePlaybackHelperService, listenToCourseMessages } from '@app/course/chrome';
import { STAGE } from '@app/course/frame';

/** How long a course may take to end once its page is gone. */
const PATIENCE = 5_000;

/** Shows a whole course in the server's own course page, which knows nothing of this app's players. */
@Component({
  selector: 'vl-legacy-component-frame',
  imports: [SafePipe],
  template: `
    <iframe
      id="velmoramain"
      name="velmoramain"
      title="Velmora"
      [src]="launchurl() | safe: 'resourceUrl'"
    ></iframe>
  `,
  styles: `
    :host {
      display: block;
      overflow-x: auto;
    }

    iframe {
      display: block;
      width: 1024px;
      height: 580px;
      margin: 0 auto;
      border: 0;
    }
  `,
})
export class LegacyComponentFrameComponent {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly helper = inject(CoursePlaybackHelperService);
  private readonly route = inject(ActivatedRoute);
  private readonly runtime = inject(RuntimeService);

  protected readonly launchurl = signal(this.addressOfCourse());

  constructor() {
    this.takeWindow();
    listenToCourseMessages({
      scormApiIntialized: () => this.runtime.legacyScormApiIntialized(),
      scormApiTerminatedOrFinished: () => this.runtime.legacyScormApiTerminatedOrFinished(),
    });
    listenToEvents({ coursePlayBackShouldFinishNotification: () => this.finish() });
    // The course page is gone with the frame, and nobody hears its last word: a later sign-out would wait.
    inject(DestroyRef).onDestroy(() => this.end());
  }

  /** The course page ends its session when it's closed. Whoever signs out waits for that. */
  private finish(): void {
    this.launchurl.set('about:blank');
    setTimeout(() => this.end(), PATIENCE);
  }

  private end(): void {
    if (this.runtime.isLegacyApiInUse()) this.runtime.legacyScormApiTerminatedOrFinished();
  }

  /** Up to the width of the course, it has the window to itself. */
  private takeWindow(): void {
    const fillsWindow = () => window.innerWidth <= STAGE.width || this.device.deviceIsApp();
    if (fillsWindow()) {
      const room = this.device.reportedDeviceHeight() - this.helper.getPlaybackControllerHeight();
      this.events.broadcast(
        'adjustLayoutForPlayerStartedNotification',
        this.layout(),
        (room - STAGE.height) / 2,
      );
    }
    inject(DestroyRef).onDestroy(() => {
      if (fillsWindow()) this.events.broadcast('adjustLayoutForPlayerEndedNotification');
    });
  }

  private layout() {
    if (this.device.deviceIsTablet()) return 'show';
    return this.device.deviceIsPhone() ? 'showWithNoTopPaddingAndNoBackgroundColor' : undefined;
  }

  private addressOfCourse(): string {
    const parameters = this.route.snapshot.paramMap;
    const numberOf = (name: string) => Number.parseInt(parameters.get(name) ?? '', 10);
    const query = new URLSearchParams({
      classid: String(numberOf('componentid')),
      itemid: '-1',
      instanceid: String(numberOf('componentaccessid') || 0),
      i18nid: '-1',
      gsonlisteners: parameters.get('gsonlisteners') ?? '',
      preview: String(this.runtime.getValueForKey('preview') ?? false),
    });
    return `${this.coreWebServices.cwsUrlPrefix}/sequencer/startcourse.jsf?${query}`;
  }
}
