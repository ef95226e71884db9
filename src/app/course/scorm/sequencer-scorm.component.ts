import { Component, effect } from '@angular/core';
import {
  FramedContentsComponent,
  FramedPlayerComponent,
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
  imports: [FramedContentsComponent],
  template: `
    <vl-framed-contents
      frameId="coursecontents"
      containerId="coursecontentscontainer"
      attachTo="coursecontents"
      [player]="this"
      [contentType]="contentType"
      [place]="place"
      [size]="place.size()"
    />
  `,
})
export class SequencerSCORMComponent extends FramedPlayerComponent {
  private readonly launcherAddress = injectLauncherAddress();

  protected readonly contentType = ContentTypes.TYPE_SCORM;
  readonly place = new FramePlace();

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

  protected override runsInLauncher(): boolean {
    return true;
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
