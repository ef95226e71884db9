import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { addSearchSource, type SearchSource } from './search.ts';
import { addSettings, type Settings } from './settings.ts';
import { addTexts, type Texts } from './texts.ts';

/** What an area of the platform brings: each has a folder, and an entry in `areas.ts`. */
export interface Area {
  routes: ((server: FastifyInstance) => void)[];
  /** Refuses those who have no right to what they ask for. */
  guard?: (request: FastifyRequest, reply: FastifyReply) => Promise<void>;
  texts?: Texts;
  settings?: Settings;
  /** What there is to find. */
  search?: SearchSource;
}

export function addArea(
  server: FastifyInstance,
  { routes, guard, texts, settings, search }: Area,
): void {
  if (texts) addTexts(texts);
  if (settings) addSettings(settings);
  if (search) addSearchSource(search);
  const addTo = (to: FastifyInstance) => routes.forEach((add) => add(to));
  if (!guard) return addTo(server);
  server.register(async (own) => {
    own.addHook('preHandler', guard);
    addTo(own);
  });
}
