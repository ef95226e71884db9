/*
 * Turns typing into actions on the store and reads what it shows back from there, so the component
 * keeps no search text of its own. A change of a field goes out with the field's key;
 * performSearch then needs no arguments, because the entry is in the store by that time. An empty
 * entry isn't searched for but purges the earlier outcome.
 */
import { AsyncPipe } from '@angular/common';
import { booleanAttribute, Component, inject, input } from '@angular/core';
import { MatFormField, MatInput, MatSuffix } from '@angular/material/input';
import {
  type SearchEntry,
  selectCanSearch,
  selectIsSearching,
  selectSearchEntry,
  selectSearchEntryIsEmpty,
  selectSearchFailure,
} from '@app/catalogue/data';
import {
  performSearch,
  purgeSearchResults,
  purgeSearchResultsSelection,
  searchEntryFieldChanged,
} from '@app/catalogue/data/registration/registration.actions';
import { I18nKeyV2Pipe } from '@app/core/view/i18nkeyv2.pipe';
import { FailedListComponent } from '@app/ui/failed-list.component';
import { ActionButtonComponent } from '@app/ui/kit/action-button.component';
import { CloseButtonComponent } from '@app/ui/kit/close-button.component';
import { Store } from '@ngrx/store';
import { EnterKeyListenerDirective } from './enter-key-listener.directive';

/** Searches for colleagues by parts of their names and addresses. */
@Component({
  selector: 'vl-colleague-search',
  imports: [
    ActionButtonComponent,
    AsyncPipe,
    CloseButtonComponent,
    EnterKeyListenerDirective,
    FailedListComponent,
    I18nKeyV2Pipe,
    MatFormField,
    MatInput,
    MatSuffix,
  ],
  templateUrl: './colleague-search.component.html',
  styleUrl: './colleague-search.component.scss',
})
export class ColleagueSearchComponent {
  private readonly store = inject(Store);

  /** Whether Enter and a button that empties the field search, too. The fields wait for the answer then. */
  readonly isQuick = input(false, { transform: booleanAttribute });

  protected readonly keys: (keyof SearchEntry)[] = ['firstName', 'lastName', 'username', 'email'];
  protected readonly entry = this.store.selectSignal(selectSearchEntry);
  protected readonly isSearching = this.store.selectSignal(selectIsSearching);
  protected readonly canSearch = this.store.selectSignal(selectCanSearch);
  protected readonly failure = this.store.selectSignal(selectSearchFailure);
  private readonly isEmpty = this.store.selectSignal(selectSearchEntryIsEmpty);

  protected onSearchEntryFieldChanged(key: keyof SearchEntry, value: string): void {
    this.store.dispatch(searchEntryFieldChanged({ key, value }));
  }

  /**
   * The change has to go out first: the store takes it in synchronously, so isEmpty() in
   * onSearchClicked already sees the emptied field. If 'L' stood only in lastName, the results are
   * purged; if firstName is still filled, the search runs again with that alone.
   */
  protected onClear(key: keyof SearchEntry): void {
    this.onSearchEntryFieldChanged(key, '');
    this.onSearchClicked();
  }

  /**
   * While an answer is awaited, another Enter is dropped, not kept for later.
   */
  protected onEnter(): void {
    if (this.isQuick() && !this.isSearching()) this.onSearchClicked();
  }

  protected onSearchClicked(): void {
    if (this.isEmpty()) {
      // The results and the selection among them are purged by separate actions. Without the
      // second, people whose rows have gone would still count as chosen.
      this.store.dispatch(purgeSearchResults());
      this.store.dispatch(purgeSearchResultsSelection());
    } else {
      this.store.dispatch(performSearch());
    }
  }
}
