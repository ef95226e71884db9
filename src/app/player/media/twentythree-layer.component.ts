/*
 * Plays a video in a frame and turns the messages of its player into the calls MediaLayer expects.
 * The address is taken from the layer's code for embedding; if it's refused, the layer fails at
 * once and the page goes on. Otherwise the frame's load leads to attach(), which gets the script
 * if needed, creates the player and binds its events. Commands reach the player only after that,
 * and before it they are dropped.
 */
import { Component, computed, type ElementRef, inject, viewChild } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import { appConfig } from '@app/core/server/app-config';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { SafePipe } from '@app/core/view/safe.pipe';
import {
  AuthoringTriggerActionDirective,
  AuthoringTriggerEventDirective,
  LayerFrameComponent,
} from '@app/player/layers';
import { loadScript } from './load-script';
import { MediaLayer } from './media-layer';

/** The platform's own way to a player in a frame. */
interface FramedPlayer {
  bind(event: string, handler: () => void): void;
  /**
   * The answer comes through the handler, not as a returned value, so whoever needs two values has
   * to nest the calls.
   */
  get(name: 'currentTime' | 'duration', handler: (seconds: number) => void): void;
  set(name: 'currentTime' | 'playing', value: number | boolean): void;
}

declare global {
  interface Window {
    GlueFrame?: new (frame: HTMLIFrameElement, name: string) => FramedPlayer;
  }
}

/** A pause this close to the end is the end, in seconds. */
const NEARLY_OVER = 0.5;

/** A video of TwentyThree. */
@Component({
  selector: 'vl-authoring-twentythree',
  imports: [
    AuthoringTriggerActionDirective,
    AuthoringTriggerEventDirective,
    LayerFrameComponent,
    SafePipe,
  ],
  template: `
    <vl-layer-frame isContent vl-authoring-trigger-action vl-authoring-trigger-event>
      @if (address(); as address) {
        <iframe
          #frame
          frameborder="0"
          allow="autoplay; encrypted-media; picture-in-picture"
          allowfullscreen
          [title]="layer().defaultLabel ?? ''"
          [src]="address | safe: 'resourceUrl'"
          [width]="layer().width"
          [height]="layer().height"
          (load)="attach()"
        ></iframe>
      }
    </vl-layer-frame>
  `,
})
export class TwentythreeLayerComponent extends MediaLayer {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly frame = viewChild<ElementRef<HTMLIFrameElement>>('frame');
  private player?: FramedPlayer;

  /** Of the frame in the code for embedding. A page of our own server could act as the learner. */
  protected readonly address = computed(() => {
    const { protocol, cwsUrlPrefix } = this.coreWebServices;
    const code = new DOMParser().parseFromString(this.layer().embed ?? '', 'text/html');
    const source = code.querySelector('iframe')?.getAttribute('src') ?? '';
    const address = source.startsWith('//') ? `${protocol}:${source}` : source;
    // The order matters: the pattern drops relative addresses and other schemes such as
    // javascript:, and canParse keeps new URL from throwing on a malformed one.
    const isOutside =
      /^https?:/.test(address) &&
      URL.canParse(address) &&
      ![location.origin, new URL(cwsUrlPrefix).origin].includes(new URL(address).origin);
    return isOutside ? address : undefined;
  });

  constructor() {
    super();
    listenToEvents({
      exclusivePlayDidPlay: (id) => {
        // Its own id comes back here too, and without this check the film would stop itself as it
        // starts.
        if (id !== this.layer().id) this.stop();
      },
    });
  }

  override ngOnInit(): void {
    super.ngOnInit();
    // Whoever has to be started by hand doesn't follow the page.
    if (this.layer().autoplay === false) {
      // Must follow super.ngOnInit(), which puts the function there. Without it the leader can't
      // become 'timeline', so the film neither follows the page nor reports the learner's wishes
      // to it. Triggers can still lead it.
      delete this.host.triggerProxy.doesNotRespondToMediaTriggers;
    }
    // No frame means no load event, so attach() would never report the layer as ready.
    if (!this.address()) this.handleFailure();
  }

  protected override play(): void {
    this.player?.set('playing', true);
  }

  protected override pause(): void {
    this.player?.set('playing', false);
  }

  protected override moveTo(seconds: number): void {
    this.player?.set('currentTime', seconds);
  }

  protected override duration(): number {
    // The player tells its length only through a handler, too late for a method that has to return
    // at once.
    return Infinity;
  }

  protected async attach(): Promise<void> {
    const script = appConfig().app.twentythreescript;
    // A script that fails to load isn't an error here: GlueFrame is still undefined then, and the
    // next check reports the layer as ready, so the page doesn't wait for a player that can't be
    // driven.
    if (script && !window.GlueFrame) await loadScript(script).catch(() => undefined);
    // Read after the wait, as the frame may have gone in the meantime.
    const frame = this.frame()?.nativeElement;
    if (!window.GlueFrame || !frame) return this.reportReady();
    const player = new window.GlueFrame(frame, 'Player');
    this.player = player;
    // The frame's load only brings the player's page; the layer counts as ready when the player
    // says that its video has loaded.
    player.bind('player:video:loaded', () => this.reportReady());
    player.bind('player:video:play', () => {
      const { id, exclusiveplay } = this.layer();
      if (exclusiveplay) this.eventBus.broadcast('exclusivePlayDidPlay', id);
      this.handlePlay();
    });
    player.bind('player:video:pause', () =>
      player.get('currentTime', (time) =>
        player.get('duration', (duration) => {
          if (duration - time > NEARLY_OVER) this.handlePause();
        }),
      ),
    );
    player.bind('player:video:seeked', () =>
      player.get('currentTime', (time) => this.handleMove(time)),
    );
    player.bind('player:video:ended', () => this.handleEnd());
  }
}
