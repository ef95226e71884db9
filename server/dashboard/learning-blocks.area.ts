import type { FastifyInstance } from 'fastify';
import type { Area } from '../core/area.ts';

function learningBlocksRoutes(_server: FastifyInstance): void {
  // None yet
}

/** The calendar whose doors hide activities, and the office of one client. */
export const learningBlocks: Area = { routes: [learningBlocksRoutes] };
