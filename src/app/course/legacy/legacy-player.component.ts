import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import {
  FramedContentsComponent,
  FramedPlayerComponent,
  FramePlace,
  injectLauncherAddress,
  STAGE,
} from '@app/course/frame';
import {
  Scorm1_2FakeSynchronousService,
  Scorm1_2SynchronousService,
  Scorm2004APIService,
  Scorm2004FakeAPIService,
  TrackingPosts,
  windowApiProviders,
} from '@app/course/scorm';
import { ContentTypes, type SequenceItem } from '@app/course/sequencer';

const { TYPE_ASSESSMENT, TYPE_GAMIFICATION, TYPE_SURVEY, TYPE_UNDEFINED } = ContentTypes;

/** How small contents may be drawn. */
const LEAST_SCALE = 0.7;
const SCROLLING_HEIGHT = 450;

/** How long contents on the page may take to end when they are asked. Some save only when they close. */
const PATIENCE = 5_000;

/**
 * Plays surveys, old assessments and whatever else the server's older runtime shows. On a desktop it runs
 * right in the frame, and finds its SCORM interface on the app's window. On phones and tablets, the
 * server's launcher runs most of it.
 */
@Component({
  selector: 'vl-legacy-player',
  imports: [FramedContentsComponent],
  providers: windowApiProviders,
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
  private readonly posts = inject(TrackingPosts);
  private readonly windowApis = this.preview
    ? [inject(Scorm1_2FakeSynchronousService), inject(Scorm2004FakeAPIService)]
    : [inject(Scorm1_2SynchronousService), inject(Scorm2004APIService)];

  protected readonly contentType = signal<ContentTypes>(TYPE_UNDEFINED);
  private readonly runsInLauncher = computed(() => {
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
      SCORMDidInitializeNotification: () =>
        this.openSession(this.windowApis[0]?.isInUse ? 'api' : 'api_1484_11'),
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
      for (const api of this.windowApis) api.exposeApi();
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

  protected override askContentToEnd(): void {
    super.askContentToEnd();
    const [frame] = this.frames();
    if (frame && !this.runsInLauncher()) setTimeout(() => this.closeContent(frame), PATIENCE);
  }

  protected override async endAfterContent(): Promise<void> {
    this.removeFrame();
    await this.posts.areSaved();
    if (this.runtime.isApiInUse()) super.endAfterContent();
  }

  /** Lets content save that does so only when it's closed. */
  private async closeContent(frame: { address: string }): Promise<void> {
    if (!this.runtime.isApiInUse() || !this.frames().includes(frame)) return;
    this.removeFrame();
    await this.posts.areSaved();
    this.announceEnd();
  }
}
