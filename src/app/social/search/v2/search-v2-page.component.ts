/*
 * Connects the search form with the search slice of the store. Stored values are read as signals,
 * and user actions become store actions or a navigation. Only the text being typed is kept locally
 * until a search writes it to the store; the hits come back through the store and are grouped for
 * the template. Once the page has rendered, it focuses its field, asks for the supported types and
 * may narrow the selection to the area that the user comes from.
 */
import { AsyncPipe } from '@angular/common';
import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  type ElementRef,
  inject,
  input,
  linkedSignal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import type { LoadFailure } from '@app/core/requests/loading.actions';
import { EnterLeaveAnimation } from '@app/core/view/animations';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { PlainTextPipe } from '@app/core/view/text.pipes';
import { ContentElementContainerComponent } from '@app/ui/content-element/content-element-container.component';
import { EmptyListComponent } from '@app/ui/empty-list.component';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { PlaceholderItemComponent } from '@app/ui/kit/placeholder-item.component';
import { Store } from '@ngrx/store';
import { first } from 'rxjs';
import type { SearchResult } from '../search-result';
import { changeQuery, setSupportedTypes, startSearch, toggleType } from '../search.actions';
import * as selectors from '../search.selectors';
import { SearchHitsComponent } from './search-hits.component';
import { SearchIconComponent } from './search-icon.component';

/** The names of what can be searched. */
const LABELS: Record<string, string> = {
  COMMUNITY: 'community::typename',
  EDUCATIONPLAN: 'educationplan::typename',
  FILESHARING: 'filesharing::typename',
  LEARNINGSPACE: 'learningspace::learningspace',
  NEWS: 'news::typename',
  QUICKGUIDE: 'quickguide::typename',
  SEQUENCER: 'sequencer::typename',
  ZORUZAZOZIRUDAV_COURSE: 'zoruzazozirudav::course_type_name',
};

/** Whoever comes from one of these areas looks for something there. */
const AREAS = ['filesharing', 'community', 'news', 'learningspace'];

/** A shorter text would find almost everything. */
const MIN_LENGTH = 3;

/** The search of front end 2. It comes back as the user has left it. */
@Component({
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    ContentElementContainerComponent,
    EmptyListComponent,
    EnterLeaveAnimation,
    FailedListComponent,
    I18nKeyV2Pipe,
    PlaceholderItemComponent,
    PlainTextPipe,
    SearchHitsComponent,
    SearchIconComponent,
  ],
  templateUrl: './search-v2-page.component.html',
  styleUrl: './search-v2-page.component.scss',
})
export class SearchV2PageComponent {
  /** The address of the screen on which the search was opened. */
  readonly from = input<string>();

  private readonly destroyRef = inject(DestroyRef);
  private readonly router = inject(Router);
  private readonly store = inject(Store);

  protected readonly labels = LABELS;
  protected readonly supportedTypes = this.store.selectSignal(selectors.selectSupportedTypes);
  private readonly selectedTypes = this.store.selectSignal(selectors.selectSelectedTypes);
  protected readonly isSearching = this.store.selectSignal(selectors.selectIsSearching);
  protected readonly failure = this.store.selectSignal(selectors.selectSearchFailure);
  protected readonly query = this.store.selectSignal(selectors.selectSearchQuery);
  private readonly result = this.store.selectSignal(selectors.selectSearchResult);

  /**
   * A writable copy of the stored query: typing changes only the copy, and a new stored query
   * replaces it. This is why the field shows the last search when the page is opened again.
   */
  protected readonly searchQueryModel = linkedSignal(this.query);
  /**
   * "so" has 2 characters and is refused, "boots" has 5 and passes.
   */
  protected readonly canSearch = computed(() => this.searchQueryModel().length >= MIN_LENGTH);
  /**
   * Hits keep their order within a group. The groups are compared by character code, so "Zeta"
   * comes before "alpha". Map keys are unique, so the comparison never meets two equal names.
   */
  protected readonly groups = computed(() => {
    const groups = new Map<string, SearchResult[]>();
    for (const hit of this.result()) {
      groups.set(hit.typeName, [...(groups.get(hit.typeName) ?? []), hit]);
    }
    return [...groups].sort(([one], [other]) => (one < other ? -1 : 1));
  });

  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  constructor() {
    // Waits for the first render because the required field can't be read before it exists. By
    // then the address in the input has been set, too.
    afterNextRender(() => {
      this.field().nativeElement.focus();
      this.store.dispatch(setSupportedTypes());
      this.preselect();
    });
  }

  /** With all types selected, none looks selected. */
  protected isSelected(type: string): boolean {
    // With three supported types, a selection of one marks that one, and a selection of three
    // marks none.
    const selected = this.selectedTypes();
    return selected.includes(type) && selected.length !== this.supportedTypes().length;
  }

  protected search(): void {
    // Guards the filter buttons as well, since toggle() calls this whatever the length of the
    // text.
    if (!this.canSearch()) return;
    // Has to come before the start, which carries no text of its own.
    this.store.dispatch(changeQuery({ query: this.searchQueryModel() }));
    this.store.dispatch(startSearch());
  }

  protected toggle(selectedType: string): void {
    // Takes effect even if the text is too short for the search that follows.
    this.store.dispatch(toggleType({ selectedType }));
    this.search();
  }

  protected tryAgain({ load }: LoadFailure): void {
    // The failure holds the action to repeat, so nothing has to be rebuilt from the current form.
    this.store.dispatch(load);
  }

  protected open({ type, classid, instanceid, categoryid }: SearchResult): void {
    // Types without an entry fall back to the general activity page: SEQUENCER with classid 3 and
    // instanceid 4 leads to v2/activities/readmore/SEQUENCER/3/4.
    const commands = {
      NEWS: ['news', classid, instanceid],
      LEARNINGSPACE: ['learningspace', classid, instanceid],
      COMMUNITY: ['community', 'thread', categoryid, classid],
    }[type] ?? ['activities', 'readmore', type, classid, instanceid];
    void this.router.navigate(['v2', ...commands]);
  }

  /** Looks only there where the user comes from, unless an earlier search is still here. */
  private preselect(): void {
    // The order of AREAS decides, not the order in the address:
    // "/v2/learningspace/12/34?tab=community" gives community. Without an address, nothing is
    // found.
    const area = AREAS.find((name) => this.from()?.includes(name));
    if (!area || this.query()) return;
    const selectedType = area.toUpperCase();
    // The selection may still be empty at this point, so this waits for the first one that isn't
    // and acts once. takeUntilDestroyed stands after first, which would raise an error if its
    // source ended without a match.
    this.store
      .select(selectors.selectSelectedTypes)
      .pipe(
        first((types) => types.length > 0),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(() => {
        const isThere = this.supportedTypes().includes(selectedType);
        // Toggling a type that is already the chosen one would take it away again. When all types
        // are selected, isSelected() is false, so the toggle goes ahead and narrows the selection.
        if (isThere && !this.isSelected(selectedType)) {
          this.store.dispatch(toggleType({ selectedType }));
        }
      });
  }
}
