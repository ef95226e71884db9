import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { formHeaders } from '@app/core/server/form-post';
import { firstValueFrom } from 'rxjs';

/** What the server proposes to write about a course. */
export interface RecommendationMessage {
  subject: string;
  body: string;
}

/** Sends recommendations of the outside provider's courses by e-mail. */
@Service()
export class PercipioshareDialogService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getRecommendationMessage(
    title: string,
    classid?: number,
    uuid?: string,
  ): Promise<RecommendationMessage> {
    return this.post('/percipio/recommendationmessage', {
      title,
      ...(classid !== undefined && { classid: String(classid) }),
      ...(uuid && { uuid }),
    });
  }

  /** The value is "true" when the address was accepted. */
  sendMessage(email: string, subject: string, body: string): Promise<{ value: string }> {
    return this.post('/percipio/sendrecommendationmessage', { email, subject, body });
  }

  private post<T>(path: string, fields: Record<string, string>): Promise<T> {
    const url = this.coreWebServices.urlWithWebservicePrefix(path);
    const form = new URLSearchParams(fields).toString();
    return firstValueFrom(this.http.post<T>(url, form, { headers: formHeaders() }));
  }
}
