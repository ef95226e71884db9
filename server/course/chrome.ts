import type { FastifyInstance } from 'fastify';
import type { HorizontalTOCSkin } from '../../src/app/course/chrome/horizontal-toc-skin.ts';
import type { Area } from '../core/area.ts';

/** The only course with a bar: others need all of their pages. */
const KEYHOLDERS = 1006;

/** It lies over the pictures at the head of pages. */
const BAR: HorizontalTOCSkin = {
  enabled: true,
  menu: 'HORIZONTAL',
  hidepages: true,
  width: 1024,
  height: 72,
  positionX: 0,
  positionY: 0,
  positionXOrientation: 'left',
  positionYOrientation: 'top',
  color: '404041',
  fontFamily: 'inherit',
  fontSize: '30px',
  backgroundColor: 'f1f1f2',
  menuItemSeparatorWidth: 1,
  menuItemSeparatorStyle: 'solid',
  menuItemSeparatorColor: '#c7c7c7',
  menuItemFixedPadding: 12,
};

function chromeRoutes(server: FastifyInstance): void {
  server.get<{ Params: { course: string } }>(
    '/webservices/sequencer/component/skin/:course/:item/menu/horizontal',
    ({ params }): HorizontalTOCSkin => ({
      ...BAR,
      menu: Number(params.course) === KEYHOLDERS ? BAR.menu : 'NONE',
    }),
  );
}

/** What stands beside the contents: the bar of chapters, and the texts of the controls. */
export const chrome: Area = {
  routes: [chromeRoutes],
  texts: {
    core: { close_course: ['Close course', 'Stäng kursen'] },
  },
};
