/*
 * Lists a trainer's ordered courses in tabs and puts a menu on an order for confirming it or
 * opting out. The component hands itself to the tabs component, together with a template that
 * draws this menu. A press on a menu item runs `reply`, which sends the answer and then broadcasts
 * that one was given. The constructor listens for the same event and reloads the orders, so the
 * list and its tabs follow the new status.
 */
import { Component, inject } from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { MatMenu, MatMenuItem, MatMenuTrigger } from '@angular/material/menu';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { reloadable } from '@app/core/requests/reloadable';
import { attempt } from '@app/core/requests/attempt';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import type { CourseOrder, OrderTeacherStatus } from './course-order';
import { OrderCourseTrainerService } from './order-course-trainer.service';
import { OrderTabsComponent } from './order-tabs.component';
import { type OrderTab, OrderWidget } from './order-widget';

/** Those that begin today may have begun already. */
const isComing = ({ dateStartRaw }: CourseOrder): boolean =>
  dateStartRaw >= new Date().setHours(0, 0, 0, 0);

/** Shows trainers the ordered courses that they are to teach, and takes their answers. */
@Component({
  selector: 'vl-widget-ordercourse-trainer',
  imports: [I18nKeyPipe, MatIconButton, MatMenu, MatMenuItem, MatMenuTrigger, OrderTabsComponent],
  template: `
    <vl-order-tabs [widget]="this">
      <ng-template let-order>
        @let accept = 'zoruzazozirudav::accept' | i18nkey;
        @let reject = 'zoruzazozirudav::reject' | i18nkey;
        <button
          type="button"
          matIconButton
          [attr.aria-label]="accept + ' / ' + reject + ': ' + order.title"
          [disabled]="reply.isRunning()"
          [matMenuTriggerFor]="replies"
        >
          <span class="material-icons" aria-hidden="true">more_vert</span>
        </button>
        <mat-menu #replies="matMenu" xPosition="before">
          <button type="button" mat-menu-item (click)="reply.run(order, 'CONFIRMED')">
            <span matMenuItemIcon class="material-icons" aria-hidden="true">thumb_up</span>
            {{ accept }}
          </button>
          <button type="button" mat-menu-item (click)="reply.run(order, 'OPTEDOUT')">
            <span matMenuItemIcon class="material-icons" aria-hidden="true">thumb_down</span>
            {{ reject }}
          </button>
        </mat-menu>
      </ng-template>
    </vl-order-tabs>
  `,
  styles: `
    [matMenuItemIcon] {
      margin-right: 12px;
    }
  `,
})
export class WidgetOrderCourseTrainerComponent extends OrderWidget {
  private readonly service = inject(OrderCourseTrainerService);
  private readonly events = inject(EventsService);

  readonly orders = reloadable(() => this.service.getOrders());
  /**
   * The tabs overlap. A confirmed order that begins tomorrow is under the second and the third,
   * while one that began yesterday, or that the trainer opted out of, is under the third alone.
   */
  readonly tabs: OrderTab[] = [
    {
      label: 'zoruzazozirudav::order_course_trainer_pending_orders',
      shows: (order) => isComing(order) && order.teacherStatus === 'PENDING',
    },
    {
      label: 'zoruzazozirudav::order_course_trainer_upcoming_orders',
      shows: (order) => isComing(order) && order.teacherStatus === 'CONFIRMED',
    },
    { label: 'zoruzazozirudav::order_course_all_orders', shows: () => true },
  ];

  /**
   * One `reply` serves the menus of all rows, so while an answer is on its way, the menu buttons
   * of all orders are disabled and not just the one pressed.
   */
  protected readonly reply = attempt(
    async ({ orderId }: CourseOrder, status: OrderTeacherStatus) => {
      await this.service.quickReply(orderId, status);
      // Stands after the await, so that nothing is broadcast when the request fails and listeners
      // don't reload for an answer that was never taken.
      this.events.broadcast('TEACHER_REPLIED_WITH_STATUS');
    },
    () => this.orders.reload(),
  );

  constructor() {
    super();
    listenToEvents({ TEACHER_REPLIED_WITH_STATUS: () => this.orders.reload() });
  }

  /**
   * Gives the key of a text and not the text itself: PENDING becomes a key that ends in
   * `_PENDING`. A new status needs a text under such a key.
   */
  statusOf({ teacherStatus }: CourseOrder): string {
    return `zoruzazozirudav::order_course_teacher_status_${teacherStatus}`;
  }
}
