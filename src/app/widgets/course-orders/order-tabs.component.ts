import { NgTemplateOutlet } from '@angular/common';
import {
  Component,
  computed,
  contentChild,
  effect,
  input,
  output,
  signal,
  TemplateRef,
} from '@angular/core';
import { MatTabLink, MatTabNav, MatTabNavPanel } from '@angular/material/tabs';
import { RouterLink } from '@angular/router';
import type { Reloadable } from '@app/core/session/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { type WidgetHeightReport, WidgetFrameComponent } from '@app/dashboard/widget';
import type { CourseOrder } from './course-order';

export interface OrderTab {
  /** The key of its text. */
  label: string;
  orders: CourseOrder[];
}

/** The card's height when its tab has nothing to show. */
const EMPTY_HEIGHT = 100;

/**
 * What the widgets of customers and trainers look like: ordered courses in tabs. A template inside is
 * what can be done with each order of the first tab.
 */
@Component({
  selector: 'vl-order-tabs',
  imports: [
    I18nKeyPipe,
    MatTabLink,
    MatTabNav,
    MatTabNavPanel,
    NgTemplateOutlet,
    RouterLink,
    WidgetFrameComponent,
  ],
  templateUrl: './order-tabs.component.html',
  styleUrl: './order-tabs.component.scss',
})
export class OrderTabsComponent {
  readonly answer = input.required<Reloadable<CourseOrder[]>>();
  readonly tabs = input.required<OrderTab[]>();
  /** Gives the key of the text that tells how an order stands. */
  readonly statusOf = input.required<(order: CourseOrder) => string>();
  readonly widgetIndex = input.required<number>();
  readonly widgetHeight = input.required<number>();
  readonly suppliedHeightForWidgetWithIndex = output<WidgetHeightReport>();

  protected readonly action = contentChild(TemplateRef);
  protected readonly selected = signal(0);
  protected readonly orders = computed(() => this.tabs()[this.selected()]!.orders);

  constructor() {
    effect(() => {
      const { value, error } = this.answer();
      // As long as nothing is known, the card keeps its height.
      if (!value() && !error()) return;
      const isEmpty = value() && this.orders().length === 0;
      this.suppliedHeightForWidgetWithIndex.emit({
        anIndex: this.widgetIndex(),
        aHeight: isEmpty ? EMPTY_HEIGHT : this.widgetHeight(),
      });
    });
  }
}
