import { inject, Service } from '@angular/core';
import type { Fields } from '@app/core/server/form';
import { Platform } from '@app/core/server/platform';
import { firstValueFrom } from 'rxjs';

/** What the server proposes to write about a course. */
export interface RecommendationMessage {
  subject: string;
  body: string;
}

/** Sends recommendations of the outside provider's courses by e-mail. */
@Service()
export class PercipioshareDialogService {
  private readonly platform = inject(Platform);

  getRecommendationMessage(
    title: string,
    classid?: number,
    uuid?: string,
  ): Promise<RecommendationMessage> {
    return this.post('/percipio/recommendationmessage', {
      title,
      classid,
      uuid: uuid || null,
    });
  }

  /** The value is "true" when the address was accepted. */
  sendMessage(email: string, subject: string, body: string): Promise<{ value: string }> {
    return this.post('/percipio/sendrecommendationmessage', { email, subject, body });
  }

  private post<T>(path: string, form: Fields): Promise<T> {
    return firstValueFrom(this.platform.postForJson<T>(path, form));
  }
}
