import { Component, inject, signal } from '@angular/core';
import { EventsService } from '@app/core/events/events.service';
import { navigateToFront } from '@app/core/navigation/navigation.actions';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { selectPerformanceDegredation } from '@app/core/session/front-end-env.selectors';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { Store } from '@ngrx/store';

/** Above this offset the bar counts as scrolled to the top again. */
const TOP_OF_PAGE = 25;

/** The bar of front end 2. It turns translucent while the page below it is scrolled down. */
@Component({
  selector: 'vl-navigation-bar',
  imports: [EnterLeaveAnimation],
  templateUrl: './navigation-bar.component.html',
  styleUrl: './navigation-bar.component.scss',
  host: { '(window:scroll)': 'onScroll()' },
})
export class NavigationBarComponent {
  private readonly store = inject(Store);

  /** The page's vertical offset at the last scroll event. */
  readonly currentScrollPosition = signal(0);
  /** The bar's background changes while the page is scrolled, so its buttons may have to follow. */
  readonly buttonsCanChangeColorBasedOnScrollPosition = true;

  protected readonly isTranslucent = signal(false);
  protected readonly degradation = this.store.selectSignal(selectPerformanceDegredation);
  protected readonly platformTitle = inject(CoreWebServices).platformtitle;

  constructor() {
    inject(EventsService).broadcast('NavigationComponentHasBeenInitialized');
  }

  onNavigateToFront(): void {
    this.store.dispatch(navigateToFront());
  }

  protected onScroll(): void {
    // Below zero while the page bounces at its top.
    const position = Math.max(document.scrollingElement?.scrollTop ?? 0, 0);
    if (position > this.currentScrollPosition()) this.isTranslucent.set(true);
    else if (position < TOP_OF_PAGE) this.isTranslucent.set(false);
    this.currentScrollPosition.set(position);
  }
}
