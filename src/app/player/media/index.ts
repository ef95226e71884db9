export { mediaLayerViews } from './media-layer-views';
