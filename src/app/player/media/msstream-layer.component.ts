/*
 * Shows a video in a frame that has its address only while the signal isOnStage is true. The
 * signal is set by the layer's own start and end, and by jumps of the timeline; the template
 * follows it. Taking the address away is the only way the video is stopped here, as no commands go
 * to the player.
 */
import { Component, computed, inject, type OnInit, signal } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import { SafePipe } from '@app/core/view/safe.pipe';
import { LayerFrameComponent, LayerView } from '@app/player/layers';
import {
  ContentPlaybackEventEffectEnum as Effect,
  ContentPlaybackEventTypeEnum as EventType,
} from '@app/player/page-data';
import { AuthoringAnimationService } from '@app/player/timeline';

const SERVICE = 'https://web.microsoftstream.com';

/** A video of Microsoft Stream. It's there while its layer is on the stage, and follows nothing else. */
@Component({
  selector: 'vl-authoring-msstream',
  imports: [LayerFrameComponent, SafePipe],
  template: `
    <vl-layer-frame>
      <iframe
        frameborder="0"
        allow="autoplay; encrypted-media; picture-in-picture"
        allowfullscreen
        [id]="'vl-element_' + layer().id"
        [title]="layer().defaultLabel ?? ''"
        [src]="(isOnStage() ? address() : '') | safe: 'resourceUrl'"
        [width]="layer().width"
        [height]="layer().height"
      ></iframe>
    </vl-layer-frame>
  `,
})
export class MsstreamLayerComponent extends LayerView implements OnInit {
  protected readonly isOnStage = signal(false);
  protected readonly address = computed(() => {
    const { clipid = '', autoplay = false } = this.layer();
    return `${SERVICE}/embed/video/${encodeURIComponent(clipid)}?autoplay=${autoplay}&showinfo=true`;
  });

  constructor() {
    super();
    const animation = inject(AuthoringAnimationService);
    listenToEvents({
      tweenDidStartNotification: ({ layerid, type, effect }) => {
        // An end without an effect leaves the layer on the stage.
        if (layerid !== this.layer().id || effect === Effect.EVENT_EFFECT_DISABLED) return;
        this.isOnStage.set(type === EventType.EVENT_TYPE_START);
      },
      // On the way back, nothing starts.
      TIMELINE_SAYS_SEEK_AND_PLAY: () => {
        const { id } = this.layer();
        // A layer without an entry here has no times to compare with, so a jump leaves it as it
        // is.
        if (!animation.eventsForLayer.has(`layer_${id}`)) return;
        // The clip's length isn't known here. Infinity keeps it from ending the layer's time
        // early.
        this.isOnStage.set(animation.isMediaLayerActive(id, Infinity));
      },
    });
  }

  ngOnInit(): void {
    // Reported at once: the frame is empty until the layer enters, so the page can't wait for the
    // video to load.
    this.reportReady();
  }
}
