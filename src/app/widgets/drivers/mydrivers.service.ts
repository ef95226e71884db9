/*
 * Asks the server for the drivers and hands its answer on as a list.
 */
import { inject, Service } from '@angular/core';
import { listOf } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { map, type Observable } from 'rxjs';
import type { DriverEntry } from './driver-entry';

/** Reads who drives for the signed-in manager. */
@Service()
export class MydriversService {
  private readonly platform = inject(Platform);

  getLicenses(): Observable<DriverEntry[]> {
    // The server may answer null, so the answer goes through `listOf` before it is used as a list.
    return this.platform.get<DriverEntry[] | null>('/lindqvarncore/mydrivers').pipe(map(listOf));
  }
}
