/// <reference types="youtube" />
import { afterNextRender, Component, type ElementRef, viewChild } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import {
  AuthoringTriggerActionDirective,
  AuthoringTriggerEventDirective,
  LayerFrameComponent,
} from '@app/player/layers';
import { loadScript } from './load-script';
import { MediaLayer } from './media-layer';

/** What drives YouTube's player. It calls a global function when it's there. */
const INTERFACE = 'https://www.youtube.com/iframe_api';

declare global {
  interface Window {
    onYouTubeIframeAPIReady?: () => void;
  }
}

/** A video of YouTube. */
@Component({
  selector: 'vl-authoring-youtube2',
  imports: [AuthoringTriggerActionDirective, AuthoringTriggerEventDirective, LayerFrameComponent],
  template: `
    <vl-layer-frame isContent vl-authoring-trigger-action vl-authoring-trigger-event>
      <div #place></div>
    </vl-layer-frame>
  `,
})
export class YoutubeLayerComponent extends MediaLayer {
  private readonly place = viewChild.required<ElementRef<HTMLElement>>('place');
  /**
   * Set only in onReady. Until then, commands do nothing and the duration is 0.
   */
  private player?: YT.Player;

  constructor() {
    super();
    listenToEvents({
      youtubeapiiframeready: () => this.open(),
      // The video shows what the learner passes.
      setProgressWithUserInteraction: (progress) => {
        // Progress is a share of the whole: 0.5 in a video of 200 seconds leads to second 100. A
        // video that hasn't played yet stays where it is.
        if (this.leader === 'timeline' && this.hasPlayed) this.moveTo(progress * this.duration());
      },
    });
    afterNextRender(() => this.loadInterface());
  }

  protected override play(): void {
    this.player?.playVideo();
  }

  protected override pause(): void {
    this.player?.pauseVideo();
  }

  protected override moveTo(seconds: number): void {
    this.player?.seekTo(seconds, true);
  }

  protected override duration(): number {
    return this.player?.getDuration() ?? 0;
  }

  private loadInterface(): void {
    // Once the interface is there, it won't call the global function again, so the player is made
    // at once.
    if (window.YT?.Player) return this.open();
    // The window has room for one callback, so a second layer replaces that of the first. Sent
    // over the event bus, the news still reaches each layer that listens.
    window.onYouTubeIframeAPIReady = () => this.eventBus.broadcast('youtubeapiiframeready');
    loadScript(INTERFACE).catch(() => this.handleFailure());
  }

  private open(): void {
    const { clipid, width, height, loop } = this.layer();
    // The player stays in a local variable until it's ready, because its methods can't be relied
    // on earlier. The clean-up below uses that variable, not the field.
    const player = new YT.Player(this.place().nativeElement, {
      videoId: clipid,
      width,
      height,
      playerVars: { showinfo: 0, modestbranding: 1, playsinline: 1, enablejsapi: 1, rel: 0 },
      events: {
        onReady: () => {
          this.player = player;
          this.reportReady();
        },
        onError: () => this.handleFailure(),
        onStateChange: ({ data }) => {
          if (data === YT.PlayerState.PLAYING) this.handlePlay();
          if (data === YT.PlayerState.PAUSED) this.handlePause();
          // Only the end goes further. It's reported before a looping video starts again, so each
          // round has its own end.
          if (data !== YT.PlayerState.ENDED) return;
          this.handleEnd();
          if (loop) this.start();
        },
      },
    });
    // The learner may leave before it's ready.
    this.destroyRef.onDestroy(() => player.destroy());
  }
}
