/*
 * Loads the shortcuts, cuts them to what fits and draws them as links in cells of equal width. All
 * that the template shows is computed from that one answer, so a reload of it renews the links,
 * the width and the mark of the current one. A click on a link also asks the app menu to hide.
 * When the app tells that a route was reloaded, the shortcuts are requested again.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { Log } from '@app/core/events/log';
import { selectUrl } from '@app/core/navigation/router.selectors';
import { AppService } from '@app/core/session/app.service';
import { reloadable } from '@app/core/requests/reloadable';
import { Store } from '@ngrx/store';
import { currentLinkOf } from '../current-link';

/** The class of each cell by the number of cells. */
const COLUMNS: Record<number, string> = {
  1: 'col-xs-12',
  2: 'col-xs-6',
  3: 'col-xs-4',
  4: 'col-xs-3',
  5: 'col-xs-15',
};

/** The shortcuts at the foot of front end 1 on phones. */
@Component({
  selector: 'bottom-navigation',
  imports: [RouterLink],
  template: `
    @if (navigationitems().length > 0) {
      <footer class="phonefooter" [class.notchfooter]="hasNotch()">
        <div class="row">
          @for (item of navigationitems(); track $index) {
            <div class="phonefooteritem text-center" [class]="column()">
              <a
                [routerLink]="item.route"
                [class.active]="item.link === currentLink()"
                [attr.aria-current]="item.link === currentLink() ? 'page' : null"
                (click)="events.broadcast('appMenuShouldHideNotification')"
              >
                <span [class]="'vl-bottomnav-' + item.icontitle"></span>
                <span class="vl-casing">{{ item.text }}</span>
              </a>
            </div>
          }
        </div>
      </footer>
    }
  `,
})
export class BottomNavigationComponent {
  /** The display has a safe area at its foot. */
  readonly hasNotch = input(false);

  protected readonly events = inject(EventsService);
  private readonly appService = inject(AppService);
  private readonly answer = reloadable(() => this.appService.getBottomNavigavionitems());
  private readonly router = inject(Router);

  /** More than five don't fit: then the first four are shown. */
  protected readonly navigationitems = computed(() => {
    // There is no value before the first answer, and the empty list keeps the whole footer away
    // until then.
    const items = this.answer.value() ?? [];
    // An item without a link keeps its empty value as route and isn't parsed. The original `link`
    // stays beside the route, because the current link is compared with it as text.
    return (items.length > 5 ? items.slice(0, 4) : items).map((item) => ({
      ...item,
      // As text, its query would become part of the path.
      route: item.link && this.router.parseUrl(item.link),
    }));
  });
  private readonly url = inject(Store).selectSignal(selectUrl);
  /**
   * Chosen among the shortcuts that are shown, so one that was cut off is never marked as current.
   */
  protected readonly currentLink = computed(() =>
    currentLinkOf(this.navigationitems(), this.url()),
  );
  /**
   * Counted after the cut, so the number is between 0 and 5: seven shortcuts give 4 and thus
   * col-xs-3. For 0 there is no class, but then no cell is drawn either.
   */
  protected readonly column = computed(() => COLUMNS[this.navigationitems().length]);

  constructor() {
    const log = inject(Log);
    listenToEvents({
      RouteDidReloadNotification: () => {
        log.info('BottomNavigationComponent');
        this.answer.reload();
      },
    });
  }
}
