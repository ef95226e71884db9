/*
 * Passes the calls of SCORM 1.2 content to the server through TrackingPosts and hands back what
 * comes of them. A session runs from LMSInitialize to LMSFinish. Both look at isOver after their
 * request, so neither a start nor an end is announced once the posts count as over.
 */
import { inject, Service } from '@angular/core';
import { parseReturnValue } from './parse-return-value';
import { NO_SESSION_1_2 } from './scorm-error-codes';
import { TrackingPosts } from './tracking-posts.service';
import { WindowApi } from './window-api';

const PATH = '/sequencer/tracking/api';

/** SCORM 1.2 with the server. @public */
@Service({ autoProvided: false })
export class Scorm1_2SynchronousService extends WindowApi {
  readonly place = 'API';
  private readonly posts = inject(TrackingPosts);

  LMSInitialize(param: string): string {
    // Sent as text. With nothing stored it is 'false'.
    const forceresetapi = String(this.runtime.getValueForKey('shouldResetAPI') ?? false);
    const answer = this.posts.begin(`${PATH}/initialize`, { param, forceresetapi });
    // Whoever leaves the content waits for its end only when they know of its beginning.
    if (!this.posts.isOver) this.announceStart();
    return answer;
  }

  LMSSetValue(element: string, value: string): string {
    return this.posts.write(`${PATH}/setvalue`, { element, value });
  }

  LMSGetValue(element: string): string {
    return this.posts.read(`${PATH}/getvalue`, element);
  }

  LMSCommit(element: string): string {
    return this.posts.write(`${PATH}/commit`, { element });
  }

  LMSFinish(param: string): string {
    const answer = this.posts.end(`${PATH}/finish`, { param });
    if (!this.posts.isOver) this.announceEnd();
    return parseReturnValue(answer);
  }

  LMSGetLastError(): string {
    // After the end this answers without a request, and with 301 whether the content tried to
    // read, write or commit. Scorm2004APIService has to tell these apart.
    return this.posts.isOver
      ? String(NO_SESSION_1_2)
      : this.posts.getLastError(`${PATH}/getlasterror`);
  }

  LMSGetErrorString(errorCode: string): string {
    return this.posts.ask(`${PATH}/geterrorstring`, { errorCode });
  }

  LMSGetDiagnostic(errorCode: string): string {
    return this.posts.ask(`${PATH}/getdiagnostic`, { errorCode });
  }
}
