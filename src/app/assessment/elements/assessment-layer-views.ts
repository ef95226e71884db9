import type { LayerViews } from '@app/player/page-data';
import { AssessmentLayerComponent, assessmentLayerTypes } from './assessment-layer.component';

/** The views of the layers from 100 on. They are there with the player. */
export const assessmentLayerViews: LayerViews = Object.fromEntries(
  assessmentLayerTypes.map((type) => [type, async () => AssessmentLayerComponent]),
);
