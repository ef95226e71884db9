import { Component, computed, inject, input, output } from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { MatMenu, MatMenuItem, MatMenuTrigger } from '@angular/material/menu';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { reloadable } from '@app/core/session/reloadable';
import { attempt } from '@app/core/view/attempt';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import type { WidgetHeightReport } from '@app/dashboard/widget';
import type { CourseOrder, OrderTeacherStatus } from './course-order';
import { OrderCourseTrainerService } from './order-course-trainer.service';
import { type OrderTab, OrderTabsComponent } from './order-tabs.component';

/** Shows trainers the ordered courses that they are to teach, and takes their answers. */
@Component({
  selector: 'vl-widget-ordercourse-trainer',
  imports: [I18nKeyPipe, MatIconButton, MatMenu, MatMenuItem, MatMenuTrigger, OrderTabsComponent],
  template: `
    <vl-order-tabs
      [answer]="orders"
      [tabs]="tabs()"
      [statusOf]="statusOf"
      [widgetIndex]="widgetIndex()"
      [widgetHeight]="widgetHeight()"
      (suppliedHeightForWidgetWithIndex)="suppliedHeightForWidgetWithIndex.emit($event)"
    >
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
export class WidgetOrderCourseTrainerComponent {
  private readonly service = inject(OrderCourseTrainerService);
  private readonly events = inject(EventsService);

  readonly widgetIndex = input.required<number>();
  readonly widgetHeight = input.required<number>();
  readonly suppliedHeightForWidgetWithIndex = output<WidgetHeightReport>();

  protected readonly orders = reloadable(() => this.service.getOrders());
  protected readonly tabs = computed((): OrderTab[] => {
    const all = this.orders.value() ?? [];
    const today = new Date().setHours(0, 0, 0, 0);
    const coming = all.filter(({ dateStartRaw }) => dateStartRaw >= today);
    const answeredBy = (status: OrderTeacherStatus) =>
      coming.filter(({ teacherStatus }) => teacherStatus === status);
    return [
      {
        label: 'zoruzazozirudav::order_course_trainer_pending_orders',
        orders: answeredBy('PENDING'),
      },
      {
        label: 'zoruzazozirudav::order_course_trainer_upcoming_orders',
        orders: answeredBy('CONFIRMED'),
      },
      { label: 'zoruzazozirudav::order_course_all_orders', orders: all },
    ];
  });

  protected readonly reply = attempt(
    async ({ orderId }: CourseOrder, status: OrderTeacherStatus) => {
      await this.service.quickReply(orderId, status);
      this.events.broadcast('TEACHER_REPLIED_WITH_STATUS');
    },
  );

  constructor() {
    listenToEvents({ TEACHER_REPLIED_WITH_STATUS: () => this.orders.reload() });
  }

  protected readonly statusOf = ({ teacherStatus }: CourseOrder): string =>
    `zoruzazozirudav::order_course_teacher_status_${teacherStatus}`;
}
