import { inject, Service } from '@angular/core';
import { Platform } from '@app/core/server/platform';
import type { ImageUploadProvider } from '@app/ui/rich-text-editor/editor-images';
import { map, type Observable } from 'rxjs';

/** The requests about single posts. The editor sends its pictures to the community, too. */
@Service()
export class CommunityPostService implements ImageUploadProvider {
  private readonly platform = inject(Platform);

  /** With `edit`, the text takes the place of the message with the last id. */
  replyToMessage$(
    text: string,
    threadId: number,
    replyId: number,
    edit = false,
    messageId?: number,
  ): Observable<unknown> {
    return this.platform.post(`/community/v2/thread/${threadId}/reply/message/${replyId}`, {
      text,
      edit,
      messageid: messageId || null,
    });
  }

  /** Likes the message, or no longer, and emits by how many it's liked now. */
  toggleLikeMessage$(messageId: number): Observable<number> {
    return this.platform
      .get<{ count: number }>(`/community/v2/message/${messageId}/like`)
      .pipe(map(({ count }) => count));
  }

  deleteMessage$(messageId: number, overwrite?: boolean): Observable<unknown> {
    const query = overwrite === true ? '?overwrite=true' : '';
    return this.platform.post(`/community/message/${messageId}/delete${query}`);
  }

  getWebserviceUploadPath(): string {
    return this.platform.url('/community/upload');
  }

  getTargetWidth(): number {
    return 300;
  }

  getTargetHeight(): number {
    return 300;
  }
}
