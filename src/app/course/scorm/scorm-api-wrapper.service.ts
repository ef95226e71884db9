import { inject, Injector, Service } from '@angular/core';
import { Log } from '@app/core/events/log';
import { RuntimeService } from '@app/core/events/runtime.service';
import { Refusal } from '@app/core/server/failure';
import type { AsynchronousApi } from './asynchronous-api';
import { SCORM2004AsynchronousAPIService } from './scorm-2004-asynchronous-api.service';
import { SCORM2004AsynchronousFakeAPIService } from './scorm-2004-asynchronous-fake-api.service';
import { NO_SESSION, ScormErrorCodes } from './scorm-error-codes';

/**
 * SCORM 2004 for the app's own contents: with the server, or in memory for a preview. Whatever isn't a
 * success rejects, and a "false" does so with a Refusal. But a session that has been closed from elsewhere
 * is no reason to lose a result: it opens again.
 * @public
 */
@Service()
export class SCORMAPIWrapperService extends ScormErrorCodes {
  private readonly injector = inject(Injector);
  private readonly log = inject(Log);
  private readonly runtime = inject(RuntimeService);

  private api?: AsynchronousApi;

  doInitialize(): Promise<unknown> {
    // Chosen anew for each item, or a preview would swallow all later results.
    this.api = undefined;
    return this.getAPIHandle().Initialize('');
  }

  async doTerminate(): Promise<{ result: 'true'; adlNavRequestValue?: string }> {
    const { responseData, adlNavRequestValue } = await this.getAPIHandle().Terminate('');
    if (responseData !== 'true') throw await this.refusal('Terminate');
    return { result: 'true', adlNavRequestValue };
  }

  async doGetValue(element: string): Promise<string> {
    return this.inSession(`GetValue('${element}')`, async (api) => {
      const value = await api.GetValue(element);
      return (await this.latestError()) === this._NoError ? value : undefined;
    });
  }

  async doSetValue(element: string, value: string): Promise<'true'> {
    return this.inSession(`SetValue('${element}')`, async (api) =>
      accepted(await api.SetValue(element, value)),
    );
  }

  async doCommit(): Promise<'true'> {
    return this.inSession('Commit', async (api) => accepted(await api.Commit('')));
  }

  doGetLastError(): Promise<string> {
    return this.getAPIHandle().GetLastError();
  }

  doGetErrorString(errorCode: string): Promise<string> {
    return this.getAPIHandle().GetErrorString(errorCode);
  }

  doGetDiagnostic(errorCode: string): Promise<string> {
    return this.getAPIHandle().GetDiagnostic(errorCode);
  }

  private getAPIHandle(): AsynchronousApi {
    this.api ??= this.injector.get<AsynchronousApi>(
      this.runtime.getValueForKey('preview')
        ? SCORM2004AsynchronousFakeAPIService
        : SCORM2004AsynchronousAPIService,
    );
    return this.api;
  }

  /** Does what answers with nothing when it's refused. */
  private async inSession<T>(
    call: string,
    step: (api: AsynchronousApi) => Promise<T | undefined>,
  ): Promise<T> {
    const api = this.getAPIHandle();
    let answer = await step(api);
    if (answer === undefined && (await this.isClosedFromElsewhere())) {
      await api.Reopen();
      answer = await step(api);
    }
    if (answer === undefined) throw await this.refusal(call);
    return answer;
  }

  /** The browser does it when it puts the page away, and so does the same course on another device. */
  private async isClosedFromElsewhere(): Promise<boolean> {
    if (!this.runtime.isApiInUse()) return false;
    return NO_SESSION.includes(await this.latestError().catch(() => this._NoError));
  }

  private async latestError(): Promise<number> {
    return Number.parseInt(await this.getAPIHandle().GetLastError(), 10);
  }

  /** With what the interface says about it. */
  private async refusal(call: string): Promise<Refusal> {
    const api = this.getAPIHandle();
    try {
      const code = await api.GetLastError();
      const reasons = [code, await api.GetErrorString(code), await api.GetDiagnostic('')];
      this.log.error(`${call} was refused`, reasons);
      return new Refusal(reasons.map((reason) => `${reason}\n`).join(''));
    } catch {
      return new Refusal(`${call} failed for unknown reasons`);
    }
  }
}

const accepted = (answer: string): 'true' | undefined => (answer === 'true' ? answer : undefined);
