/*
 * Finds out whether people may delete their own account, and carries out the deletion by setting
 * the user inactive. The request is piped through the watch together with a lookup that asks
 * whether the session is still alive.
 */
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { Platform } from '@app/core/server/platform';
import { ServerWatch } from '@app/core/server/server-watch.service';
import { firstValueFrom, map, type Observable } from 'rxjs';

@Service()
export class DeleteUserService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly platform = inject(Platform);
  private readonly watch = inject(ServerWatch);

  /** Whether this installation lets people delete their own account. */
  async hasDeleteButton(): Promise<boolean> {
    const url = this.platform.url('/core/dashboard/deletedata/enabled');
    // Only the exact text 'true' enables the button; any other value counts as no.
    return (await this.coreWebServices.getValueWithKey(url)) === 'true';
  }

  async deleteUser(): Promise<void> {
    const deletion = this.platform.post('/core/user/setactive', { active: false });
    await firstValueFrom(deletion.pipe(this.watch.orLookUp(this.findNobody())));
  }

  /** The session of a deleted user is over. */
  private findNobody(): Observable<string | undefined> {
    const isAlive = this.platform.getText('/public/core/user/alive');
    // Undefined stands for no finding: just the text 'false' is passed on.
    return isAlive.pipe(map((answer) => (answer === 'false' ? answer : undefined)));
  }
}
