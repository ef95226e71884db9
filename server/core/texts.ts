import type { FastifyRequest } from 'fastify';
import { sessionOf } from './sessions.ts';

/** One text in English and in Swedish. */
export type Wording = readonly [english: string, swedish: string];

/** By plugin and key. */
export type Texts = Record<string, Record<string, Wording>>;

const texts = new Map<string, Map<string, Wording>>();

/** Adds an area's texts to those of the others. */
export function addTexts(tables: Texts): void {
  for (const [plugin, table] of Object.entries(tables)) {
    const known = texts.get(plugin) ?? new Map<string, Wording>();
    for (const [key, wording] of Object.entries(table)) known.set(key, wording);
    texts.set(plugin, known);
  }
}

export const inLanguage = ([english, swedish]: Wording, language: string): string =>
  language === 'sv' ? swedish : english;

export function textOf(plugin: string, key: string, language: string): string {
  const wording = texts.get(plugin)?.get(key);
  return wording ? inLanguage(wording, language) : readableKey(key);
}

export const textsOfPlugin = (plugin: string, language: string): { key: string; value: string }[] =>
  [...(texts.get(plugin) ?? [])].map(([key, wording]) => ({
    key,
    value: inLanguage(wording, language),
  }));

/** "acceptAndCloseCookiePolicy" -> "Accept and close cookie policy" */
function readableKey(key: string): string {
  const words = key
    .replace(/([a-z0-9])([A-Z])/g, '$1 $2')
    .replace(/[._-]+/g, ' ')
    .trim()
    .toLowerCase();
  return words.charAt(0).toUpperCase() + words.slice(1);
}

/** The signed-in person's language, else the browser's, else English. */
export function languageOf(request: FastifyRequest): string {
  const preferred = request.headers['accept-language']?.slice(0, 2).toLowerCase();
  return sessionOf(request)?.person.language ?? (preferred === 'sv' ? 'sv' : 'en');
}
