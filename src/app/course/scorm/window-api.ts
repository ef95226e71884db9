import { inject } from '@angular/core';
import { RuntimeService } from '@app/core/events/runtime.service';

/** Where contents look for their interface: the one of SCORM 1.2 and the one of SCORM 2004. */
type Place = 'API' | 'API_1484_11';

/** An interface that contents in a frame find on the app's window, and call by the names of SCORM. */
export abstract class WindowApi {
  protected readonly runtime = inject(RuntimeService);
  protected abstract readonly place: Place;

  /** Content has opened a session here, and not by the interface of the other version. */
  isInUse = false;

  exposeApi(): void {
    Object.assign(window, { [this.place]: this });
  }

  destroyApi(): void {
    delete (window as Partial<Record<Place, unknown>>)[this.place];
  }

  protected announceStart(): void {
    this.isInUse = true;
    this.runtime.scormApiIntialized();
  }

  /** Not before the content has gone on: it may be ending because the learner is leaving right now. */
  protected async announceEnd(request?: string, isSaved?: Promise<void>): Promise<void> {
    await isSaved;
    this.isInUse = false;
    this.runtime.scormApiTerminatedOrFinished(request);
  }
}
