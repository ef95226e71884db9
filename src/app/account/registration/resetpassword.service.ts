import { HttpClient, HttpParams } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { formHeaders } from '@app/core/server/form-post';
import { UriComponentParameterCodec } from '@app/core/server/uri-component-parameter-codec';
import { firstValueFrom } from 'rxjs';

@Service()
export class ResetpasswordService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly http = inject(HttpClient);

  /** Asks the server to send a new password. The answer is that to the captcha, if there is one. */
  async userRequestedNewPasswordForUserWithEmail(email: string, answer = 'null'): Promise<void> {
    const url = this.coreWebServices.urlWithWebservicePrefix('/public/core/user/resetpassword');
    const encoder = new UriComponentParameterCodec();
    const body = new HttpParams({ fromObject: { email, answer }, encoder });
    const options = { headers: formHeaders(), responseType: 'text' } as const;
    await firstValueFrom(this.http.post(url, body, options));
  }
}
