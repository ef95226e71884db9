/*
 * Plays a SCORM 2004 session in memory, with the same promises as the service that talks to the
 * server. Initialize and Terminate still tell the runtime of a start and an end, so the app around
 * a preview behaves as usual. Calls are accepted without any check.
 */
import { inject, Service } from '@angular/core';
import { RuntimeService } from '@app/core/events/runtime.service';
import type { AsynchronousApi, Termination } from './asynchronous-api';

/** For previews: nothing reaches the server. */
@Service()
export class SCORM2004AsynchronousFakeAPIService implements AsynchronousApi {
  private readonly runtime = inject(RuntimeService);

  /**
   * SCORMService takes 'unknown' for a page not yet begun and sets it to 'incomplete'.
   */
  private readonly values = new Map([
    ['cmi.completion_status', 'unknown'],
    ['cmi.success_status', 'unknown'],
  ]);
  private navigationRequest?: string;

  async Initialize(): Promise<string> {
    this.navigationRequest = undefined;
    this.runtime.scormApiIntialized();
    return 'true';
  }

  async Reopen(): Promise<void> {
    // Nobody else can close it.
  }

  async SetValue(element: string, value: string): Promise<string> {
    // Other elements are accepted and forgotten: 'cmi.exit' set to 'suspend' reads back as ''.
    if (element === 'adl.nav.request') this.navigationRequest = value;
    else if (this.values.has(element)) this.values.set(element, value);
    return 'true';
  }

  async GetValue(element: string): Promise<string> {
    return this.values.get(element) ?? '';
  }

  async Commit(): Promise<string> {
    return 'true';
  }

  async Terminate(): Promise<Termination> {
    this.runtime.scormApiTerminatedOrFinished(this.navigationRequest);
    return { responseData: 'true', adlNavRequestValue: this.navigationRequest };
  }

  /**
   * The wrapper asks after each read, and takes '' for a value because this says there was no
   * error.
   */
  async GetLastError(): Promise<string> {
    return '0';
  }

  async GetErrorString(): Promise<string> {
    return '';
  }

  async GetDiagnostic(): Promise<string> {
    return '';
  }
}
