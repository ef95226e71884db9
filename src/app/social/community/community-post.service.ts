import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { formHeaders } from '@app/core/server/form-post';
import type { ImageUploadProvider } from '@app/ui/rich-text-editor/editor-images';
import { map, type Observable } from 'rxjs';

/** The requests about single posts. The editor sends its pictures to the community, too. */
@Service()
export class CommunityPostService implements ImageUploadProvider {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  /** With `edit`, the text takes the place of the message with the last id. */
  replyToMessage$(
    text: string,
    threadId: number,
    replyId: number,
    edit = false,
    messageId?: number,
  ): Observable<unknown> {
    return this.post(`/community/v2/thread/${threadId}/reply/message/${replyId}`, {
      text,
      edit: String(edit),
      ...(messageId && { messageid: String(messageId) }),
    });
  }

  /** Likes the message, or no longer, and emits by how many it's liked now. */
  toggleLikeMessage$(messageId: number): Observable<number> {
    const url = this.url(`/community/v2/message/${messageId}/like`);
    return this.http.get<{ count: number }>(url).pipe(map(({ count }) => count));
  }

  deleteMessage$(messageId: number, overwrite?: boolean): Observable<unknown> {
    const query = overwrite === true ? '?overwrite=true' : '';
    return this.post(`/community/message/${messageId}/delete${query}`, {});
  }

  getWebserviceUploadPath(): string {
    return this.url('/community/upload');
  }

  getTargetWidth(): number {
    return 300;
  }

  getTargetHeight(): number {
    return 300;
  }

  /** What the server answers is of no use, and may be anything. */
  private post(path: string, form: Record<string, string>): Observable<unknown> {
    return this.http.post(this.url(path), new URLSearchParams(form), {
      headers: formHeaders(),
      responseType: 'text',
    });
  }

  private url(path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(path);
  }
}
