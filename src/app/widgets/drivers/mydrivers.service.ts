import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { listOf } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { map, type Observable } from 'rxjs';
import type { DriverEntry } from './driver-entry';

/** Reads who drives for the signed-in manager. */
@Service()
export class MydriversService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getLicenses(): Observable<DriverEntry[]> {
    const url = this.coreWebServices.urlWithWebservicePrefix('/lindqvarncore/mydrivers');
    return this.http.get<DriverEntry[] | null>(url).pipe(map(listOf));
  }
}
