import { HttpClient, HttpParams } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { listOf } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { formHeaders } from '@app/core/server/form-post';
import { UriComponentParameterCodec } from '@app/core/server/uri-component-parameter-codec';
import { firstValueFrom } from 'rxjs';
import type { CourseLicense, LicenseAssignment, LicenseProduct } from './course-license';

/** The licences that a company has bought, and who has them. */
@Service()
export class LicenseManagerService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getLicenses(): Promise<CourseLicense[]> {
    return this.getList('licenses');
  }

  getProducts(): Promise<LicenseProduct[]> {
    return this.getList('products/');
  }

  buyLicenses(productId: number, amount: number): Promise<unknown> {
    return this.post('licenses/buy', { productId, amount });
  }

  reduceLicense(id: number, amount: number): Promise<unknown> {
    return this.post('licenses/reduce', { id, amount });
  }

  getAssignmentsByLicense(licenseid: number): Promise<LicenseAssignment[]> {
    return this.getList(`assignments/${licenseid}`);
  }

  assignUserLicenses(usernames: string[], licenseid: number): Promise<unknown> {
    return this.post('assignuserlicenses', { usernames: usernames.join(','), licenseid });
  }

  removeUserLicense(assignmentid: number): Promise<unknown> {
    return this.post('removeuserlicense', { assignmentid });
  }

  private async getList<T>(path: string): Promise<NonNullable<T>[]> {
    return listOf(await firstValueFrom(this.http.get<T[] | null>(this.url(path))));
  }

  private post(path: string, fields: Record<string, string | number>): Promise<unknown> {
    const encoder = new UriComponentParameterCodec();
    const body = new HttpParams({ fromObject: fields, encoder }).toString();
    return firstValueFrom(
      this.http.post(this.url(path), body, { headers: formHeaders(), responseType: 'text' }),
    );
  }

  private url(path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(`/licensemanager/${path}`);
  }
}
