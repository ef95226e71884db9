import type { Area } from '../core/area.ts';

/** What plays in a frame: packages, old contents, diplomas and certificates. */
export const framedContents: Area = { routes: [] };
