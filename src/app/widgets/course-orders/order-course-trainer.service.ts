import { HttpClient, HttpParams } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { formHeaders } from '@app/core/server/form-post';
import { firstValueFrom, map, type Observable } from 'rxjs';
import type { CourseOrder, OrderTeacherStatus } from './course-order';
import { toOrders } from './orders-answer';

/** The ordered courses that a trainer is to teach. */
@Service()
export class OrderCourseTrainerService {
  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);

  getOrders(): Observable<CourseOrder[]> {
    return this.coreWebServices
      .cachedHttpGet<CourseOrder[] | null>(this.url('listall/trainer'))
      .pipe(map(toOrders));
  }

  quickReply(orderId: number, status: OrderTeacherStatus): Promise<unknown> {
    const body = new HttpParams({ fromObject: { status } }).toString();
    const url = this.url(`trainer/${orderId}/reply/`);
    return firstValueFrom(
      this.http.post(url, body, { headers: formHeaders(), responseType: 'text' }),
    );
  }

  private url(path: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(`zoruzazozirudav/course/order/${path}`);
  }
}
