import type { Area } from '../core/area.ts';

/** What stands beside the contents: the bar of chapters, and the texts of the controls. */
export const chrome: Area = { routes: [] };
