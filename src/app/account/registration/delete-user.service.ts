import { HttpClient, HttpParams } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { formHeaders } from '@app/core/server/form-post';
import { orFind } from '@app/core/requests/or-find';
import { firstValueFrom, map, type Observable } from 'rxjs';

@Service()
export class DeleteUserService {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly http = inject(HttpClient);

  /** Whether this installation lets people delete their own account. */
  async hasDeleteButton(): Promise<boolean> {
    const url = this.coreWebServices.urlWithWebservicePrefix('/core/dashboard/deletedata/enabled');
    return (await this.coreWebServices.getValueWithKey(url)) === 'true';
  }

  async deleteUser(): Promise<void> {
    const url = this.coreWebServices.urlWithWebservicePrefix('/core/user/setactive');
    const body = new HttpParams({ fromObject: { active: 'false' } });
    const options = { headers: formHeaders(), responseType: 'text' } as const;
    const deletion = this.http.post(url, body, options);
    await firstValueFrom(deletion.pipe(orFind(this.findNobody())));
  }

  /** The session of a deleted user is over. */
  private findNobody(): Observable<string | undefined> {
    const url = this.coreWebServices.urlWithWebservicePrefix('/public/core/user/alive');
    const isAlive = this.http.get(url, { responseType: 'text' });
    return isAlive.pipe(map((answer) => (answer === 'false' ? answer : undefined)));
  }
}
