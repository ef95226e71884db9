import { inject, Service } from '@angular/core';
import {
  catchError,
  defaultIfEmpty,
  EMPTY,
  filter,
  map,
  type Observable,
  of,
  shareReplay,
  switchMap,
} from 'rxjs';
import { CoreWebServices } from '../server/core-web-services';
import { readCurrentUser } from '../server/current-user';

/**
 * The texts of the signed-in user, a whole plugin at a time: a screen shows many texts of few plugins,
 * and the next screen finds its own here already.
 */
@Service()
export class PluginTexts {
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly plugins = new Map<string, Observable<ReadonlyMap<string, string>>>();

  /** All texts of a plugin by their keys: those of the last visit first, and then the fresh ones. */
  all$(plugin: string): Observable<ReadonlyMap<string, string>> {
    const known = this.plugins.get(plugin);
    if (known) return known;
    // The server knows the user's language. Behind a "#" it isn't sent, but only parts what is kept.
    const url = `/public/core/localization/${plugin}#${readCurrentUser()?.userdata.language}`;
    const texts = this.coreWebServices
      .cachedHttpGet<{ key: string; value: string }[]>(
        this.coreWebServices.urlWithWebservicePrefix(url),
      )
      .pipe(
        map((entries) => new Map(entries.map(({ key, value }) => [key, value]))),
        shareReplay(1),
      );
    this.plugins.set(plugin, texts);
    return texts;
  }

  /**
   * One text from among its plugin's. `single` asks for it alone: where the plugin lacks it, and for
   * visitors, who need few texts, and those soon.
   */
  one$(plugin: string, key: string, single: Observable<string>): Observable<string> {
    if (!readCurrentUser()) return single;
    return this.all$(plugin).pipe(
      catchError(() => EMPTY),
      map((texts) => texts.get(key)),
      filter((text) => text !== undefined),
      defaultIfEmpty(undefined),
      switchMap((text) => (text === undefined ? single : of(text))),
    );
  }

  /** Lets each plugin be asked anew. */
  purge(): void {
    this.plugins.clear();
  }
}
