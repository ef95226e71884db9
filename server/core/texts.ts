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

/** A text that the platform doesn't have comes as its key's own name. */
export function textOf(plugin: string, key: string, language: string): string {
  const wording = texts.get(plugin)?.get(key);
  return wording ? inLanguage(wording, language) : key;
}

export const textsOfPlugin = (plugin: string, language: string): { key: string; value: string }[] =>
  [...(texts.get(plugin) ?? [])].map(([key, wording]) => ({
    key,
    value: inLanguage(wording, language),
  }));

/** The signed-in person's language, else the browser's, else English. */
export function languageOf(request: FastifyRequest): string {
  const preferred = request.headers['accept-language']?.slice(0, 2).toLowerCase();
  return sessionOf(request)?.person.language ?? (preferred === 'sv' ? 'sv' : 'en');
}
