import { registerLocaleData } from '@angular/common';
import english from '@angular/common/locales/en';
import { readCurrentUser } from '../server/current-user';

/** How each language writes dates and numbers. English is built in. */
const LANGUAGES: Record<string, () => Promise<{ default: unknown }>> = {
  ar: () => import('@angular/common/locales/ar'),
  bg: () => import('@angular/common/locales/bg'),
  cs: () => import('@angular/common/locales/cs'),
  da: () => import('@angular/common/locales/da'),
  de: () => import('@angular/common/locales/de'),
  el: () => import('@angular/common/locales/el'),
  es: () => import('@angular/common/locales/es'),
  et: () => import('@angular/common/locales/et'),
  fi: () => import('@angular/common/locales/fi'),
  fr: () => import('@angular/common/locales/fr'),
  hr: () => import('@angular/common/locales/hr'),
  hu: () => import('@angular/common/locales/hu'),
  is: () => import('@angular/common/locales/is'),
  it: () => import('@angular/common/locales/it'),
  ja: () => import('@angular/common/locales/ja'),
  ko: () => import('@angular/common/locales/ko'),
  lt: () => import('@angular/common/locales/lt'),
  lv: () => import('@angular/common/locales/lv'),
  nb: () => import('@angular/common/locales/nb'),
  nl: () => import('@angular/common/locales/nl'),
  no: () => import('@angular/common/locales/nb'),
  pl: () => import('@angular/common/locales/pl'),
  pt: () => import('@angular/common/locales/pt'),
  ro: () => import('@angular/common/locales/ro'),
  ru: () => import('@angular/common/locales/ru'),
  sk: () => import('@angular/common/locales/sk'),
  sl: () => import('@angular/common/locales/sl'),
  sv: () => import('@angular/common/locales/sv'),
  tr: () => import('@angular/common/locales/tr'),
  uk: () => import('@angular/common/locales/uk'),
  zh: () => import('@angular/common/locales/zh'),
};

const loaded = new Map<string, Promise<void>>();

/**
 * Makes the pipes for dates and numbers work in the signed-in user's language. Every screen waits
 * for it, so that no pipe meets a language that it doesn't know.
 */
export function loadLocaleData(): Promise<void> {
  const language = readCurrentUser()?.userdata.language ?? 'en';
  const loading = loaded.get(language) ?? load(language);
  loaded.set(language, loading);
  return loading;
}

async function load(language: string): Promise<void> {
  if (language === 'en') return;
  try {
    const data = await LANGUAGES[language]?.();
    registerLocaleData(data?.default ?? english, language);
  } catch {
    // English is better than a screen that breaks; the next screen tries again.
    registerLocaleData(english, language);
    loaded.delete(language);
  }
}
