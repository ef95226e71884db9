import type { Area } from '../core/area.ts';

/** Documents to read, diplomas as files, and notes in them. */
export const documents: Area = { routes: [] };
