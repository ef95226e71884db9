import type { LayerViews } from '@app/player/page-data';

/** The views of videos and sounds. */
export const mediaLayerViews: LayerViews = {};
