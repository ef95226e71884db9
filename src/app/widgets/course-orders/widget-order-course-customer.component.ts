/*
 * Supplies `vl-order-tabs` with a customer's orders, two tabs to sort them into, and a button for
 * each order of the first tab. The component passes itself as the `widget`, and the tabs read its
 * orders, sizes and texts from there. The button opens the dialog for participants, which works on
 * its own from then on.
 */
import { Component, inject } from '@angular/core';
import { MatIconButton } from '@angular/material/button';
import { MatDialog } from '@angular/material/dialog';
import { reloadable } from '@app/core/requests/reloadable';
import { KEEPS_TYPED } from '@app/core/view/keep-typed';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import type { CourseOrder } from './course-order';
import { OrderCourseCustomerService } from './order-course-customer.service';
import { OrderTabsComponent } from './order-tabs.component';
import { type OrderTab, OrderWidget } from './order-widget';
import { ParticipantsDialogComponent } from './participants-dialog.component';

/**
 * An order that ends in six days is past if it is cancelled; otherwise it stays current until its
 * end, even while the course is running. The clock isn't a signal, so an order changes tabs only
 * when the list is filtered anew.
 */
const isPast = ({ dateEndRaw, status }: CourseOrder): boolean =>
  dateEndRaw < Date.now() || status === 'CANCELLED';

/** Shows customers the courses that they have ordered, and lets them say who attends. */
@Component({
  selector: 'vl-widget-ordercourse-customer',
  imports: [I18nKeyPipe, MatIconButton, OrderTabsComponent],
  template: `
    <vl-order-tabs [widget]="this">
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
export class WidgetOrderCourseCustomerComponent extends OrderWidget {
  private readonly service = inject(OrderCourseCustomerService);
  private readonly dialogs = inject(MatDialog);

  readonly orders = reloadable(() => this.service.getOrders());
  readonly tabs: OrderTab[] = [
    {
      label: 'zoruzazozirudav::order_course_my_ordered_courses',
      // The exact opposite of the other tab, so that each order is in one of the two and none is
      // in both.
      shows: (order) => !isPast(order),
    },
    { label: 'zoruzazozirudav::order_course_past_orders', shows: isPast },
  ];

  /**
   * The server's status becomes part of the key: "CONFIRMED" gives
   * "order_course_status_CONFIRMED". A new status therefore needs a text of its own.
   */
  statusOf({ status }: CourseOrder): string {
    return `zoruzazozirudav::order_course_status_${status}`;
  }

  /**
   * The dialog knows the title as `courseTitle`, hence the renaming. Options written after the
   * spread win over any of the same name in it.
   */
  protected manageParticipants({ orderId, title }: CourseOrder): void {
    this.dialogs.open(ParticipantsDialogComponent, {
      ...KEEPS_TYPED,
      width: '75vw',
      minWidth: 'min(95vw, 600px)',
      maxWidth: '95vw',
      height: '600px',
      maxHeight: '95dvh',
      data: { orderId, courseTitle: title },
    });
  }
}
