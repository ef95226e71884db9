import { inject, Service } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { isWebPage } from '@app/core/server/web-page';
import { SessionUser } from '@app/core/session/session-user.service';
import { LastPostsService } from '@app/course/frame';
import { REGISTRATION_PATH, SequencerService } from '@app/course/sequencer';
import { NO_SESSION, NO_SESSION_1_2 } from './scorm-error-codes';

export type Fields = Record<string, string>;

/**
 * In milliseconds. After a longer one, the learner may have been at another device. Many packages save by
 * themselves every few seconds, so it has to be shorter than that.
 */
export const PAUSE = 2_000;

/** How reading and writing are refused. */
const REFUSALS: unknown[] = ['', 'false'];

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
    return Date.now() - this.latest > PAUSE;
  }

  /**
   * Makes a call of the content by the interface with this path. In a pause, the learner may have been at
   * another device.
   */
  inSession<T>(path: string, call: () => T): T {
    const hasPaused = this.hasPaused();
    // They may have opened another item there, for which the call would count.
    if (hasPaused) this.block(REGISTRATION_PATH, this.sequencer.registered);
    let answer = call();
    // Or they have closed the course, and the session with it.
    if (hasPaused && REFUSALS.includes(answer) && this.isClosed(path)) {
      this.block(`${path}/initialize`, { param: '', forceresetapi: 'false' });
      answer = call();
    }
    if (answer !== undefined) this.goOn();
    return answer;
  }

  /** The same before content ends without a word that could be refused. */
  comeBack(path: string): void {
    if (this.hasPaused()) this.inSession(path, () => this.block(`${path}/commit`, { element: '' }));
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

  private isClosed(path: string): boolean {
    const error = Number(this.block(`${path}/getlasterror`));
    return NO_SESSION.includes(error) || (path.endsWith('/api') && error === NO_SESSION_1_2);
  }
}
