import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import type { Observable } from 'rxjs';
import type { DriverEntry } from './driver-entry';

/** Reads who drives for the signed-in manager. */
@Service()
export class MydriversService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getLicenses(): Observable<DriverEntry[]> {
    const url = this.coreWebServices.urlWithWebservicePrefix('/lindqvarncore/mydrivers');
    return this.http.get<DriverEntry[]>(url);
  }
}
