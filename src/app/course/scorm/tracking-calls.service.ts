import { inject, Service } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { isWebPage } from '@app/core/server/web-page';
import { SessionUser } from '@app/core/session/session-user.service';
import { LastPostsService } from '@app/course/frame';
import { REGISTRATION_PATH, SequencerService, SHORT_PAUSE } from '@app/course/sequencer';

export type Fields = Record<string, string>;

/** Of committing without a session: the codes of SCORM 2004, and that of 1.2. */
const NO_SESSION = ['142', '143', '301'];

/** Tracking calls that block, for contents that have to be answered at once. */
@Service({ autoProvided: false })
export class TrackingCalls {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly events = inject(EventsService);
  private readonly lastPosts = inject(LastPostsService);
  private readonly log = inject(Log);
  private readonly sequencer = inject(SequencerService);
  private readonly user = inject(SessionUser);

  /** When the content has spoken last. Before its beginning and after its end, nothing pauses. */
  private latest = Infinity;

  begin(): void {
    this.latest = Date.now();
  }

  /** Some contents still speak after their end. That begins nothing anew. */
  goOn(): void {
    if (this.latest !== Infinity) this.begin();
  }

  end(): void {
    this.latest = Infinity;
  }

  hasPaused(): boolean {
    return Date.now() - this.latest > SHORT_PAUSE;
  }

  /**
   * In a pause, the learner may have opened another item at another device, for which the next call would
   * count, or closed the course there, and the session with it. Takes the path of the interface, and answers
   * whether the server can be reached.
   */
  comeBack(path: string): boolean {
    if (!this.hasPaused()) return true;
    if (this.block(REGISTRATION_PATH, this.sequencer.registered) === undefined) return false;
    const isClosed =
      this.block(`${path}/commit`, { element: '' }) === 'false' &&
      NO_SESSION.includes(this.block(`${path}/getlasterror`) ?? '');
    if (isClosed) this.block(`${path}/initialize`, { param: '', forceresetapi: 'false' });
    return true;
  }

  /** The server's answer, if there is one. */
  block(path: string, fields?: Fields): string | undefined {
    if (this.lastPosts.windowIsClosing) return undefined;
    // Another user may have signed in in a second tab, whose results these would be.
    if (!this.user.confirmNow()) return undefined;
    const request = new XMLHttpRequest();
    try {
      request.open('POST', this.coreWebServices.urlWithWebservicePrefix(path), false);
      request.withCredentials = true;
      request.send(this.bodyOf(fields));
    } catch (error) {
      this.log.warn('A tracking call got no answer', path, error);
      return undefined;
    }
    const { status, responseText } = request;
    if (status === 401) this.events.broadcast('requestNeedsSession');
    if (status >= 200 && status < 300 && !isWebPage(responseText)) return responseText;
    this.log.warn('A tracking call was refused', path, status);
    return undefined;
  }

  bodyOf(fields?: Fields): URLSearchParams {
    const componentaccessid = String(this.sequencer.currentComponentAccessId);
    return new URLSearchParams({ ...fields, componentaccessid });
  }
}
