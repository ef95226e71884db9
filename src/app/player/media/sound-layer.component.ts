import { Component, computed, type ElementRef, viewChild } from '@angular/core';
import { listenToEvents } from '@app/core/events/events.service';
import {
  AuthoringTriggerActionDirective,
  AuthoringTriggerEventDirective,
  layerFile,
  LayerFrameComponent,
} from '@app/player/layers';
import { FileMediaLayer } from './file-media-layer';

/** A sound, of which nothing is seen. */
@Component({
  selector: 'vl-authoring-sound',
  imports: [AuthoringTriggerActionDirective, AuthoringTriggerEventDirective, LayerFrameComponent],
  template: `
    <vl-layer-frame style="visibility: hidden">
      <audio
        #audio
        class="vl-player"
        preload="auto"
        vl-authoring-trigger-action
        vl-authoring-trigger-event
        [id]="'vl-element_' + layer().id"
        [src]="address()"
        [title]="layer().defaultLabel ?? ''"
        (canplaythrough)="reportReady()"
        (loadedmetadata)="reportReady()"
        (error)="handleFailure()"
        (play)="handlePlay()"
        (pause)="handlePause()"
        (ended)="handleEnd()"
      ></audio>
    </vl-layer-frame>
  `,
})
export class SoundLayerComponent extends FileMediaLayer {
  protected override readonly element = viewChild.required<ElementRef<HTMLMediaElement>>('audio');
  protected readonly address = computed(() => {
    const { directory, filename } = this.layer();
    return layerFile(this.coreWebServices.cwsUrlPrefix, directory, filename);
  });

  constructor() {
    super();
    listenToEvents({
      // A sound that a trigger has started belongs to where the page was.
      TIMELINE_SAYS_SEEK_AND_PLAY: () => {
        if (this.leader === 'triggers') this.stop();
      },
    });
  }

  /**
   * Where nothing can be heard, Firefox gives a sound up as soon as it begins. Nothing is missing then,
   * and the page goes on.
   */
  protected override handleFailure(): void {
    if (this.media.readyState === HTMLMediaElement.HAVE_NOTHING) super.handleFailure();
    else this.handleEnd();
  }

  protected override get leadsPage(): boolean {
    return false;
  }
}
