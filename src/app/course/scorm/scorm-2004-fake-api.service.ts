/*
 * Answers SCORM 2004 content from memory and logs each call, with its element and value where it
 * has them. Starts and ends are announced as with the server, including the navigation request
 * that SetValue has noted. The calls return plain strings at once, as such content expects.
 */
import { inject, Service } from '@angular/core';
import { Log } from '@app/core/events/log';
import { WindowApi } from './window-api';

/** SCORM 2004 for previews: nothing reaches the server. @public */
@Service({ autoProvided: false })
export class Scorm2004FakeAPIService extends WindowApi {
  readonly place = 'API_1484_11';
  private readonly log = inject(Log);

  /**
   * The elements listed here are the ones that remember a write. The others answer 'true' to it
   * and read back as ''.
   */
  private readonly values = new Map([
    ['cmi.completion_status', 'unknown'],
    ['cmi.success_status', 'unknown'],
  ]);
  private adlNavRequestValue?: string;

  Initialize(): string {
    this.log.log('Initialize');
    this.announceStart();
    return 'true';
  }

  SetValue(element: string, value: string): string {
    this.log.log(`SetValue [${element}] [${value}]`);
    if (element === 'adl.nav.request') this.adlNavRequestValue = value;
    else if (this.values.has(element)) this.values.set(element, value);
    return 'true';
  }

  GetValue(element: string): string {
    this.log.log(`GetValue [${element}]`);
    return this.values.get(element) ?? '';
  }

  Commit(): string {
    this.log.log('Commit');
    return 'true';
  }

  Terminate(): string {
    this.log.log('Terminate');
    // Hands over the latest request, or undefined when the content made none.
    this.announceEnd(this.adlNavRequestValue);
    return 'true';
  }

  GetLastError(): string {
    this.log.log('GetLastError');
    return '0';
  }

  GetErrorString(): string {
    this.log.log('GetErrorString');
    return '';
  }

  GetDiagnostic(): string {
    this.log.log('GetDiagnostic');
    return '';
  }
}
