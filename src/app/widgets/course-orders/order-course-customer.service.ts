/*
 * Reads a customer's orders as a stream, and reads or changes their participants through promises.
 * The changes share `post`, which puts the common start before each path. They don't touch any
 * list that was fetched earlier, so callers have to fetch the participants again afterwards.
 */
import { inject, Service } from '@angular/core';
import { listOf } from '@app/core/server/answers';
import { Platform } from '@app/core/server/platform';
import { firstValueFrom, map, type Observable } from 'rxjs';
import type { CourseOrder, CourseOrderParticipant } from './course-order';
import { toOrders } from './orders-answer';

/** The courses that a customer has ordered, and the people who are to attend them. */
@Service()
export class OrderCourseCustomerService {
  private readonly platform = inject(Platform);

  getOrders(): Observable<CourseOrder[]> {
    return this.platform
      .cached<CourseOrder[] | null>('/zoruzazozirudav/course/order/listall/customer')
      .pipe(map(toOrders));
  }

  async getParticipants(orderId: number): Promise<CourseOrderParticipant[]> {
    const path = `/zoruzazozirudav/course/order/participants/listall/${orderId}`;
    return listOf(await firstValueFrom(this.platform.get<CourseOrderParticipant[] | null>(path)));
  }

  /**
   * The whole participant travels in the address as encoded JSON, with no body. Picking out the
   * three fields keeps anything else on the object from being sent, and the id is null because the
   * server has yet to give one.
   */
  addParticipant(
    orderId: number,
    { firstName, lastName, email }: Omit<CourseOrderParticipant, 'id'>,
  ): Promise<unknown> {
    const participant: CourseOrderParticipant = { id: null, firstName, lastName, email };
    return this.post(`addparticipant/${orderId}/${pathSegment(JSON.stringify(participant))}`);
  }

  /**
   * Needs a participant from the server's list, since a new one has no id to put into the path.
   */
  removeParticipant({ id }: CourseOrderParticipant): Promise<unknown> {
    return this.post(`participant/remove/${id}`);
  }

  /**
   * Taking the first value is what subscribes to the request. An error from the server rejects the
   * promise.
   */
  private post(path: string): Promise<unknown> {
    return firstValueFrom(this.platform.post(`/zoruzazozirudav/course/order/${path}`));
  }
}

/** Encodes also the few characters that `encodeURIComponent` leaves, such as the "'" of a name. */
const pathSegment = (text: string): string =>
  encodeURIComponent(text).replace(
    /[!'()*]/g,
    (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`,
  );
