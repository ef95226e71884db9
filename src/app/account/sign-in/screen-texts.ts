import { inject, type Signal, signal } from '@angular/core';
import { Log } from '@app/core/events/log';
import { ServerWatch } from '@app/core/server/server-watch.service';
import { BUILT_IN_TEXTS } from '@app/core/texts/built-in-texts';
import { Ri18nService } from '@app/core/texts/ri18n.service';
import type { Observable } from 'rxjs';

export type Texts<Name extends string> = Partial<Record<Name, string>>;

interface ScreenTexts<Name extends string> {
  /** Grows as the texts arrive. */
  texts: Signal<Texts<Name>>;
  /**
   * Fetches all texts, in the visitor's choice of language if there is one. Resolves when all are
   * there, if only those of the last visit.
   */
  load(language?: string): Promise<void>;
}

/**
 * The texts of a screen for people who aren't signed in, and so have no language yet but may pick
 * one. `keys` gives each text's key by the name that the screen has for it. Those without which
 * nobody gets any further have a text of the app's own, which holds until the server's has come.
 */
export function injectScreenTexts<Name extends string>(
  keys: Record<Name, string>,
  clean: (text: string, name: Name) => string = (text) => text,
  ownTexts: Texts<Name> = {},
): ScreenTexts<Name> {
  const service = inject(Ri18nService);
  const log = inject(Log);
  const watch = inject(ServerWatch);
  const names = Object.keys(keys) as Name[];
  const builtIn = Object.fromEntries(names.map((name) => [name, BUILT_IN_TEXTS[keys[name]]]));
  const texts = signal<Texts<Name>>({ ...builtIn, ...ownTexts });
  let latest = 0;
  return {
    texts: texts.asReadonly(),
    async load(language) {
      const current = ++latest;
      await Promise.all(
        names.map(async (name) => {
          try {
            const answers = service
              .getLocalizedValueWithKeyAsStream(keys[name], language)
              .pipe(watch.insist());
            await follow(answers, ({ value }) => {
              // Another language may have been picked meanwhile.
              if (current === latest)
                texts.update((known) => ({ ...known, [name]: clean(value ?? '', name) }));
            });
          } catch (error) {
            log.error('error', error);
          }
        }),
      );
    },
  };
}

/** A server without a text answers with the text's own name, or with a blank: both mean no text. */
export const withoutPlaceholders = (text: string, name: string): string =>
  text.replace(name, '').replace('&nbsp;', '');

/**
 * Waits for what a screen shows, so that it appears in one piece, but not for ever: then the rest
 * follows.
 */
export const patiently = (contents: Promise<unknown>): Promise<unknown> =>
  Promise.race([contents, new Promise((resolve) => setTimeout(resolve, 3000))]);

/** Hands over every answer, and resolves with the first, which may be that of the last visit. */
export const follow = <T>(
  answers: Observable<T>,
  use: (answer: T) => void | Promise<void>,
): Promise<void> =>
  new Promise((resolve, reject) => {
    answers.subscribe({ next: (answer) => resolve(use(answer)), error: reject });
  });
