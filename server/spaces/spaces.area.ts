/*
 * Registers the file sharing routes with the English and Swedish texts for browsing and
 * downloading; the exported spaces is this area, not the list of learning spaces that
 * company/spaces.ts exports under the same name.
 */
import type { Area } from '../core/area.ts';
import { fileSharingRoutes } from './file-sharing.routes.ts';

export const spaces: Area = {
  routes: [fileSharingRoutes],
  texts: {
    filesharing: {
      grid: ['Tiles', 'Rutor'],
      list: ['List', 'Lista'],
      all_tags: ['Everything', 'Allt'],
      nothing_here: ['There is nothing here yet.', 'Här finns inget ännu.'],
      open: ['Open', 'Öppna'],
      download: ['Download', 'Ladda ner'],
      id_like_to_download: [
        'This file is for your own use only. Do you agree, and would you like to have it?',
        'Filen är bara för eget bruk. Går du med på det och vill ha den?',
      ],
    },
  },
};
