import { inject, Injector, Service } from '@angular/core';
import { Log } from '@app/core/events/log';
import { RuntimeService } from '@app/core/events/runtime.service';
import { Refusal } from '@app/core/requests/lasting-refusal';
import type { AsynchronousApi } from './asynchronous-api';
import { SCORM2004AsynchronousAPIService } from './scorm-2004-asynchronous-api.service';
import { SCORM2004AsynchronousFakeAPIService } from './scorm-2004-asynchronous-fake-api.service';

/**
 * SCORM 2004 for the app's own contents: with the server, or in memory for a preview. Whatever isn't a
 * success rejects, and a "false" does so with a Refusal.
 */
@Service()
export class SCORMAPIWrapperService {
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
    const api = this.getAPIHandle();
    const value = await api.GetValue(element);
    if (Number.parseInt(await api.GetLastError(), 10) !== NO_ERROR) {
      throw await this.refusal(`GetValue('${element}')`);
    }
    return value;
  }

  async doSetValue(element: string, value: string): Promise<'true'> {
    return this.accepted(`SetValue('${element}')`, this.getAPIHandle().SetValue(element, value));
  }

  async doCommit(): Promise<'true'> {
    return this.accepted('Commit', this.getAPIHandle().Commit(''));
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

  private async accepted(call: string, answer: Promise<string>): Promise<'true'> {
    if ((await answer) !== 'true') throw await this.refusal(call);
    return 'true';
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

const NO_ERROR = 0;
