import { inject } from '@angular/core';
import { RuntimeService } from '@app/core/events/runtime.service';
import { LastPostsService } from '@app/course/frame';

/** Where contents look for their interface: the one of SCORM 1.2 and the one of SCORM 2004. */
type Place = 'API' | 'API_1484_11';

/** An interface that contents in a frame find on the app's window, and call by the names of SCORM. */
export abstract class WindowApi {
  protected readonly runtime = inject(RuntimeService);
  private readonly lastPosts = inject(LastPostsService);
  abstract readonly place: Place;

  /** Content has a session open here, and not by the interface of the other version. */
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

  /** The course goes on when all is saved that the content has told. */
  protected announceEnd(request?: string): void {
    this.isInUse = false;
    void this.lastPosts.onceSent(() => this.runtime.scormApiTerminatedOrFinished(request));
  }
}
