import { inject, Service } from '@angular/core';
import { Platform } from '@app/core/server/platform';
import { firstValueFrom } from 'rxjs';

@Service()
export class ResetpasswordService {
  private readonly platform = inject(Platform);

  /** Asks the server to send a new password. The answer is that to the captcha, if there is one. */
  async userRequestedNewPasswordForUserWithEmail(email: string, answer = 'null'): Promise<void> {
    await firstValueFrom(this.platform.post('/public/core/user/resetpassword', { email, answer }));
  }
}
