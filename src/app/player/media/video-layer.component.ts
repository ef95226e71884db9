/*
 * Draws a video file with a media element, whose address comes from the layer's record, and
 * handles the learner's seeking. The imports of media-chrome bind no names: loading them registers
 * the custom elements. Playing is inherited from FileMediaLayer, which gets its element from here.
 */
import 'media-chrome/dist/media-captions-button.js';
import 'media-chrome/dist/media-control-bar.js';
import 'media-chrome/dist/media-controller.js';
import 'media-chrome/dist/media-fullscreen-button.js';
import 'media-chrome/dist/media-mute-button.js';
import 'media-chrome/dist/media-play-button.js';
import 'media-chrome/dist/media-time-display.js';
import 'media-chrome/dist/media-time-range.js';
import 'media-chrome/dist/media-volume-range.js';
import {
  Component,
  computed,
  CUSTOM_ELEMENTS_SCHEMA,
  type ElementRef,
  viewChild,
} from '@angular/core';
import {
  AuthoringTriggerActionDirective,
  AuthoringTriggerEventDirective,
  LayerFrameComponent,
} from '@app/player/layers';
import { FileMediaLayer } from './file-media-layer';
import { videoAddress } from './video-address';

/** A video file, if wanted with controls. */
@Component({
  selector: 'vl-authoring-video',
  imports: [AuthoringTriggerActionDirective, AuthoringTriggerEventDirective, LayerFrameComponent],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: './video-layer.component.html',
  styleUrl: './video-layer.component.scss',
})
export class VideoLayerComponent extends FileMediaLayer {
  protected override readonly element = viewChild.required<ElementRef<HTMLMediaElement>>('video');
  protected readonly address = computed(() => videoAddress(this.coreWebServices, this.layer()));

  /** While the learner holds the slider. */
  private isSearching = false;

  protected override get leadsPage(): boolean {
    return this.startsWithLayer;
  }

  protected handleSeeked(): void {
    // Places passed while the slider is held aren't reported, only the one where it's let go.
    if (!this.isSearching) this.handleMove(this.media.currentTime);
  }

  /** The page waits with the video until the learner has found the place. */
  protected search(): void {
    // A second call during the same hold would find the video paused by the first, and add another
    // listener.
    if (this.isSearching) return;
    this.isSearching = true;
    const wasPlaying = !this.media.paused;
    this.media.pause();
    const letGo = () => {
      this.isSearching = false;
      // If the browser is still seeking, the place isn't final, and reporting it is left to a
      // later call.
      if (!this.media.seeking) this.handleSeeked();
      if (wasPlaying) this.start();
    };
    // It listens on the document because the pointer may be let go outside the slider.
    document.addEventListener('pointerup', letGo, { once: true });
  }
}
