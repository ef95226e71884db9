import type { Area } from '../core/area.ts';

/** What assessments ask, and how their answers are scored. */
export const assessments: Area = { routes: [] };
