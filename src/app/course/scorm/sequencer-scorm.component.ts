import { Component, effect, inject } from '@angular/core';
import {
  FramedContentsComponent,
  FramedPlayerComponent,
  FramePlace,
  injectLauncherAddress,
} from '@app/course/frame';
import { ContentTypes, type SequenceItem } from '@app/course/sequencer';
import { TrackingCalls } from './tracking-calls.service';

type ScormInterface = Record<string, ((...values: unknown[]) => unknown) | undefined>;

interface LauncherWindow {
  /** Lets the content follow the size of the frame. */
  setWidthAndHeightForContent?(width: number, height: number): void;
  API?: ScormInterface;
  API_1484_11?: ScormInterface;
}

const TRACKING = '/sequencer/tracking';
const ENDS = ['LMSFinish', 'Terminate'];
/** What content calls by these names is filed, or has to be. */
const FILED = [
  'LMSGetValue',
  'LMSSetValue',
  'LMSCommit',
  'GetValue',
  'SetValue',
  'Commit',
  ...ENDS,
];

/** Plays SCORM packages, which run inside the server's launcher. */
@Component({
  selector: 'vl-sequencer-scorm',
  imports: [FramedContentsComponent],
  providers: [TrackingCalls],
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
  private readonly calls = inject(TrackingCalls);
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

  override onFrameLoaded(frame: { address: string }): void {
    super.onFrameLoaded(frame);
    if (this.preview) return;
    const launcher = this.contentWindow as LauncherWindow | null;
    try {
      this.watch(launcher?.API, `${TRACKING}/api`);
      this.watch(launcher?.API_1484_11, `${TRACKING}/api_1484_11`);
    } catch {
      // As above.
    }
  }

  /** The launcher speaks with the server by itself, and doesn't know of other devices. */
  private watch(api: ScormInterface | undefined, path: string): void {
    if (!api) return;
    this.calls.begin();
    for (const name of FILED) {
      const call = api[name];
      if (!call) continue;
      api[name] = (...values) => {
        const answer = this.calls.inSession(path, () => call.apply(api, values));
        if (ENDS.includes(name)) this.calls.end();
        return answer;
      };
    }
  }

  protected override runsInLauncher(): boolean {
    return true;
  }

  // A preview leaves no traces: nobody waits for its end, and nothing follows it.

  protected override announceStart(): void {
    if (!this.preview) super.announceStart();
  }

  protected override askContentToEnd(): void {
    if (this.preview) return;
    // While the content goes, browsers refuse to wait for an answer.
    const open = this.openInterface();
    if (open) this.calls.comeBack(`${TRACKING}/${open}`);
    super.askContentToEnd();
  }

  protected override announceEnd(request?: string): void {
    if (this.preview) this.sequencer.exitCourse(this.router);
    else super.announceEnd(request);
  }
}
