/*
 * Plays a Vimeo video through Vimeo's player library, which is loaded once the view is drawn.
 * Commands from MediaLayer go to the player and do nothing before it exists; the player's events
 * return through the inherited handlers. Where buffering is watched, the layer also halts and
 * resumes the page's timeline over the event bus.
 */
import { afterNextRender, Component, type ElementRef, inject, viewChild } from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import {
  AuthoringTriggerActionDirective,
  AuthoringTriggerEventDirective,
  LayerFrameComponent,
} from '@app/player/layers';
import { loadVimeoPlayer } from '@app/ui/vimeo-player';
import type Player from '@vimeo/player';
import { MediaLayer } from './media-layer';

/** How long a page waits for the video's beginning. */
const PATIENCE = 2500;

/** A video of Vimeo. */
@Component({
  selector: 'vl-authoring-vimeo',
  imports: [AuthoringTriggerActionDirective, AuthoringTriggerEventDirective, LayerFrameComponent],
  template: `
    <vl-layer-frame>
      <div
        #place
        class="vimeoplayer"
        vl-authoring-trigger-action
        vl-authoring-trigger-event
        [id]="'vl-element_' + layer().id"
      ></div>
    </vl-layer-frame>
  `,
})
export class VimeoLayerComponent extends MediaLayer {
  private readonly device = inject(DeviceDiscoveryService);
  private readonly place = viewChild.required<ElementRef<HTMLElement>>('place');
  private player?: Player;
  /**
   * Unknown until the first "play" event brings the duration; until then no position lies past the
   * end.
   */
  private length = Infinity;

  constructor() {
    super();
    // The place for the player can be read only after the first rendering, not in the constructor.
    afterNextRender(() => void this.open().catch(() => this.handleFailure()));
    this.destroyRef.onDestroy(() => void this.player?.destroy().catch(() => undefined));
  }

  /** Browsers on iOS start no video by themselves. */
  protected override get startsWithLayer(): boolean {
    return super.startsWithLayer && !this.device.isIOSDeviceInBrowser();
  }

  protected override play(): void {
    // Without a player the whole chain is skipped, so no refusal is reported either.
    this.player?.play().catch(() => this.handleRefusal());
  }

  protected override pause(): void {
    this.player?.pause().catch(() => undefined);
  }

  protected override moveTo(seconds: number): void {
    this.player?.setCurrentTime(seconds).catch(() => undefined);
  }

  protected override duration(): number {
    return this.length;
  }

  private async open(): Promise<void> {
    const Player = await loadVimeoPlayer();
    // The layer may be gone by the time the library has loaded. A player made now would be missed
    // by the clean-up in the constructor, which has already run.
    if (this.destroyRef.destroyed) return;
    const { clipid = '', height } = this.layer();
    // A full address is passed as it is; anything else counts as a number, so "123" becomes the id
    // 123.
    const video = clipid.includes('http')
      ? { url: clipid as `https://vimeo.com/${string}` }
      : { id: Number(clipid) };
    const player = new Player(this.place().nativeElement, { ...video, height, autopause: false });
    this.player = player;
    // A slow video holds the page for 2.5 seconds at most. "loaded" doesn't stop this timer, so
    // readiness can be reported twice.
    const timer = setTimeout(() => this.reportReady(), PATIENCE);
    this.destroyRef.onDestroy(() => clearTimeout(timer));
    player.ready().catch(() => this.handleFailure());
    player.on('loaded', () => this.reportReady());
    player.on('play', ({ duration }) => {
      // The length is set first, so that it's known to whatever handlePlay sets off.
      this.length = duration;
      this.handlePlay();
    });
    player.on('pause', () => this.handlePause());
    player.on('seeked', ({ seconds }) => this.handleMove(seconds));
    player.on('ended', () => this.handleEnd());
    if (!this.device.deviceIsIOS() && !this.device.deviceIsMacOS()) this.letPageWait(player);
  }

  /** While the video has nothing to show, the page doesn't go on without it. */
  private letPageWait(player: Player): void {
    const { id } = this.layer();
    const leadsPage = () => hasBegun && this.isPlaying && this.leader === 'timeline';
    let hasBegun = false;
    player.on('bufferstart', () => {
      if (leadsPage()) this.eventBus.broadcast('playbackShouldPause', id);
    });
    player.on('bufferend', () => {
      if (leadsPage()) this.eventBus.broadcast('playbackShouldResume', id);
      // Set after the check, so the first buffering neither pauses nor resumes the page. From the
      // second on, a pause at "bufferstart" is followed by a resume at "bufferend", if the
      // timeline still leads and the video still plays.
      hasBegun = true;
    });
  }
}
