export { AuthoringAnimationService, type LayerTimingRecord } from './authoring-animation.service';
export type { RegisteredLayerRecord } from './layer-effects';
export { isMedium } from './timeline-events';
