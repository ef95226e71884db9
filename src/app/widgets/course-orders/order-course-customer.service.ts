import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { listOf } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { formHeaders } from '@app/core/server/form-post';
import { firstValueFrom, map, type Observable } from 'rxjs';
import type { CourseOrder, CourseOrderParticipant } from './course-order';
import { toOrders } from './orders-answer';

/** The courses that a customer has ordered, and the people who are to attend them. */
@Service()
export class OrderCourseCustomerService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getOrders(): Observable<CourseOrder[]> {
    return this.coreWebServices
      .cachedHttpGet<CourseOrder[] | null>(this.url('listall/customer'))
      .pipe(map(toOrders));
  }

  async getParticipants(orderId: number): Promise<CourseOrderParticipant[]> {
    const url = this.url(`participants/listall/${orderId}`);
    return listOf(await firstValueFrom(this.http.get<CourseOrderParticipant[] | null>(url)));
  }

  addParticipant(
    orderId: number,
    { firstName, lastName, email }: Omit<CourseOrderParticipant, 'id'>,
  ): Promise<unknown> {
    const participant: CourseOrderParticipant = { id: null, firstName, lastName, email };
    return this.post(`addparticipant/${orderId}/${pathSegment(JSON.stringify(participant))}`);
  }

  removeParticipant({ id }: CourseOrderParticipant): Promise<unknown> {
    return this.post(`participant/remove/${id}`);
  }

  private post(path: string): Promise<unknown> {
    return firstValueFrom(
      this.http.post(this.url(path), '', { headers: formHeaders(), responseType: 'text' }),
    );
  }

  private url(path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(`zoruzazozirudav/course/order/${path}`);
  }
}

/** Encodes also the few characters that `encodeURIComponent` leaves, such as the "'" of a name. */
const pathSegment = (text: string): string =>
  encodeURIComponent(text).replace(
    /[!'()*]/g,
    (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`,
  );
