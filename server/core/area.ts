import type { FastifyInstance } from 'fastify';
import { addSearchSource, type SearchSource } from './search.ts';
import { addSettings, type Settings } from './settings.ts';
import { addTexts, type Texts } from './texts.ts';

/** What an area of the platform brings: each has a folder, and an entry in `main.ts`. */
export interface Area {
  routes: ((server: FastifyInstance) => void)[];
  texts?: Texts;
  settings?: Settings;
  /** What there is to find. */
  search?: SearchSource;
}

export function addArea(server: FastifyInstance, { routes, texts, settings, search }: Area): void {
  if (texts) addTexts(texts);
  if (settings) addSettings(settings);
  if (search) addSearchSource(search);
  for (const add of routes) add(server);
}
