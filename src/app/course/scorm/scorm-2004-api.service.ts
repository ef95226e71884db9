/*
 * Passes the calls of SCORM 2004 content to the server through TrackingPosts and hands back the
 * answers. Initialize begins a session and Terminate ends it, with the navigation request that
 * SetValue has noted in between. Once the posts are over, starts and ends are no longer announced,
 * and the last error comes from a table here.
 */
import { inject, Service } from '@angular/core';
import { parseReturnValue } from './parse-return-value';
import { TrackingPosts } from './tracking-posts.service';
import { WindowApi } from './window-api';

const PATH = '/sequencer/tracking/api_1484_11';

/** What content hears that goes on after its end, by what it has tried. */
const AFTER_END: Record<string, string> = {
  [`${PATH}/initialize`]: '104',
  [`${PATH}/terminate`]: '113',
  [`${PATH}/getvalue`]: '123',
  [`${PATH}/setvalue`]: '133',
  [`${PATH}/commit`]: '143',
};

/** SCORM 2004 with the server. @public */
@Service({ autoProvided: false })
export class Scorm2004APIService extends WindowApi {
  readonly place = 'API_1484_11';
  private readonly posts = inject(TrackingPosts);

  /** What the content wants to be followed by. */
  private adlNavRequestValue?: string;

  Initialize(param: string): string {
    // Cleared first, or the end of this session could announce what an earlier one asked for.
    this.adlNavRequestValue = undefined;
    const forceresetapi = String(this.runtime.getValueForKey('shouldResetAPI') ?? false);
    const answer = this.posts.begin(`${PATH}/initialize`, { param, forceresetapi });
    if (!this.posts.isOver) this.announceStart();
    return answer;
  }

  SetValue(element: string, value: string): string {
    // Noted before the write, so it is kept whatever the server answers. The write still follows.
    if (element === 'adl.nav.request') this.adlNavRequestValue = value;
    return this.posts.write(`${PATH}/setvalue`, { element, value });
  }

  GetValue(element: string): string {
    return this.posts.read(`${PATH}/getvalue`, element);
  }

  Commit(element: string): string {
    return this.posts.write(`${PATH}/commit`, { element });
  }

  Terminate(element: string): string {
    const answer = this.posts.end(`${PATH}/terminate`, { element });
    if (!this.posts.isOver) this.announceEnd(this.adlNavRequestValue);
    return parseReturnValue(answer);
  }

  GetLastError(): string {
    const { isOver, latestCall } = this.posts;
    // After the end, a SetValue that leaves its own path as the latest call gets '133', and a
    // Commit gets '143'. The lookup counts on an entry for that path.
    return isOver ? AFTER_END[latestCall]! : this.posts.getLastError(`${PATH}/getlasterror`);
  }

  GetErrorString(element: string): string {
    return this.posts.ask(`${PATH}/geterrorstring`, { element });
  }

  GetDiagnostic(element: string): string {
    return this.posts.ask(`${PATH}/getdiagnostic`, { element });
  }
}
