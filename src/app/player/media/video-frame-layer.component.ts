/*
 * Plays a video file inside an iframe whose page does the playing, and talks with that page by
 * window messages. The layer's record becomes the frame's address. Commands inherited from
 * MediaLayer leave through one sender, while a single listener on the window turns the page's
 * reports into the inherited handlers. Length and next position are remembered here, because the
 * video itself lives in the other document.
 */
import { Component, computed, type ElementRef, inject, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { SafePipe } from '@app/core/view/safe.pipe';
import {
  AuthoringTriggerActionDirective,
  AuthoringTriggerEventDirective,
  LayerFrameComponent,
} from '@app/player/layers';
import { fromEvent } from 'rxjs';
import { MediaLayer } from './media-layer';
import { videoAddress } from './video-address';

/** What the server's page tells of its video. */
interface VideoMessage {
  message?: { key?: string; value?: number };
}

/** A video file in the phone app, played by a page of the server in a frame. */
@Component({
  selector: 'vl-authoring-video-iframe',
  imports: [
    AuthoringTriggerActionDirective,
    AuthoringTriggerEventDirective,
    LayerFrameComponent,
    SafePipe,
  ],
  template: `
    <vl-layer-frame isContent>
      <iframe
        #frame
        scrolling="no"
        frameborder="0"
        allow="autoplay; clipboard-write; encrypted-media; picture-in-picture"
        allowfullscreen
        sandbox="allow-same-origin allow-scripts"
        vl-authoring-trigger-action
        vl-authoring-trigger-event
        [title]="layer().defaultLabel ?? ''"
        [src]="address() | safe: 'resourceUrl'"
        [width]="layer().width"
        [height]="layer().height"
      ></iframe>
    </vl-layer-frame>
  `,
})
export class VideoFrameLayerComponent extends MediaLayer {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly frame = viewChild.required<ElementRef<HTMLIFrameElement>>('frame');

  /**
   * Field initialisers run from top to bottom, so this must stay below the injected services.
   */
  private readonly page = `${this.coreWebServices.ngContext}/sequencer-ng/appscolauncher/videoplayer.html`;
  /** Where it plays next. Nothing: from where it is. */
  private position?: number = 0;
  /**
   * Stays 0 until the page has sent "videoDuration".
   */
  private length = 0;

  protected readonly address = computed(() => {
    const layer = this.layer();
    const isInPhoneApp = this.device.deviceIsApp(false);
    const parameters = {
      videoUrl: videoAddress(this.coreWebServices, layer),
      width: layer.width,
      height: layer.height,
      autoPlay: layer.autoplay === true,
      autoRewind: layer.autorewind === true,
      disallowfullscreen: layer.disallowfullscreen === true,
      controls: layer.controls === true,
      layerId: layer.id,
      isIOSApp: isInPhoneApp && (this.device.deviceIsPhone() || this.device.deviceIsIpad()),
    };
    // Encoding keeps an "&" inside the video's address from starting a new parameter: it travels
    // as "%26". Booleans travel as the words "true" and "false".
    const query = Object.entries(parameters).map(
      ([name, value]) => `${name}=${encodeURIComponent(value)}`,
    );
    return `${this.page}?${query.join('&')}`;
  });

  constructor() {
    super();
    fromEvent<MessageEvent<VideoMessage | null>>(window, 'message')
      .pipe(takeUntilDestroyed())
      .subscribe(({ source, data }) => {
        // Messages of all frames arrive at the same window. Comparing the source keeps two videos
        // on one page apart. Data without a message becomes an empty object, which matches no key
        // below.
        if (source === this.frame().nativeElement.contentWindow) this.handle(data?.message ?? {});
      });
  }

  protected override play(): void {
    // The position goes out once. After a move to 12 while paused, the next play carries 12, and
    // the one after it carries none.
    this.send('authoringVideoIframe_PLAY', this.position);
    this.position = undefined;
  }

  protected override pause(): void {
    this.send('authoringVideoIframe_PAUSE');
  }

  protected override moveTo(seconds: number): void {
    this.position = seconds;
    // A paused video only remembers the place. A playing one is sent there by another play
    // command.
    if (this.isPlaying) this.play();
  }

  protected override duration(): number {
    return this.length;
  }

  private handle({ key, value = 0 }: NonNullable<VideoMessage['message']>): void {
    if (key === 'canPlayThrough') this.reportReady();
    if (key === 'videoDuration') this.length = value;
    if (key === 'play') this.handlePlay();
    if (key === 'pause') this.handlePause();
    if (key === 'seeked') this.handleMove(value);
    if (key === 'ended') this.handleEnd();
  }

  private send(key: string, value?: number): void {
    // The test is for undefined, not for falsiness, since 0 is a real position: the start.
    const message = { key, layerId: this.layer().id, ...(value !== undefined && { value }) };
    // The page's address may be relative, so it's resolved against the current one. The browser
    // delivers the message only to a document of that origin.
    const { origin } = new URL(this.page, location.href);
    this.frame().nativeElement.contentWindow?.postMessage({ message }, origin);
  }
}
