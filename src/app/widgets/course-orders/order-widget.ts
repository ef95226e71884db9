import { Directive, input, output } from '@angular/core';
import type { Reloadable } from '@app/core/requests/reloadable';
import type { WidgetHeightReport } from '@app/dashboard/widget';
import type { CourseOrder } from './course-order';

export interface OrderTab {
  /** The key of its text. */
  label: string;
  shows: (order: CourseOrder) => boolean;
}

/** What `vl-order-tabs` needs of the widgets of customers and trainers. */
@Directive()
export abstract class OrderWidget {
  readonly widgetIndex = input.required<number>();
  readonly widgetHeight = input.required<number>();
  readonly suppliedHeightForWidgetWithIndex = output<WidgetHeightReport>();

  abstract readonly orders: Reloadable<CourseOrder[]>;
  abstract readonly tabs: OrderTab[];

  /** Gives the key of the text that tells how an order stands. */
  abstract statusOf(order: CourseOrder): string;
}
