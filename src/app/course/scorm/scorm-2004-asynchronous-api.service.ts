/*
 * Carries SCORM 2004 calls to the server and answers with promises. Initialize puts a new session
 * object in place, and its identity tells later whether an answer still concerns the running
 * content. Reading, writing, committing and the error queries go through logged, which may
 * register the learner again first. Opening and terminating go straight to post, which adds the
 * access to the course and notes when an answer came.
 */
import { inject, Service } from '@angular/core';
import { Log } from '@app/core/events/log';
import { RuntimeService } from '@app/core/events/runtime.service';
import { Platform } from '@app/core/server/platform';
import { failureOf } from '@app/core/server/failure';
import { SequencerService } from '@app/course/sequencer';
import { firstValueFrom, tap } from 'rxjs';
import type { AsynchronousApi, Termination } from './asynchronous-api';
import { parseReturnValue } from './parse-return-value';
import { PAUSE } from './tracking-calls.service';

/** Keeps what the learner does with the server. */
@Service()
export class SCORM2004AsynchronousAPIService implements AsynchronousApi {
  private readonly log = inject(Log);
  private readonly platform = inject(Platform);
  private readonly runtime = inject(RuntimeService);
  private readonly sequencer = inject(SequencerService);

  /** Its access to the course holds to its end: by then, the learner may have started another one. */
  private session: { accessId: number | null; navigationRequest?: string } = { accessId: null };
  /**
   * Zero until the server has first answered. It is compared with PAUSE before each logged call.
   */
  private latestAnswer = 0;

  /** @public */
  getAdlNavRequestValue(): string | undefined {
    return this.session.navigationRequest;
  }

  async Initialize(param: string): Promise<unknown> {
    // A new object also drops the navigation request of the session before.
    this.session = { accessId: this.sequencer.currentComponentAccessId };
    this.runtime.deleteWithKey('adl.nav.request');
    // Held across the wait: if another Initialize runs meanwhile, this one no longer reports a
    // start.
    const { session } = this;
    const answer = await this.open(param);
    if (session === this.session) this.runtime.scormApiIntialized();
    return answer;
  }

  async Reopen(): Promise<unknown> {
    // Whoever has closed it was at another item, for which all would count.
    await this.sequencer.registerAgain();
    // The session object stays, and with it the access and the navigation request. The runtime's
    // 'adl.nav.request' isn't deleted either, as Initialize would do.
    return this.open('');
  }

  async SetValue(element: string, value: string): Promise<string> {
    if (element === 'adl.nav.request') {
      this.session.navigationRequest = value;
      this.runtime.setValueWithKey('adl.nav.request', value);
    }
    return this.logged('setvalue', { element, value });
  }

  GetValue(element: string): Promise<string> {
    return this.logged('getvalue', { element });
  }

  Commit(element: string): Promise<string> {
    return this.logged('commit', { element });
  }

  async Terminate(element: string): Promise<Termination> {
    const { session } = this;
    // A refusal becomes the answer 'false', so the end is still reported below. Other failures
    // reject before that, and the runtime hears of no end.
    const answer = this.post('terminate', { element }).catch((error: unknown) => {
      if (failureOf(error) === 'refused') return 'false';
      throw error;
    });
    const responseData = parseReturnValue(await answer);
    // Read from the session held above, as a newer one may have its own request or none.
    const adlNavRequestValue = session.navigationRequest;
    // It may come so late that other content is running, which hasn't ended.
    if (session === this.session) this.runtime.scormApiTerminatedOrFinished(adlNavRequestValue);
    return { responseData, adlNavRequestValue };
  }

  GetLastError(): Promise<string> {
    return this.logged('getlasterror', { element: '' });
  }

  GetErrorString(element: string): Promise<string> {
    return this.logged('geterrorstring', { element });
  }

  GetDiagnostic(element: string): Promise<string> {
    return this.logged('getdiagnostic', { element });
  }

  private async open(param: string): Promise<unknown> {
    const forceresetapi = String(this.runtime.getValueForKey('shouldResetAPI') ?? false);
    // The text 'true' becomes the boolean. An answer that isn't JSON rejects.
    return JSON.parse(await this.post('initialize', { param, forceresetapi }));
  }

  private async logged(operation: string, fields: Record<string, string>): Promise<string> {
    try {
      // Comes before the request, so that after a long silence the learner is registered again by
      // the time it is sent. Calls in quick succession skip this.
      if (Date.now() - this.latestAnswer > PAUSE) await this.sequencer.registerAgain();
      return await this.post(operation, fields);
    } catch (error) {
      this.log.error('SCORM2004AsynchronousAPIService::An error occurred', error);
      throw error;
    }
  }

  private post(operation: string, fields: Record<string, string>): Promise<string> {
    const path = `/sequencer/tracking/api_1484_11/${operation}`;
    // The time is noted for answers alone. A failed request leaves it as it was, so the silence
    // goes on counting.
    return firstValueFrom(
      this.platform
        .post(path, { ...fields, componentaccessid: String(this.session.accessId) })
        .pipe(tap(() => (this.latestAnswer = Date.now()))),
    );
  }
}
