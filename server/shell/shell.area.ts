/*
 * Joins the shell's routes to the server as an area that brings nothing else.
 */
import type { Area } from '../core/area.ts';
import { shellRoutes } from './shell.routes.ts';

export const shell: Area = { routes: [shellRoutes] };
