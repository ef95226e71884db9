import { HttpClient } from '@angular/common/http';
import { inject, isDevMode, Service, signal, untracked, type WritableSignal } from '@angular/core';
import { firstValueFrom, map, type Observable } from 'rxjs';
import { Log } from '../events/log';
import { listOf } from '../server/answers';
import { CoreWebServices, type ServerPropertyAnswer } from '../server/core-web-services';
import { readCurrentUser } from '../server/current-user';
import { ServerWatch } from '../server/server-watch.service';
import { BUILT_IN_TEXTS, textOrBuiltIn } from './built-in-texts';
import { splitTextKey } from './text-key';

/**
 * The server's texts for front end 1 and for every service. Texts are read in templates through the
 * pipe `i18nkey`: each text is a signal, so a view redraws when its text arrives.
 */
@Service()
export class Ri18nService {
  readonly context = {
    localizationUrl: '/public/core/localization/',
    localizedTextsURI: ':plugin',
    localizedTextWithPluginIdAndKeyURI: ':plugin/:key?language=:language',
    localizedTextWithPluginIdLocaleAndKeyURI: ':plugin/:language/:key',
  };

  private readonly http = inject(HttpClient);
  private readonly coreWebServices = inject(CoreWebServices);
  private readonly log = inject(Log);
  private readonly watch = inject(ServerWatch);

  /** Texts by plugin, key and language; the empty text marks a request in flight. */
  private readonly texts = signal(new Map<string, WritableSignal<string>>());

  /**
   * The text in the given language, or in the user's. While it is being fetched, it's the app's own, or
   * the empty text where there is none.
   */
  getplugin(plugin: string, key: string, language: string | null = null): string {
    const known = this.texts().get(idOf(plugin, key, language));
    if (known) return known();
    const text = this.textFor(plugin, key, language);
    untracked(() => this.getLocalizationForKeyInPlugin(plugin, key, language));
    return text();
  }

  /** Fetches one text into the cache. */
  getLocalizationForKeyInPlugin(
    plugin: string,
    key: string,
    language: string | null = null,
  ): string {
    const url = this.urlOf(plugin, key, language);
    const texts = untracked(this.texts);
    this.http
      .get<ServerPropertyAnswer>(isDevMode() ? withParameter(url, `t=${Date.now()}`) : url)
      .pipe(this.watch.insist())
      .subscribe({
        next: (answer) => {
          const text = textOrBuiltIn(`${plugin}::${key}`, answer?.value);
          // A text of before a change of language or user must not come back.
          if (text && untracked(this.texts) === texts)
            this.textFor(plugin, key, language).set(text);
        },
        error: (error: unknown) => this.log.error('error', error),
      });
    return key;
  }

  /** Fetches all texts of a plugin into the cache. */
  getLocalizationForPlugin(plugin: string): void {
    const texts = untracked(this.texts);
    this.http
      .get<{ key: string; value: string }[]>(
        this.url(this.context.localizedTextsURI.replace(':plugin', plugin)),
      )
      .subscribe({
        next: (entries) => {
          if (untracked(this.texts) !== texts) return;
          for (const { key, value } of listOf(entries)) {
            this.textFor(plugin, key).set(textOrBuiltIn(`${plugin}::${key}`, value));
          }
        },
        error: (error: unknown) => this.log.error('error', error),
      });
  }

  /** One text in the given language, or in the user's; nothing is cached. */
  async getLocalizedValueWithKey(textKey: string, language: string | null = null): Promise<string> {
    const url = this.urlOf(...splitTextKey(textKey), language);
    const answer = await firstValueFrom(this.http.get<ServerPropertyAnswer>(url));
    return textOrBuiltIn(textKey, answer?.value);
  }

  /** The text of the last visit first, when there is one, and then the fresh one. */
  getLocalizedValueWithKeyAsStream(
    textKey: string,
    language = '',
  ): Observable<ServerPropertyAnswer> {
    return this.coreWebServices
      .cachedHttpGet<ServerPropertyAnswer>(this.urlOf(...splitTextKey(textKey), language))
      .pipe(map((answer) => ({ value: textOrBuiltIn(textKey, answer?.value) })));
  }

  getUserLanguage(): string | null {
    const language = readCurrentUser()?.userdata.language;
    return language?.length === 2 ? language : null;
  }

  /** Without a user's language the server answers in its own. */
  getLocalizedUri(plugin: string, key: string): string {
    const language = this.getUserLanguage();
    if (!language) return this.uriInLanguage(plugin, key, '');
    return fill(this.context.localizedTextWithPluginIdLocaleAndKeyURI, plugin, key, language);
  }

  /** Drops all texts, so that every view asks for its own again. */
  purgeCache(): void {
    this.texts.set(new Map());
  }

  private textFor(
    plugin: string,
    key: string,
    language: string | null = null,
  ): WritableSignal<string> {
    const texts = untracked(this.texts);
    const id = idOf(plugin, key, language);
    let text = texts.get(id);
    if (!text) texts.set(id, (text = signal(BUILT_IN_TEXTS[`${plugin}::${key}`] ?? '')));
    return text;
  }

  private uriInLanguage(plugin: string, key: string, language: string): string {
    return fill(this.context.localizedTextWithPluginIdAndKeyURI, plugin, key, language);
  }

  /** Without a language, in the user's. */
  private urlOf(plugin: string, key: string, language: string | null): string {
    return this.url(
      language === null
        ? this.getLocalizedUri(plugin, key)
        : this.uriInLanguage(plugin, key, language),
    );
  }

  private url(uri: string): string {
    return this.coreWebServices.urlWithWebservicePrefix(this.context.localizationUrl + uri);
  }
}

const idOf = (...parts: [plugin: string, key: string, language: string | null]) => parts.join('_');

const fill = (template: string, plugin: string, key: string, language: string) =>
  template.replace(':plugin', plugin).replace(':key', key).replace(':language', language);

const withParameter = (url: string, parameter: string) =>
  `${url}${url.includes('?') ? '&' : '?'}${parameter}`;
