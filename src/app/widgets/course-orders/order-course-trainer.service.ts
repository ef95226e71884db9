/*
 * Reads the orders of a trainer and sends the trainer's answer to one of them. Replying doesn't
 * change orders that were already read.
 */
import { inject, Service } from '@angular/core';
import { Platform } from '@app/core/server/platform';
import { firstValueFrom, map, type Observable } from 'rxjs';
import type { CourseOrder, OrderTeacherStatus } from './course-order';
import { toOrders } from './orders-answer';

/** The ordered courses that a trainer is to teach. */
@Service()
export class OrderCourseTrainerService {
  private readonly platform = inject(Platform);

  getOrders(): Observable<CourseOrder[]> {
    return this.platform
      .cached<CourseOrder[] | null>('/zoruzazozirudav/course/order/listall/trainer')
      .pipe(map(toOrders));
  }

  /**
   * The status goes as a form field, for example "status=CONFIRMED". The promise rejects if the
   * request fails.
   */
  quickReply(orderId: number, status: OrderTeacherStatus): Promise<unknown> {
    return firstValueFrom(
      this.platform.post(`/zoruzazozirudav/course/order/trainer/${orderId}/reply/`, { status }),
    );
  }
}
