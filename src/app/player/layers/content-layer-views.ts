import type { LayerViews } from '@app/player/page-data';

/** The views of texts, pictures, documents, buttons and hotspots. */
export const contentLayerViews: LayerViews = {};
