/*
 * Connects the search actions to the server and sends the outcome back as further actions. The
 * requests take query and types from the store instead of the action, which works because reducers
 * run before effects. Loading the supported types also selects all of them, while a toggle is
 * worked out here without the server.
 */
import { inject } from '@angular/core';
import { loadEffect } from '@app/core/requests/load-effect';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { last, map } from 'rxjs';
import * as actions from './search.actions';
import type { SearchState } from './search.reducer';
import { selectKnownTypes, selectSearch } from './search.selectors';
import { SearchService } from './search.service';

export class SearchEffects {
  private readonly service = inject(SearchService);
  private readonly search = inject(Store).selectSignal(selectSearch);

  readonly searchEffect$ = loadEffect({
    on: actions.startSearch,
    refreshOn: 'v2/search',
    onlyLatest: true,
    request: () => this.service.search$(this.search().query, this.search().selectedTypes),
    success: (result) => actions.searchSuccess({ result }),
  });

  readonly supportedTypesEffect$ = loadEffect({
    on: actions.setSupportedTypes,
    // A later answer would take back what the user has chosen.
    refreshOn: (address) =>
      address.startsWith('v2/search') && this.search().supportedTypes.length === 0,
    known: selectKnownTypes,
    // The service's list grows with each answer, and only the complete one counts. When a module
    // fails, the error comes through in place of a list.
    request: () => this.service.getSupportedTypes$().pipe(last()),
    success: (supportedTypes) => actions.setSupportedTypesSuccess({ supportedTypes }),
    followUp: (selectedTypes) => [actions.setTypes({ selectedTypes })],
  });

  readonly toggleTypesEffect$ = createEffect(() =>
    inject(Actions).pipe(
      ofType(actions.toggleType),
      map(({ selectedType }) =>
        actions.toggleTypeSuccess({ selectedTypes: toggled(selectedType, this.search()) }),
      ),
    ),
  );
}

/** The first choice among all types leaves that one alone, and without any choice all are back. */
function toggled(type: string, { selectedTypes, supportedTypes }: SearchState): string[] {
  if (!selectedTypes.includes(type)) return [...selectedTypes, type];
  // With three of three chosen, a press on NEWS gives ['NEWS'], not the other two.
  if (selectedTypes.length === supportedTypes.length) return [type];
  const others = selectedTypes.filter((one) => one !== type);
  // An empty selection would send no types and leave the choice to the server.
  return others.length ? others : supportedTypes;
}
