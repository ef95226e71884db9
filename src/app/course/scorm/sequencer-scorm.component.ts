import { Component, effect, inject } from '@angular/core';
import { Router } from '@angular/router';
import { SafePipe } from '@app/core/view/safe.pipe';
import {
  FramedPlayerComponent,
  FramedStageComponent,
  FramePlace,
  injectLauncherAddress,
} from '@app/course/frame';
import { ContentTypes, type SequenceItem } from '@app/course/sequencer';

/** What the launcher may offer, so that its content follows the size of the frame. */
interface LauncherWindow {
  setWidthAndHeightForContent?(width: number, height: number): void;
}

/** Plays SCORM packages, which run inside the server's launcher. */
@Component({
  selector: 'vl-sequencer-scorm',
  imports: [FramedStageComponent, SafePipe],
  template: `
    <vl-framed-stage
      containerId="coursecontentscontainer"
      attachTo="coursecontents"
      [contentType]="contentType"
      [place]="place"
      [size]="place.size()"
      [isLoading]="isLoading() && !preview"
    >
      @for (frame of frames(); track frame) {
        <iframe
          id="coursecontents"
          [title]="sequencer.currentSequenceItem()?.title"
          allow="autoplay; fullscreen"
          [src]="frame.address | safe: 'resourceUrl'"
          (load)="onFrameLoaded(frame)"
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
    }
  `,
})
export class SequencerSCORMComponent extends FramedPlayerComponent {
  private readonly launcherAddress = injectLauncherAddress();
  private readonly router = inject(Router);

  protected readonly contentType = ContentTypes.TYPE_SCORM;
  protected readonly place = new FramePlace();

  constructor() {
    super();
    effect(() => {
      const { width, height } = this.place.size();
      const launcher = this.contentWindow as LauncherWindow | null;
      try {
        launcher?.setWidthAndHeightForContent?.(width, height);
      } catch {
        // In the phone app, the launcher belongs to another origin.
      }
    });
  }

  protected override addressOf({ runtimeurl }: SequenceItem): string {
    return this.launcherAddress(this.coreWebServices.cwsUrlPrefix + runtimeurl, {
      ...this.place.size(),
      preview: this.preview,
      applyioscontentpatch: this.device.deviceIsIOS() && this.device.deviceIsPhone(),
    });
  }

  // A preview leaves no traces: nobody waits for its end, and nothing follows it.

  protected override announceStart(): void {
    if (!this.preview) super.announceStart();
  }

  protected override askContentToEnd(): void {
    if (!this.preview) super.askContentToEnd();
  }

  protected override announceEnd(request?: string): void {
    if (this.preview) this.sequencer.exitCourse(this.router);
    else super.announceEnd(request);
  }
}
