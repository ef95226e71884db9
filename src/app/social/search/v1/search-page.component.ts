/*
 * Runs a search whose text and types come from the route, the field, the type chips or the bar at
 * the top. Setting `asked` starts the request, `answer` holds its outcome and `groups` gathers the
 * hits by kind. An address that the page leads to is noted in `address` first, so `follow` ignores
 * it when it returns as route parameters; a different one starts the page anew. Opening a hit
 * keeps the search in the runtime service, from which `follow` restores it.
 */
import {
  afterNextRender,
  Component,
  computed,
  type ElementRef,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatIconButton } from '@angular/material/button';
import { MatFormField, MatInput, MatLabel, MatPrefix } from '@angular/material/input';
import { ActivatedRoute, Router } from '@angular/router';
import { PhoneBridge } from '@app/core/bridge/phone-bridge';
import { EventsService, listenToEvents } from '@app/core/events/events.service';
import { RuntimeService } from '@app/core/events/runtime.service';
import { HistoryService } from '@app/core/navigation/history.service';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { reloadable } from '@app/core/requests/reloadable';
import { BitByBitPipe } from '@app/core/view/bit-by-bit.pipe';
import { I18nKeyPipe } from '@app/core/view/i18nkey.pipe';
import { SafePipe } from '@app/core/view/safe.pipe';
import { CasingPolicyPipe, PlainTextPipe, TruncatePipe } from '@app/core/view/text.pipes';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { SpinnerComponent } from '@app/ui/spinner.component';
import type { SearchResult } from '../search-result';
import { SearchService } from '../search.service';
import { SEARCHED_TYPES_V1 } from '../search-types';
import { addressOfHit, addressOfSearch, moduleOfTypes, typesOfModule } from './search-address';
import { groupHits } from './search-groups';

/** What is kept while the user looks at a hit. */
interface KeptSearch {
  /**
   * Compared on return, so that after a change of user nobody sees the hits of someone else.
   */
  user: number | 'PUBLIC';
  /** Only there does the page show it again. */
  address: string;
  searchString: string;
  selectedTypes: string[];
  supportedTypes: string[];
  results: SearchResult[];
}

/** The texts by which users know what can be searched. */
const LABELS: Record<string, string> = {
  FILESHARING: 'filesharing::filesharing',
  NEWS: 'news::header',
  SEQUENCER: 'sequencer::typename',
  EDUCATIONPLAN: 'educationplan::typename',
  COMMUNITY: 'community::community',
  QUICKGUIDE: 'quickguide::typename',
  ZORUZAZOZIRUDAV_COURSE: 'zoruzazozirudav::course_class_type_name',
};

/** The search of front end 1. The field in the bar at the top searches here, too. */
@Component({
  selector: 'vl-search-page',
  imports: [
    BitByBitPipe,
    CasingPolicyPipe,
    FailedListComponent,
    I18nKeyPipe,
    MatFormField,
    MatIconButton,
    MatInput,
    MatLabel,
    MatPrefix,
    PlainTextPipe,
    SafePipe,
    SpinnerComponent,
    TruncatePipe,
  ],
  templateUrl: './search-page.component.html',
  styleUrl: './search-page.component.scss',
})
export class SearchPageComponent {
  private readonly bridge = inject(PhoneBridge);
  private readonly events = inject(EventsService);
  private readonly router = inject(Router);
  private readonly runtime = inject(RuntimeService);
  private readonly service = inject(SearchService);
  private readonly web = inject(CoreWebServices);
  protected readonly history = inject(HistoryService);

  protected readonly searchString = signal('');
  protected readonly selectedTypes = signal<string[]>([]);
  protected readonly types = reloadable(() => this.service.getSupportedTypes$(SEARCHED_TYPES_V1));

  /** What was searched for last. Answers to anything else come too late. */
  protected readonly asked = signal<{ query: string; types: string[] } | undefined>(undefined);
  protected readonly answer = reloadable(
    ({ query, types }) => this.service.search$(query, types),
    this.asked,
  );
  protected readonly groups = computed(() => groupHits(this.answer.value() ?? []));
  protected readonly labels = LABELS;

  /** The address for which the page shows a search, which it may be on its way to. */
  private address = '';
  /**
   * Kept because a search from the bar stays in the module where the page stands.
   */
  private module = '';
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  /**
   * The route's parameters arrive as soon as they are subscribed to, so `follow` runs while the
   * page is still being constructed. The fields it uses have to be initialised by then.
   */
  constructor() {
    inject(ActivatedRoute)
      .params.pipe(takeUntilDestroyed())
      .subscribe(({ module, searchstring = '' }) =>
        this.follow(module as string, searchstring as string),
      );
    listenToEvents({
      searchInputChangedInNavBarNotification: ({ value }) => this.searchString.set(value),
      searchRequestViaNavBarNotification: () => {
        // That's where the bar leads next.
        this.leadTo(this.module);
        this.search();
      },
    });
    // The field exists only after rendering; reading a required `viewChild` earlier throws.
    afterNextRender(() => this.field().nativeElement.focus());
  }

  /**
   * Goes out under another name than the bar's event, so the page doesn't hear its own broadcast.
   */
  protected inputChanged(value: string): void {
    this.searchString.set(value);
    this.events.broadcast('searchInputChangedInSearchPageNotification', { value });
  }

  /**
   * Takes a snapshot of text and types, so typing on doesn't alter what was asked. The object is
   * new each time, and signals compare by reference, so the same text counts as a new question,
   * too.
   */
  protected search(): void {
    // Otherwise a return to the kept address would bring back hits from before this search.
    this.runtime.deleteWithKey('searchkey');
    this.bridge.plugins.keyboard?.hide();
    this.bridge.plugins.navigationBar?.hide();
    this.asked.set({ query: this.searchString(), types: this.selectedTypes() });
  }

  /**
   * From ['NEWS'], a press on FILESHARING gives both, which no module stands for, so the address
   * gets "all". A second press on NEWS leaves ['FILESHARING'] and the address "filesharing". Even
   * the last type can be taken out.
   */
  protected toggle(type: string): void {
    this.selectedTypes.update((types) =>
      types.includes(type) ? types.filter((one) => one !== type) : [...types, type],
    );
    // `leadTo` notes the new address before the router starts, so the change of parameters is
    // already expected.
    void this.router.navigate(this.leadTo(moduleOfTypes(this.selectedTypes())));
    this.search();
  }

  /** The whole hit is one link, whatever links stand in its texts. */
  protected open(event: Event, hit: SearchResult): void {
    // Keeps the browser from following a link inside the hit's HTML.
    event.preventDefault();
    this.runtime.setValueWithKey('searchkey', {
      user: this.web.getCurrentUserId(),
      address: this.address,
      searchString: this.searchString(),
      selectedTypes: this.selectedTypes(),
      supportedTypes: this.types.value() ?? [],
      results: this.answer.value() ?? [],
    } satisfies KeptSearch);
    void this.router.navigate(addressOfHit(hit));
  }

  /** Expects this address, which then doesn't start the page anew. */
  private leadTo(module: string): string[] {
    // "news" with the text "boots" becomes "/search/news/boots"; without a text it ends at
    // "/search/news".
    const commands = addressOfSearch(module, this.searchString());
    this.module = module;
    this.address = commands.join('/');
    return commands;
  }

  /** Starts anew at an address that the page hasn't gone to by itself. */
  private follow(module: string, text: string): void {
    const address = addressOfSearch(module, text).join('/');
    // After a toggle the page has already searched. Going on would search again and reset the
    // chosen types to those of the module.
    if (address === this.address) return;
    this.address = address;
    this.module = module;
    const kept = this.runtime.getValueForKey('searchkey') as KeptSearch | undefined;
    // With nothing kept, the left side is undefined and matches no address.
    if (kept?.address === address && kept.user === this.web.getCurrentUserId()) {
      this.searchString.set(kept.searchString);
      this.selectedTypes.set(kept.selectedTypes);
      this.types.set(kept.supportedTypes);
      // Brings the hits back without setting `asked`, so no search goes out.
      this.answer.set(kept.results);
      return;
    }
    this.searchString.set(text);
    this.selectedTypes.set(typesOfModule(module));
    // `search` reads both signals, so they have to be set before this.
    if (text) this.search();
    else this.asked.set(undefined);
  }
}
