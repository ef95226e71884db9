/*
 * Posts one file as a multipart form to the upload address of the given folder, and emits the
 * server's answer as plain text.
 */
import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { Platform } from '@app/core/server/platform';
import type { Observable } from 'rxjs';

/** Puts files into the shared folders. */
@Service()
export class FilesService {
  private readonly http = inject(HttpClient);
  private readonly platform = inject(Platform);

  uploadFile(folderId: number, file: File): Observable<unknown> {
    const form = new FormData();
    form.append('file', file);
    // No Content-Type is set, since the browser has to add the multipart boundary to it.
    return this.http.post(this.platform.url(`/filesharing/v2/upload/${folderId}`), form, {
      headers: { Accept: '*/*' },
      responseType: 'text',
    });
  }
}
