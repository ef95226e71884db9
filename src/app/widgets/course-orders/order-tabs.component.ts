import { NgTemplateOutlet } from '@angular/common';
import {
  Component,
  computed,
  contentChild,
  effect,
  input,
  signal,
  TemplateRef,
} from '@angular/core';
import { MatTabLink, MatTabNav, MatTabNavPanel } from '@angular/material/tabs';
import { RouterLink } from '@angular/router';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { WidgetFrameComponent } from '@app/dashboard/widget';
import type { OrderWidget } from './order-widget';

/** The card's height when its tab has nothing to show. */
const EMPTY_HEIGHT = 100;

/**
 * What the widgets of customers and trainers look like: ordered courses in tabs. A template inside is
 * what can be done with each order of the first tab.
 */
@Component({
  selector: 'vl-order-tabs',
  imports: [
    EnterLeaveAnimation,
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
  readonly widget = input.required<OrderWidget>();

  protected readonly action = contentChild(TemplateRef);
  protected readonly selected = signal(0);
  protected readonly orders = computed(() => {
    const { orders, tabs } = this.widget();
    return orders.value()?.filter(tabs[this.selected()]!.shows);
  });

  constructor() {
    effect(() => {
      const widget = this.widget();
      const orders = this.orders();
      // As long as nothing is known, the card keeps its height.
      if (!orders && !widget.orders.error()) return;
      widget.suppliedHeightForWidgetWithIndex.emit({
        anIndex: widget.widgetIndex(),
        aHeight: orders?.length === 0 ? EMPTY_HEIGHT : widget.widgetHeight(),
      });
    });
  }
}
