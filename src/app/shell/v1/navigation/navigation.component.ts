/*
 * Draws the top bar and decides which menu items stand in it, which move to the "more" menu and
 * which are left out. Loaded items are filtered by hasEntry, rendered, measured by arrangeItems
 * and then split at itemsInBar. One signal, openMenu, holds the open menu, so two can't be open at
 * once, and broadcast events keep the frame's backdrop in step with it. Basket and UserArea are
 * provided here, so they live and end with this bar.
 */
import { NgComponentOutlet, NgTemplateOutlet } from '@angular/common';
import {
  afterRenderEffect,
  Component,
  computed,
  ElementRef,
  inject,
  input,
  linkedSignal,
  type OnInit,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { DeviceDiscoveryService } from '@app/core/device/device-discovery.service';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import type { AppMenuItem } from '@app/core/navigation/menu-items';
import { selectUrl } from '@app/core/navigation/router.selectors';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { AppService } from '@app/core/session/app.service';
import { reloadable } from '@app/core/requests/reloadable';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { CasingPolicyPipe } from '@app/core/view/text.pipes';
import { PersonPictureComponent } from '@app/ui/person-picture.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import { Store } from '@ngrx/store';
import { currentLinkOf } from '../current-link';
import { injectPhoneLayout } from '../phone-layout';
import { searchTypeFor } from '../search-box/search-type';
import { SearchComponent } from '../search-box/search.component';
import { Basket } from './basket';
import { itemsThatFit } from './items-that-fit';
import { type Destination, TopLevelNavigation } from './top-level-navigation';
import { UserArea } from './user-area';

/** The menus that open over the screen: the phone's panel, the items that don't fit, the version. */
type Menu = 'app' | 'more' | 'version';

/** The bar at the top of every screen of front end 1. */
@Component({
  selector: 'navigation',
  imports: [
    CasingPolicyPipe,
    I18nKeyPipe,
    NgComponentOutlet,
    NgTemplateOutlet,
    PersonPictureComponent,
    SearchComponent,
    SpinnerComponent,
  ],
  providers: [Basket, UserArea],
  templateUrl: './navigation.component.html',
  host: { '(click)': 'closeBeside($event)', '(document:keydown.escape)': 'closeByKey($event)' },
})
export class NavigationComponent implements OnInit {
  /** The bar's height in pixels. */
  readonly customNavBarHeight = input.required<number>();
  /** Out of the way of a player or a PDF reader. */
  readonly isHidden = input(false);

  private readonly appService = inject(AppService);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly device = inject(DeviceDiscoveryService);
  private readonly events = inject(EventsService);
  private readonly url = inject(Store).selectSignal(selectUrl);

  protected readonly basket = inject(Basket);
  protected readonly navigation = inject(TopLevelNavigation);
  protected readonly user = inject(UserArea);

  /**
   * Read once at creation, unlike isPhone, which follows the layout and the event that forces the
   * app menu.
   */
  protected readonly isTablet = this.device.deviceIsTablet();
  private readonly hasPhoneLayout = injectPhoneLayout();
  protected readonly forceAppMenuDisplay = signal(false);
  protected readonly isPhone = computed(() => this.hasPhoneLayout() || this.forceAppMenuDisplay());

  protected readonly appVersion = this.coreWebServices.appversion;
  protected readonly platformTitle = this.coreWebServices.platformtitle;
  protected readonly expersonationItem: Destination = {
    routerLink: false,
    link: `${this.coreWebServices.context}/admin/core/user/expersonate.jsf`,
  };

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly itemList = viewChild<ElementRef<HTMLElement>>('itemList');
  private readonly moreButton = viewChild<ElementRef<HTMLElement>>('moreButton');

  private readonly loadedItems = reloadable(() => this.appService.getNavigavionitems());
  protected readonly logouttext = reloadable(() => this.appService.getLogoutText());
  /**
   * Before the first answer there is no value, which counts as an empty list.
   */
  protected readonly allNavigationItems = computed(() =>
    (this.loadedItems.value() ?? []).filter((item) => this.hasEntry(item)),
  );
  private readonly currentLink = computed(() =>
    currentLinkOf(this.allNavigationItems(), this.url()),
  );
  /** How many of the items stand in the bar itself. */
  protected readonly itemsInBar = signal(Infinity);
  /**
   * Empty until the first measurement, because slicing from Infinity leaves nothing. With five
   * items and 3 in the bar, the last two are here.
   */
  protected readonly menuItemsInMoreMenu = computed(() =>
    this.allNavigationItems().slice(this.itemsInBar()),
  );

  protected readonly openMenu = signal<Menu | undefined>(undefined);
  /** The open search field takes the place of the items. It goes when the layout changes. */
  protected readonly searchIsExpanded = linkedSignal({
    source: this.isPhone,
    computation: () => false,
  });

  constructor() {
    listenToEvents({
      appMenuShouldHideNotification: () => this.openMenu.set(undefined),
      forceAppMenuDisplayNotification: (force) => this.forceAppMenuDisplay.set(force),
      RouteDidReloadNotification: () => this.reload(),
      reloadNavigationItemsEvent: () => this.changeUser(),
      impersonateEvent: () => this.changeUser(),
    });

    // Widths exist only after rendering, hence this kind of effect. It runs again when the items,
    // the layout or the search field change, and each run first disconnects the observer of the
    // one before. The observer covers changes of width that no signal tells of.
    afterRenderEffect((onCleanup) => {
      const list = this.itemList()?.nativeElement;
      if (!list || this.isPhone() || this.searchIsExpanded() || !this.allNavigationItems().length) {
        return;
      }
      // Arranging reads menuItemsInMoreMenu, which depends on the itemsInBar that it sets. If this
      // were tracked, the effect would trigger itself.
      const arrange = () => untracked(() => this.arrangeItems(list));
      arrange();
      const observer = new ResizeObserver(arrange);
      observer.observe(list);
      onCleanup(() => observer.disconnect());
    });
  }

  ngOnInit(): void {
    this.events.broadcast('NavigationComponentHasBeenInitialized');
  }

  protected goToSearch(): void {
    this.navigation.open(`/search/${searchTypeFor(this.url())}`);
  }

  protected toggle(menu: Menu): void {
    // The state after the click. Going from "more" to "version" replaces the menu and broadcasts
    // true again, with no false in between.
    const isOpen = this.openMenu() !== menu;
    this.openMenu.set(isOpen ? menu : undefined);
    this.events.broadcast('userToggledAppMenuNotification', isOpen);
  }

  /** A click on the rest of the bar closes a drop-down menu, as one on the screen does. */
  protected closeBeside({ target }: Event): void {
    // The phone's panel is not a drop-down, so a click beside it in the bar doesn't close it here.
    // Clicks inside a .dropdown element are left alone.
    const isDropDown = this.openMenu() === 'more' || this.openMenu() === 'version';
    if (isDropDown && !(target as Element).closest('.dropdown')) this.navigation.hideMenus();
  }

  /** The focus would be lost with what closes. */
  protected closeByKey(event: Event): void {
    // Looked up before closing, because the attribute marks the button only while its menu is
    // open. If nothing is open, or another handler has used the key already, Escape is left as it
    // is.
    const toggle = this.element.querySelector<HTMLElement>('[aria-expanded=true]');
    if (!toggle || event.defaultPrevented) return;
    event.preventDefault();
    this.navigation.hideMenus();
    toggle.focus();
  }

  protected isSelected({ link }: AppMenuItem): boolean {
    // Without the first check, an item that has no link could match a screen that has no current
    // link.
    return !!link && link === this.currentLink();
  }

  /**
   * Router links live behind the hash: /news becomes #/news. Other links are used unchanged.
   */
  protected addressOf({ link, routerLink }: Destination): string {
    return routerLink ? `#${link}` : link;
  }

  /** The server's administration has no pages for small screens. */
  private hasEntry(item: AppMenuItem): boolean {
    // Comes first, so a disabled item stays even where the rules below would drop it. An item with
    // no link passes the last rule, as there is no address to compare.
    if (item.disabled) return true;
    if (item.hiddenondevices && this.device.deviceIsApp()) return false;
    const isHandheld = this.isTablet || this.device.deviceIsPhone();
    return !(isHandheld && !item.routerLink && item.link?.includes('/admin/core-ng'));
  }

  private reload(): void {
    this.loadedItems.reload();
    this.logouttext.reload();
  }

  private changeUser(): void {
    // Emptied first, so the previous user's items don't stay in the bar while the new ones are
    // loading. A plain reload() does without this, since the user is the same.
    this.loadedItems.set([]);
    this.loadedItems.reload();
    this.user.reload();
  }

  private arrangeItems(list: HTMLElement): void {
    const moreButtonWidth = this.moreButton()?.nativeElement.offsetWidth ?? 0;
    const widths = Array.from(list.children, (entry) => entry.getBoundingClientRect().width);
    // A visible "more" button takes its width from the list, so it is added back; otherwise the
    // result would depend on the arrangement before. With a list of 250 and a button of 50 the
    // room is 300, and items of 300 in total all return to the bar. The count comes from the
    // list's children, so items in the "more" menu must keep their element there.
    const takenRoom = this.menuItemsInMoreMenu().length > 0 ? moreButtonWidth : 0;
    this.itemsInBar.set(itemsThatFit(widths, list.clientWidth + takenRoom, moreButtonWidth));
  }
}
