import { Component, computed, DestroyRef, inject, Injector, signal } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import {
  FramedContentsComponent,
  FramedPlayerComponent,
  FramePlace,
  injectLauncherAddress,
  STAGE,
  type TrackingInterface,
} from '@app/course/frame';
import {
  Scorm1_2FakeSynchronousService,
  Scorm1_2SynchronousService,
  Scorm2004APIService,
  Scorm2004FakeAPIService,
  type WindowApi,
  windowApiProviders,
} from '@app/course/scorm';
import { ContentTypes, type SequenceItem } from '@app/course/sequencer';

const { TYPE_ASSESSMENT, TYPE_GAMIFICATION, TYPE_SURVEY, TYPE_UNDEFINED } = ContentTypes;

/** How small contents may be drawn. */
const LEAST_SCALE = 0.7;
const SCROLLING_HEIGHT = 450;

/**
 * Plays surveys, old assessments and whatever else the server's older runtime shows. On a desktop it runs
 * right in the frame, and finds its SCORM interface on the app's window. On phones and tablets, the
 * server's launcher runs most of it.
 */
@Component({
  selector: 'vl-legacy-player',
  imports: [FramedContentsComponent],
  template: `
    <vl-framed-contents
      frameId="velmoramain"
      containerId="legacyPlayerInnerContainer"
      attachTo="legacyPlayerInnerContainer"
      [player]="this"
      [contentType]="contentType()"
      [place]="place"
      [size]="size()"
      [frameStyle]="frameStyle()"
    />
  `,
})
export class LegacyPlayerComponent extends FramedPlayerComponent {
  private readonly launcherAddress = injectLauncherAddress();
  private readonly injector = inject(Injector);
  private windowApis: WindowApi[] = [];

  protected readonly contentType = signal<ContentTypes>(TYPE_UNDEFINED);
  protected override readonly runsInLauncher = computed(() => {
    const type = this.contentType();
    if (type === TYPE_GAMIFICATION) return this.device.deviceIsTablet();
    return this.place.isHandheld && (type === TYPE_ASSESSMENT || type === TYPE_SURVEY);
  });

  protected readonly place = new FramePlace(false);
  /**
   * These contents know one size only. Where there's less room, they are drawn smaller. On phones, and where
   * nobody could read them any more, they take the room and scroll.
   */
  private readonly scale = computed(() => {
    const { width, height } = this.place.room();
    const scale = Math.min(width / STAGE.width, height / STAGE.height, 1);
    const isTooSmall = !this.place.isHandheld && scale < LEAST_SCALE;
    return this.place.isPhone || isTooSmall ? undefined : scale;
  });
  private readonly scrollingSize = computed(() => {
    const { width, height } = this.place.room();
    // On a page, the controls below stay in sight.
    const isOnPage = !this.place.isPhone && !this.place.isPopup();
    return { width, height: isOnPage ? Math.min(height, SCROLLING_HEIGHT) : height };
  });
  protected readonly size = computed(() => {
    const scale = this.scale();
    if (scale === undefined) return this.scrollingSize();
    return { width: STAGE.width * scale, height: STAGE.height * scale };
  });
  protected readonly frameStyle = computed(() => {
    const scale = this.scale();
    const { width, height } = scale === undefined ? this.scrollingSize() : STAGE;
    const transform = scale === undefined ? 'none' : `scale(${scale})`;
    return { width: `${width}px`, height: `${height}px`, transform };
  });

  constructor() {
    super();
    listenToEvents({
      // Contents on the page needn't send a message beside.
      SCORMDidInitializeNotification: () => this.openSession(this.apiInUse() ?? 'api_1484_11'),
    });
    inject(DestroyRef).onDestroy(() => {
      for (const api of this.windowApis) api.destroyApi();
    });
  }

  protected override addressOf({ type, runtimeurl }: SequenceItem): string {
    this.contentType.set(type);
    const accessId = this.sequencer.currentComponentAccessId;
    const address = `${this.coreWebServices.cwsUrlPrefix}${runtimeurl}&componentaccessid=${accessId}&preview=${this.preview}`;
    if (!this.runsInLauncher()) {
      this.exposeApis();
      return `${address}&isNg2=true`;
    }
    return this.launcherAddress(address, {
      ...(this.place.isPhone ? this.place.room() : STAGE),
      preview: this.preview,
      applyioscontentpatch: false,
      isios: this.device.deviceIsIOS(),
    });
  }

  override onFrameLoaded(frame: { address: string }): void {
    super.onFrameLoaded(frame);
    // Only old assessments say when they can be seen.
    if (this.contentType() !== TYPE_ASSESSMENT) this.isLoading.set(false);
  }

  protected override openInterface(): TrackingInterface | undefined {
    return this.runsInLauncher() ? super.openInterface() : this.apiInUse();
  }

  private apiInUse(): TrackingInterface | undefined {
    const api = this.windowApis.find(({ isInUse }) => isInUse);
    return api && (api.place === 'API' ? 'api' : 'api_1484_11');
  }

  /** Each content has its own: what an earlier one still says isn't meant for the next. */
  private exposeApis(): void {
    const injector = Injector.create({ providers: windowApiProviders, parent: this.injector });
    this.windowApis = this.preview
      ? [injector.get(Scorm1_2FakeSynchronousService), injector.get(Scorm2004FakeAPIService)]
      : [injector.get(Scorm1_2SynchronousService), injector.get(Scorm2004APIService)];
    for (const api of this.windowApis) api.exposeApi();
  }
}
