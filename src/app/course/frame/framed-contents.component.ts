/*
 * Puts the frame of a player on the stage and hands its load event back to that player. The player
 * passes itself in, and its signals drive the frame and the loading state. Frames are tracked by
 * identity, so a new entry makes a new iframe even for the same address. The player looks for the
 * iframe below its own host element, so this component belongs in the player's template.
 */
import { Component, input } from '@angular/core';
import type { Bounds } from '@app/core/device/device-discovery.service';
import { SafePipe } from '@app/core/view/safe.pipe';
import type { FramePlace } from './frame-place';
import type { FramedPlayerComponent } from './framed-player.component';
import { FramedStageComponent } from './framed-stage.component';

/** What a player of framed contents shows: the stage, and the content's frame on it. */
@Component({
  selector: 'vl-framed-contents',
  imports: [FramedStageComponent, SafePipe],
  template: `
    <vl-framed-stage
      [containerId]="containerId()"
      [attachTo]="attachTo()"
      [contentType]="contentType()"
      [place]="place()"
      [size]="size()"
      [isLoading]="player().isLoading() && !player().preview"
    >
      @for (frame of player().frames(); track frame) {
        <iframe
          allow="autoplay; fullscreen"
          [id]="frameId()"
          [name]="frameId()"
          [title]="player().sequencer.currentSequenceItem()?.title"
          [style]="frameStyle()"
          [src]="frame.address | safe: 'resourceUrl'"
          (load)="player().onFrameLoaded(frame)"
        ></iframe>
      }
    </vl-framed-stage>
  `,
  styles: `
    iframe {
      display: block;
      width: 100%;
      height: 100%;
      border: 0;
      transform-origin: top left;
    }
  `,
})
export class FramedContentsComponent {
  readonly player = input.required<FramedPlayerComponent>();
  /** Contents may look for their frame by this name. */
  readonly frameId = input.required<string>();
  /**
   * By default the frame fills the stage. A scale given here starts from the top left corner, so
   * that corner stays in place.
   */
  readonly frameStyle = input<Record<string, string>>({});

  // For the stage
  readonly containerId = input.required<string>();
  readonly attachTo = input.required<string>();
  readonly contentType = input.required<number>();
  readonly place = input.required<FramePlace>();
  /**
   * Separate from the place, so a player can give a size other than place().size().
   */
  readonly size = input.required<Bounds>();
}
