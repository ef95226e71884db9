import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { FORM_HEADERS, formOf } from './form';
import { Platform } from './platform';

/** Posts messages to the server's message bus. */
@Service()
export class MessageBusService {
  private readonly http = inject(HttpClient);
  private readonly platform = inject(Platform);

  /** Takes the text of an encoded form. */
  send(form: string): Promise<unknown> {
    const url = this.platform.url('/core/message/send');
    const options = { headers: FORM_HEADERS, responseType: 'text' } as const;
    return firstValueFrom(this.http.post(url, form, options));
  }

  /**
   * Records that the user has finished reading a document. The source module is the place where it
   * was found; the file is -1 when the document is a news item itself.
   */
  sendTrackingMsg(
    sourceModule: string,
    classId: number | string,
    instanceId: number | string,
    fileId: number | string,
    start: Date,
    end: Date,
    readToEnd: boolean,
  ): Promise<unknown> {
    const values = [
      `string_sourcemodule_${sourceModule}`,
      `int_sourceclassid_${classId}`,
      `int_sourceinstanceid_${instanceId}`,
      `int_fileid_${fileId}`,
      `long_starttime_${start.getTime()}`,
      `long_endtime_${end.getTime()}`,
      `boolean_readtoend_${readToEnd}`,
    ];
    const form = formOf({
      module: 'Pdf',
      key: 'READING_ENDED',
      values: values.map((value) => `${value};`).join(''),
    });
    return this.send(form.toString());
  }
}
