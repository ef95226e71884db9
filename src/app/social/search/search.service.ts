import { inject, Service } from '@angular/core';
import { listOf } from '@app/core/server/answers';
import { CoreWebServices } from '@app/core/server/core-web-services';
import { Platform } from '@app/core/server/platform';
import {
  catchError,
  concat,
  defer,
  EMPTY,
  map,
  merge,
  type Observable,
  scan,
  throwError,
} from 'rxjs';
import type { SearchResult } from './search-result';
import { moduleWith, SEARCHED_TYPES } from './search-types';

/** The requests behind the search of both front ends. */
@Service()
export class SearchService {
  private readonly platform = inject(Platform);
  private readonly web = inject(CoreWebServices);

  /** Without a type, the server decides where to look. */
  search$(query: string, types: readonly string[]): Observable<SearchResult[]> {
    const parameters = [
      `query=${encodeURIComponent(query)}`,
      ...types.map((type) => `types=${type}`),
    ];
    const path = `/activities/search/query?${parameters.join('&')}`;
    return this.platform.get<SearchResult[] | null>(path).pipe(map(listOf));
  }

  /**
   * Which of the types this installation has. The list grows with each answer of the server. When one
   * of them can't be asked about, it fails only once it has all others.
   */
  getSupportedTypes$(types = SEARCHED_TYPES): Observable<string[]> {
    return defer(() => {
      const failures: unknown[] = [];
      const answers = types.map((type) =>
        this.web.hasPlugin$(moduleWith(type)).pipe(
          map((isInstalled) => (isInstalled === true ? [type] : [])),
          catchError((error: unknown) => {
            failures.push(error);
            return EMPTY;
          }),
        ),
      );
      const end = defer(() => (failures.length ? throwError(() => failures[0]) : EMPTY));
      return concat(merge(...answers).pipe(scan((all, more) => [...all, ...more])), end);
    });
  }
}
