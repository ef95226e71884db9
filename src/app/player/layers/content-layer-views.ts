/*
 * Maps layer types to the components that draw them, in the form in which a layer's loader looks
 * them up and awaits them. The components are imported statically, so they load together with this
 * map, and the async functions just satisfy the common signature.
 */
import { ContentPlaybackLayerTypeEnum as LayerType, type LayerViews } from '@app/player/page-data';
import { ButtonLayerComponent } from './views/button-layer.component';
import { DocumentLayerComponent } from './views/document-layer.component';
import { HotspotLayerComponent } from './views/hotspot-layer.component';
import { ImageLayerComponent } from './views/image-layer.component';
import { LearnerNameLayerComponent } from './views/learner-name-layer.component';
import { TextLayerComponent } from './views/text-layer.component';

/** The views of texts, pictures, documents, buttons and hotspots. They are small, and most pages have them. */
export const contentLayerViews: LayerViews = {
  [LayerType.TYPE_TEXT]: async () => TextLayerComponent,
  [LayerType.TYPE_IMAGE]: async () => ImageLayerComponent,
  // Shares the view of TYPE_IMAGE, so a change to that component affects both types.
  [LayerType.TYPE_SKYFISH]: async () => ImageLayerComponent,
  [LayerType.TYPE_LEARNER_NAME]: async () => LearnerNameLayerComponent,
  [LayerType.TYPE_DOCUMENT]: async () => DocumentLayerComponent,
  [LayerType.TYPE_BUTTON]: async () => ButtonLayerComponent,
  [LayerType.TYPE_HOTSPOT]: async () => HotspotLayerComponent,
};
