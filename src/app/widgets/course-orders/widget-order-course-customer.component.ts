import { Component, computed, inject, input, output } from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { MatDialog } from '@angular/material/dialog';
import { reloadable } from '@app/core/session/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import type { WidgetHeightReport } from '@app/dashboard/widget';
import type { CourseOrder } from './course-order';
import { OrderCourseCustomerService } from './order-course-customer.service';
import { type OrderTab, OrderTabsComponent } from './order-tabs.component';
import { ParticipantsDialogComponent } from './participants-dialog.component';

/** Shows customers the courses that they have ordered, and lets them say who attends. */
@Component({
  selector: 'vl-widget-ordercourse-customer',
  imports: [I18nKeyPipe, MatIconButton, OrderTabsComponent],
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
        @let label = 'zoruzazozirudav::order_course_manage_participants' | i18nkey;
        <button
          type="button"
          matIconButton
          [title]="label"
          [attr.aria-label]="label + ': ' + order.title"
          (click)="manageParticipants(order)"
        >
          <span class="material-icons" aria-hidden="true">people</span>
        </button>
      </ng-template>
    </vl-order-tabs>
  `,
})
export class WidgetOrderCourseCustomerComponent {
  private readonly service = inject(OrderCourseCustomerService);
  private readonly dialogs = inject(MatDialog);

  readonly widgetIndex = input.required<number>();
  readonly widgetHeight = input.required<number>();
  readonly suppliedHeightForWidgetWithIndex = output<WidgetHeightReport>();

  protected readonly orders = reloadable(() => this.service.getOrders());
  protected readonly tabs = computed((): OrderTab[] => {
    const all = this.orders.value() ?? [];
    const now = Date.now();
    const isPast = ({ dateEndRaw, status }: CourseOrder) =>
      dateEndRaw < now || status === 'CANCELLED';
    return [
      {
        label: 'zoruzazozirudav::order_course_my_ordered_courses',
        orders: all.filter((order) => !isPast(order)),
      },
      { label: 'zoruzazozirudav::order_course_past_orders', orders: all.filter(isPast) },
    ];
  });

  protected readonly statusOf = ({ status }: CourseOrder): string =>
    `zoruzazozirudav::order_course_status_${status}`;

  protected manageParticipants({ orderId, title }: CourseOrder): void {
    this.dialogs.open(ParticipantsDialogComponent, {
      width: '75vw',
      minWidth: 'min(95vw, 600px)',
      maxWidth: '95vw',
      height: '600px',
      maxHeight: '95dvh',
      data: { orderId, courseTitle: title },
    });
  }
}
