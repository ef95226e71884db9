/*
 * Shows a magnifier that opens a search field, and sends the user to the search page with the text
 * typed. The text is kept in step with the search page through two events, one for each direction.
 * The first click on the magnifier opens the field and a second one searches, as Enter does. Each
 * search closes the field again, and the parent hears of each opening and closing through
 * onExpand.
 */
import {
  afterNextRender,
  Component,
  type ElementRef,
  inject,
  Injector,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { Router } from '@angular/router';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { searchTypeFor } from './search-type';

/** The bar's search field: a magnifier that opens it, and then searches. */
@Component({
  selector: 'vl-search',
  imports: [I18nKeyPipe],
  host: { '(keydown.escape)': 'collapseByKey($event)' },
  template: `
    <form class="vl-search-color" role="search" [class.vl-search-expanded]="expanded()">
      <button
        type="button"
        class="vl-search-icon"
        [attr.aria-label]="'core::search' | i18nkey"
        [attr.aria-expanded]="expanded()"
        (click)="expand()"
        #magnifier
      >
        <span class="material-icons" aria-hidden="true">search</span>
      </button>
      <!-- Takes the user name that password managers would fill into the search field. -->
      <input type="text" autocomplete="username" hidden />
      <input
        type="search"
        [attr.aria-label]="'core::search' | i18nkey"
        enterkeyhint="search"
        [value]="searchString()"
        (input)="inputChanged($event)"
        (keydown.enter)="search($event)"
        #field
      />
      @if (expanded()) {
        <button
          type="button"
          class="vl-search-icon"
          [attr.aria-label]="'core::close' | i18nkey"
          (click)="collapse()"
        >
          <span class="material-icons" aria-hidden="true">close</span>
        </button>
      }
    </form>
  `,
})
export class SearchComponent {
  /** True when the field opens, false when it closes. */
  readonly onExpand = output<boolean>();

  private readonly events = inject(EventsService);
  private readonly injector = inject(Injector);
  private readonly router = inject(Router);
  private readonly runtime = inject(RuntimeService);

  private readonly magnifier = viewChild.required<ElementRef<HTMLElement>>('magnifier');
  private readonly field = viewChild.required<ElementRef<HTMLElement>>('field');

  protected readonly searchString = signal('');
  protected readonly expanded = signal(false);

  constructor() {
    listenToEvents({
      // Only sets the text and broadcasts nothing, so the two fields don't answer each other in a
      // loop.
      searchInputChangedInSearchPageNotification: ({ value }) => this.searchString.set(value),
    });
  }

  protected inputChanged({ target }: Event): void {
    const { value } = target as HTMLInputElement;
    this.searchString.set(value);
    this.events.broadcast('searchInputChangedInNavBarNotification', { value });
  }

  protected expand(): void {
    // The magnifier has two roles: on an open field, its click starts the search.
    if (this.expanded()) {
      this.search();
      return;
    }
    this.expanded.set(true);
    this.onExpand.emit(true);
    // Before, it is hidden, and takes no focus.
    afterNextRender(
      { read: () => this.field().nativeElement.focus() },
      { injector: this.injector },
    );
  }

  protected collapseByKey(event: Event): void {
    // Marks the key as used only if it closes something here. With the field closed, Escape is
    // left to other listeners, such as a menu that ignores prevented events.
    if (this.expanded()) event.preventDefault();
    this.collapse();
  }

  protected collapse(): void {
    // Keeps onExpand to real changes, and keeps a search from a closed field from moving the
    // focus.
    if (!this.expanded()) return;
    // The focus would be lost with what goes.
    this.magnifier().nativeElement.focus();
    this.expanded.set(false);
    this.onExpand.emit(false);
  }

  protected search(event?: Event): void {
    // Enter in a field would otherwise submit the surrounding form. The magnifier's click passes
    // no event, and as a plain button it submits nothing.
    event?.preventDefault();
    // The section comes from the screen the user is on, so it must be read before navigating.
    const type = searchTypeFor(this.router.url);
    this.collapse();
    // Else the search page would show its last results again.
    this.runtime.deleteWithKey('searchkey');
    this.events.broadcast('searchRequestViaNavBarNotification');
    const text = this.searchString();
    // Empty text adds no segment: from '/front' it leads to /search/all, and with 'shoes' to
    // /search/all/shoes. The router encodes the text itself, so it is passed as typed.
    void this.router.navigate(text ? ['/search', type, text] : ['/search', type]);
  }
}
