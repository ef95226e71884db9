/*
 * Talks to the licence manager on the server: reads purchases, products and assignments, and posts
 * whatever changes them. Reads run through getList and changes through post; both put
 * '/licensemanager/' in front of the path and turn the observable into a promise. No list is kept
 * here, so callers have to load theirs again after a change.
 */
import { inject, Service } from '@angular/core';
import { listOf } from '@app/core/server/answers';
import type { Fields } from '@app/core/server/form';
import { Platform } from '@app/core/server/platform';
import { firstValueFrom } from 'rxjs';
import type { CourseLicense, LicenseAssignment, LicenseProduct } from './course-license';

/** The licences that a company has bought, and who has them. */
@Service()
export class LicenseManagerService {
  private readonly platform = inject(Platform);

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
    // The names travel as a single form field: ['ann', 'bob'] is sent as 'ann,bob'.
    return this.post('assignuserlicenses', { usernames: usernames.join(','), licenseid });
  }

  removeUserLicense(assignmentid: number): Promise<unknown> {
    return this.post('removeuserlicense', { assignmentid });
  }

  private async getList<T>(path: string): Promise<NonNullable<T>[]> {
    // The server may answer null instead of a list; callers get an array in any case.
    return listOf(await firstValueFrom(this.platform.get<T[] | null>(`/licensemanager/${path}`)));
  }

  private post(path: string, form: Fields): Promise<unknown> {
    // Subscribes at once, so the request doesn't wait for the caller to await it. A failed request
    // rejects the promise.
    return firstValueFrom(this.platform.post(`/licensemanager/${path}`, form));
  }
}
