import { HttpClient, HttpParams } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { formHeaders } from '@app/core/server/form-post';
import { UriComponentParameterCodec } from '@app/core/server/uri-component-parameter-codec';
import { firstValueFrom } from 'rxjs';
import type { FileEntry, PageNote } from './file-sharing';

/** What the readers ask about a shared file: how it may be used, and the user's notes on its pages. */
@Service()
export class FileSharingWebServices {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  get webserviceUrl(): string {
    return this.coreWebServices.cwsUrlPrefix;
  }

  getFile(id: number): Promise<FileEntry> {
    return firstValueFrom(this.http.get<FileEntry>(this.url(`/filesharing/v2/file/${id}`)));
  }

  /** Those on all pages. */
  getNotes(fileId: number): Promise<PageNote[]> {
    const params = { type: 'FILESHARING', classid: fileId };
    return firstValueFrom(this.http.get<PageNote[]>(this.url('/activities/notes/'), { params }));
  }

  /** A page has one note: another text takes its place. */
  addNoteToPage(fileId: number, page: number, text: string): Promise<PageNote> {
    const form = new HttpParams({
      encoder: new UriComponentParameterCodec(),
      fromObject: { note: text, active: true, ongoing: false },
    });
    return firstValueFrom(
      this.http.post<PageNote>(
        this.url(`/activities/notes/FILESHARING/${fileId}/${page}/${page}/`),
        form.toString(),
        { headers: formHeaders() },
      ),
    );
  }

  private url(path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(path);
  }
}
