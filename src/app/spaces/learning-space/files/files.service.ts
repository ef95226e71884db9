import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import type { Observable } from 'rxjs';

/** Puts files into the shared folders. */
@Service()
export class FilesService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  uploadFile(folderId: number, file: File): Observable<unknown> {
    const form = new FormData();
    form.append('file', file);
    return this.http.post(this.uploadAddress(folderId), form, {
      headers: { Accept: '*/*' },
      responseType: 'text',
    });
  }

  uploadAddress(folderId: number): string {
    return this.coreWebServices.urlWithWebservicePrefix(`/filesharing/v2/upload/${folderId}`);
  }
}
