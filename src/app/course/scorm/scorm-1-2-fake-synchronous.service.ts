/*
 * Answers a content's SCORM 1.2 calls from a small map in memory and logs each call.
 * `LMSInitialize` and `LMSFinish` also announce the start and the end through the base class.
 */
import { inject, Service } from '@angular/core';
import { Log } from '@app/core/events/log';
import { WindowApi } from './window-api';

/** SCORM 1.2 for previews: nothing reaches the server. @public */
@Service({ autoProvided: false })
export class Scorm1_2FakeSynchronousService extends WindowApi {
  readonly place = 'API';
  private readonly log = inject(Log);

  /**
   * Also the list of elements that are kept; it never grows, and lasts as long as the instance.
   */
  private readonly values = new Map([
    ['cmi.core.lesson_status', 'not attempted'],
    ['cmi.suspend_data', ''],
  ]);

  LMSInitialize(): string {
    this.log.log('LMSInitialize');
    this.announceStart();
    return 'true';
  }

  LMSSetValue(element: string, value: string): string {
    this.log.log(`LMSSetValue [${element}] [${value}]`);
    // Other elements are dropped, though the answer is still "true"; reading them back gives an
    // empty string.
    if (this.values.has(element)) this.values.set(element, value);
    return 'true';
  }

  LMSGetValue(element: string): string {
    this.log.log(`LMSGetValue [${element}]`);
    return this.values.get(element) ?? '';
  }

  LMSCommit(): string {
    this.log.log('LMSCommit');
    return 'true';
  }

  LMSFinish(): string {
    this.log.log('LMSFinish');
    this.announceEnd();
    return 'true';
  }

  LMSGetLastError(): string {
    this.log.log('LMSGetLastError');
    return '';
  }

  LMSGetErrorString(): string {
    this.log.log('LMSGetErrorString');
    return '';
  }

  LMSGetDiagnostic(): string {
    this.log.log('LMSGetDiagnostic');
    return '';
  }
}
